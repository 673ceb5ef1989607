export const ViewerSalePanel = () => null
