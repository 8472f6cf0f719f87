import type { RegionalCompany } from '@/records/community'

/** The regional company whose workbench is open. Who comes here without one is led back. */
export function useRegion() {
  const company = $store.community.getCompanyInfo as Partial<RegionalCompany>
  if (!company.id)
    $backPage()
  return { company, cityId: company.id! }
}
