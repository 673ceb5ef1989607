import { useHostTools } from './HostToolsProvider.tsx'
import { QuickAddPlant } from './QuickAddPlant.tsx'

/** Nobody waits for a plant to be saved before they type the next: each has a form of its own, which stays until then. */
export const QuickAddPlantSheet = () =>
  useHostTools().plants.map(plant => <QuickAddPlant key={plant.formId} plant={plant} />)
