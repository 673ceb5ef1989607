/** The label of an option, or nothing. */
export const getItemByList = <Label>(
  key: unknown,
  list?: readonly { readonly key: unknown; readonly label: Label }[],
) => list?.find(item => item.key === key)?.label
