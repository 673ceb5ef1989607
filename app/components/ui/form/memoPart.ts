import equal from 'fast-deep-equal'
import { memo } from 'react'
import { shallowEqual } from 'react-redux'
import type { Mistakes } from '../../../domain/schema.ts'

interface FormPart {
  readonly values: object
  readonly errors: Mistakes
}

/**
 * A part of a long form that edits these of its values. It is drawn again only when they change, or what is said of them:
 * not while somebody types elsewhere. So it cannot submit the form, whose other values it knows as they once were.
 */
export function memoPart<Props extends { readonly form: FormPart }>(
  names: readonly (keyof Props['form']['values'] & string)[],
  part: (props: Props) => React.ReactNode,
): (props: Props) => React.ReactNode {
  const said = ({ errors }: FormPart) =>
    Object.entries(errors).filter(([path]) => names.some(name => path === name || path.startsWith(`${name}.`)))
  const isSame = (before: FormPart, now: FormPart) =>
    names.every(name => valuesOf(before)[name] === valuesOf(now)[name]) && equal(said(before), said(now))
  return memo(
    part,
    ({ form: before, ...others }, { form, ...props }) => isSame(before, form) && shallowEqual(others, props),
  )
}

const valuesOf = ({ values }: FormPart) => values as Readonly<Record<string, unknown>>
