import { findText, t } from '../../i18n/t.ts'
import type { BannerProps } from './Banner.tsx'
import { ErrorBanner } from './ErrorBanner.tsx'

interface Props extends Omit<BannerProps, 'text'> {
  /** What the payment provider objected to: the code of an error, or the name of a field. */
  error?: string
}

/** A field may come with its path: "bank_account[account_number]". */
const lastName = (path: string) => /\w+(?=\W*$)/.exec(path)?.[0] ?? ''

const textOf = (code: string) => findText(`screen:form:StripeError:${code}`)

export const StripeErrorBanner = ({ error = '', ...rest }: Props) => (
  <ErrorBanner {...rest} text={textOf(error) ?? textOf(lastName(error)) ?? t('screen:form:Error')} />
)
