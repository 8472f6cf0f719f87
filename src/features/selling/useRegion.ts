import type { RegionalCompany } from '@/records/community'

/** The regional company whose workbench is open. */
export function useRegion() {
  const company = $store.community.getCompanyInfo as RegionalCompany
  return { company, cityId: company.id }
}
