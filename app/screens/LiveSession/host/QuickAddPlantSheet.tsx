export const QuickAddPlantSheet = () => null
