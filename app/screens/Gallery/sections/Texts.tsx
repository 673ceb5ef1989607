import { WordmarkLogo } from '../../../components/ui/pictures/WordmarkLogo.tsx'
import { AppText } from '../../../components/ui/text/AppText.tsx'
import { ReadMoreText } from '../../../components/ui/text/ReadMoreText.tsx'
import { Shown } from '../Shown.tsx'

export const Texts = () => (
  <>
    <Shown as="the name of the app">
      <WordmarkLogo width={240} height={65} />
      <WordmarkLogo width={120} height={50} />
    </Shown>
    <Shown as="Presets h1 to h6, p, plain">
      <AppText h1>Monstera</AppText>
      <AppText h2>Philodendron</AppText>
      <AppText h3>Alocasia azlanii</AppText>
      <AppText h4>Anthurium crystallinum</AppText>
      <AppText h5>Rooted cutting, two leaves</AppText>
      <AppText h6>Ships on Monday</AppText>
      <AppText p>Grown from a node since spring.</AppText>
      <AppText>Grown from a node since spring.</AppText>
    </Shown>
    <Shown as="bold, semiBold, italic, underline, muted, bold and muted">
      <AppText bold>Variegated, very stable</AppText>
      <AppText semiBold>Variegated, very stable</AppText>
      <AppText italic>Variegated, very stable</AppText>
      <AppText underline>Variegated, very stable</AppText>
      <AppText muted>Variegated, very stable</AppText>
      <AppText bold muted>
        Variegated, very stable
      </AppText>
    </Shown>
    <Shown as="center, one line">
      <AppText center>In the middle</AppText>
      <AppText numberOfLines={1}>
        A long text that has no room in its one line and therefore ends in three dots before it is over
      </AppText>
    </Shown>
    <Shown as="ReadMoreText: three lines, one line">
      <ReadMoreText
        text={
          'Grown from a node since spring, and never without a new leaf since then.\n\nShips on Monday, so that she does not spend the weekend in a warehouse.'
        }
      />
      <ReadMoreText text="Grown from a node since spring." />
    </Shown>
  </>
)
