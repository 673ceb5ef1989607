import { useCallback } from 'react'
import { type ChoiceFilterProps, MultiChoiceFilter } from './MultiChoiceFilter.tsx'

/** Options of which at most one is ticked. */
export const SingleChoiceFilter = (props: ChoiceFilterProps) => {
  const { name, options, setFieldValue } = props
  const tick = useCallback(
    (entry: string, isTicked: boolean) => {
      const others = options.map(({ key }) => `${name}:${key}`).filter(other => other !== entry)
      for (const other of others) setFieldValue(other, false)
      setFieldValue(entry, isTicked)
    },
    [name, options, setFieldValue],
  )
  return <MultiChoiceFilter {...props} setFieldValue={tick} />
}
