import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { keyScroll } from './TextPage.tsx'

interface Props {
  route: { params?: { title?: string; information?: string } }
}

/** A text that comes with the link or push that opens it. */
export const InformationScreen = ({ route: { params: { title, information } = {} } }: Props) => (
  <ScreenFrame back isModal title={title} scroll={keyScroll}>
    <AppText p selectable>
      {information}
    </AppText>
  </ScreenFrame>
)
