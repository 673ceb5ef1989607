import { fetchCmsSpecies } from '../../api/cms.ts'
import { getSpeciesByGenus, speciesFailed, speciesLoaded } from '../../store/selling/species.ts'
import type { AppWatcher } from '../watcher.ts'

export const speciesWatcher: AppWatcher = ({ latest }) => {
  latest(
    getSpeciesByGenus,
    async (task, { payload }) => {
      const species = await task.wait(fetchCmsSpecies(payload.genusSlug))
      task.put(speciesLoaded(species.map(({ slug, name }) => ({ id: slug, item: name }))))
    },
    () => speciesFailed(),
  )
}
