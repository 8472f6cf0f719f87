/*
 * Returns the regional company from the store, with its id as `cityId`.
 */
import type { RegionalCompany } from '@/records/community'

export function useRegion() {
  const company = $store.community.getCompanyInfo as RegionalCompany
  return { company, cityId: company.id }
}
