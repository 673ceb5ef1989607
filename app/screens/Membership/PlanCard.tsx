import { StyleSheet, View } from 'react-native'
import { Button } from '../../components/ui/Button.tsx'
import { Icon } from '../../components/ui/Icon.tsx'
import { Picture } from '../../components/ui/Picture.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { RichText } from '../../components/ui/text/RichText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { PlanBadge } from '../../components/users/PlanBadge.tsx'
import { t } from '../../i18n/t.ts'
import type { Plan } from './plans.ts'

const { COLORS } = materialTheme
const { WHITE } = COLORS

interface Props {
  plan: Plan
  isYearly: boolean
  /** The person has this plan. */
  isMine: boolean
  isTurned: boolean
  turn: () => void
  subscribe: () => void
}

/** A plan: its picture and price, and on the back what it gives. */
export const PlanCard = ({ plan, isYearly, isMine, isTurned, turn, subscribe }: Props) => (
  <View role="group" aria-label={t(plan.title)} style={styles.card}>
    <Picture source={plan.image} contentFit="cover" style={styles.picture} />
    {isMine && (
      <View style={styles.mine}>
        <AppText bold size={13} color={COLORS.PRIMARY}>
          {t('screen:membership:YourPlan')}
        </AppText>
      </View>
    )}
    <View style={[styles.face, isTurned && styles.back]}>
      <View style={styles.title}>
        <AppText bold h5 color={WHITE} style={styles.name}>
          {t(isTurned ? plan.title : plan.name)}
        </AppText>
        <PlanBadge aria-hidden plan={plan._id} size={20} />
      </View>
      {isTurned ? <Features plan={plan} /> : <Price plan={plan} isYearly={isYearly} />}
      <View style={styles.buttons}>
        {!plan.isFree && (
          <Button
            title={t(isMine ? 'screen:membership:Manage' : 'screen:membership:Subscribe')}
            icon={<Icon family="Feather" name={isMine ? 'settings' : 'play'} color={COLORS.PRIMARY} />}
            primaryColor={WHITE}
            primaryTextColor={COLORS.PRIMARY}
            noPadding
            height={46}
            containerStyle={styles.subscribe}
            onPress={subscribe}
          />
        )}
        <Button
          title={t('screen:membership:Info')}
          icon={
            <Icon
              family="Feather"
              name="info"
              color={isTurned ? COLORS.PRIMARY : WHITE}
              style={isTurned && styles.filled}
            />
          }
          aria-expanded={isTurned}
          primaryColor={COLORS.SHEEN}
          noPadding
          height={46}
          containerStyle={styles.info}
          onPress={turn}
        />
      </View>
    </View>
  </View>
)

const Price = ({ plan: { price, monthlyPrice }, isYearly }: Pick<Props, 'plan' | 'isYearly'>) => (
  <AppText bold size={26} color={WHITE}>
    {isYearly && monthlyPrice && (
      <>
        <AppText bold size={17} color={COLORS.SECONDARY} style={styles.before}>
          {monthlyPrice}
        </AppText>{' '}
      </>
    )}
    {price}
    <AppText size={14} color={WHITE}>
      /month
    </AppText>
  </AppText>
)

const Features = ({ plan }: Pick<Props, 'plan'>) => (
  <View role="list" style={styles.features}>
    {plan.items.map(item => (
      <View key={item} role="listitem" style={styles.feature}>
        <Icon family="Feather" name="check" color={COLORS.SUCCESS} size={18} />
        <RichText textKey={item} color={WHITE} style={styles.text} />
      </View>
    ))}
  </View>
)

const styles = StyleSheet.create({
  card: { flex: 1, minHeight: 450, borderRadius: 1.5 * BASE, overflow: 'hidden', backgroundColor: COLORS.PRIMARY },
  picture: { position: 'absolute', inset: 0 },
  mine: {
    position: 'absolute',
    zIndex: 1,
    top: BASE,
    right: BASE,
    paddingHorizontal: 0.75 * BASE,
    paddingVertical: BASE / 4,
    borderRadius: BASE,
    backgroundColor: COLORS.SECONDARY,
  },
  face: { flex: 1, justifyContent: 'flex-end', padding: BASE, gap: BASE / 4 },
  back: { backgroundColor: COLORS.DEEP_VEIL },
  title: { flexDirection: 'row', alignItems: 'center', gap: BASE / 4 },
  name: { flexShrink: 1 },
  before: { textDecorationLine: 'line-through' },
  features: { flex: 1, paddingTop: BASE / 2, gap: BASE / 2 },
  feature: { flexDirection: 'row', gap: BASE / 2 },
  text: { flex: 1 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: BASE / 2, marginTop: BASE / 2 },
  subscribe: { flexGrow: 3, flexShrink: 1, flexBasis: 105, width: 'auto' },
  info: { flexGrow: 2, flexShrink: 1, flexBasis: 70, width: 'auto' },
  filled: { borderRadius: BASE / 2, backgroundColor: WHITE },
})
