import type { Data } from '../../domain/records/records.ts'
import { navigate } from '../../navigation/service.ts'

/** The results lie on this page, so that one comes back to it. */
export const openSearch = (searchFilters: Data) => navigate('SearchListingsResults', { searchFilters })
