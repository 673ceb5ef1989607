import { Banner, type BannerProps } from './Banner.tsx'
import { BASE } from './theme.ts'

export const ErrorBanner = ({ style, ...rest }: BannerProps) => (
  <Banner tone="error" {...rest} style={[{ marginVertical: BASE }, style]} />
)
