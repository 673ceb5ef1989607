/*
 * The button for paying in four parts, in two weights. As the main way it is filled, 50 high and
 * followed by a line that says "or"; with a card chosen it shrinks to a clear, underlined link of
 * height 44, without that line.
 */
import { BindingButton } from '../../components/ui/BindingButton.tsx'
import { KlarnaMark } from '../../components/ui/pictures/KlarnaMark.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'

interface Props {
  /** A card is chosen: this is only a way back. */
  isAside: boolean
  /**
   * Runs on the press itself; there is no further step in this component.
   */
  onPress: () => void
}

/** Pays at once, in four parts. */
export const PayInFour = ({ isAside, onPress }: Props) => (
  <>
    <BindingButton
      clear={isAside}
      primaryColor={materialTheme.COLORS.KLARNA}
      height={isAside ? 44 : 50}
      buttonStyle={{ borderRadius: 8 }}
      title={
        <>
          <AppText bold={!isAside} underline={isAside} size={isAside ? 13 : undefined}>
            {t('screen:checkout:KlarnaCta')}
          </AppText>
          <KlarnaMark width={46} height={10} />
        </>
      }
      onPress={onPress}
    />
    {!isAside && (
      <AppText muted center size={12}>
        {`— ${t('screen:form:Or')} —`}
      </AppText>
    )}
  </>
)
