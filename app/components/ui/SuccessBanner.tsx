import { Banner, type BannerProps } from './Banner.tsx'

interface Props extends BannerProps {
  /** What can be done next, such as a link to what was saved. */
  actionsBlock?: React.ReactNode
}

export const SuccessBanner = ({ actionsBlock, ...rest }: Props) => (
  <Banner tone="success" bold {...rest}>
    {actionsBlock}
  </Banner>
)
