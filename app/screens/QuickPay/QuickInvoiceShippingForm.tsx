import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { shippingSchema } from '../../components/selling/shipping/shippingSchema.ts'
import { ShippingSection } from '../../components/selling/shipping/ShippingSection.tsx'
import { TermsField } from '../../components/selling/TermsField.tsx'
import { BindingButton } from '../../components/ui/BindingButton.tsx'
import { Button } from '../../components/ui/Button.tsx'
import { doneBar } from '../../components/ui/form/doneBar.ts'
import { Locked } from '../../components/ui/form/Locked.tsx'
import { MistakesInView } from '../../components/ui/form/MistakesInView.tsx'
import { useForm } from '../../components/ui/form/useForm.ts'
import { useSave } from '../../components/ui/form/useSave.ts'
import { useAnnouncement } from '../../components/ui/hooks/useAnnouncement.ts'
import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'
import { ImagesPickerField } from '../../components/ui/photos/ImagesPickerField.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import type { KeyboardScroll } from '../../device/input/KeyboardScroll'
import type { PendingInvoice } from '../../domain/selling/invoiceLines.ts'
import { lastShipFrom, noPackage, serializeShipping } from '../../domain/selling/shipFrom.ts'
import { t } from '../../i18n/t.ts'
import { whyNotBilled } from '../../i18n/whyNotBilled.ts'
import { useSelector } from '../../store/hooks.ts'
import { billingForm, type InvoiceShipping, publishQuickListing, shippingTyped } from '../../store/selling/billing.ts'
import { selectMyUser } from '../../store/users/currentUserSelectors.ts'
import { BatchProgress } from './BatchProgress.tsx'
import { InvoiceSummary } from './InvoiceSummary.tsx'
import { useEachChange } from './useEachChange.ts'

interface Props {
  /** In the order in which they come. */
  invoices: readonly [PendingInvoice, ...PendingInvoice[]]
  billed: readonly string[]
  /** Bills the first one last. */
  postpone: () => void
}

/** Bills one buyer after the other. What is entered for the first one serves all, but for the photos. */
export const QuickInvoiceShippingForm = ({ invoices, billed, postpone }: Props) => {
  const [invoice, next] = invoices
  const { groupId, lines } = invoice
  const dispatch = useDispatch()
  const user = useSelector(selectMyUser)
  const failure = useSelector(state => state.editQuickListingScreen.failures[invoice.id])
  const typed = useSelector(state => state.editQuickListingScreen.typed)
  const [initial] = useState<InvoiceShipping>({
    shippingAddressFrom: lastShipFrom(user),
    shippingPackage: { ...noPackage, ...user.protectedData?.lastListingValues?.shippingPackage },
    ownShipping: false,
    ownPlatformShipping: false,
    images: {},
    termsOfService: false,
    ...typed,
  })
  const form = useForm({
    schema: (values: InvoiceShipping) => shippingSchema(values, Boolean(user.metadata?.canUploadOutdoorUs)),
    initial,
  })
  useEachChange(form.changes, () => dispatch(shippingTyped(form.values)))
  const { send, isLoading } = useSave(billingForm, form.changes)
  const scroll = useRef<React.ComponentRef<typeof KeyboardScroll>>(null)

  const submit = form.submit(() => {
    const imagesData = form.values.images[invoice.id]
    send(publishQuickListing({ invoice, values: serializeShipping(form.values, user), imagesData }))
  })
  const hasMistakes = Object.keys(form.errors).length > 0
  const wrong = hasMistakes ? t('screen:listing:RequiredFieldsError') : failure && whyNotBilled(failure, groupId)
  useAnnouncement(wrong)
  return (
    <ScreenFrame
      // Each buyer's page begins at its top.
      key={invoice.id}
      back
      scroll={{ ref: scroll, bar: doneBar }}
      contentStyle={styles.page}
      hasFooterLine
      footer={
        <View style={styles.footer}>
          {wrong && (
            <AppText bold center color={materialTheme.COLORS.URGENT} role="alert" aria-live="polite">
              {wrong}
            </AppText>
          )}
          <BindingButton
            title={t(failure ? 'screen:form:TryAgain' : next ? 'screen:form:Next' : 'screen:form:Save')}
            loading={isLoading}
            onPress={submit}
          />
          {failure && next && (
            <Button
              clear
              height={44}
              title={t('screen:myListings:BillFirst', { name: next.groupId })}
              onPress={postpone}
            />
          )}
        </View>
      }
    >
      <AppText h4 bold role="heading" aria-level={1}>
        {t('screen:myListings:QuickPayShippingStepTitle', { name: groupId })}
      </AppText>
      {(next || billed.length > 0) && <BatchProgress billed={billed} toBill={invoices.map(one => one.groupId)} />}
      <InvoiceSummary invoice={invoice} />
      <MistakesInView scroll={scroll} refusals={form.refusals}>
        <Locked isLocked={isLoading}>
          <ShippingSection form={form} hasReminder={false} />
          <View style={styles.photos}>
            <ImagesPickerField
              {...form.value(`images.${invoice.id}`)}
              label={t('screen:myListings:QuickPayImages', { count: lines.length })}
              numberOfImages={lines.length}
            />
          </View>
          <TermsField {...form.tick('termsOfService')} statement="QuickSellingLegalStatement" />
        </Locked>
      </MistakesInView>
    </ScreenFrame>
  )
}

const styles = StyleSheet.create({ page: { gap: BASE }, photos: { marginTop: BASE }, footer: { gap: BASE / 2 } })
