import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { EditListingStepLayout } from '../../components/selling/EditListingStepLayout.tsx'
import { Notice } from '../../components/selling/Notice.tsx'
import { SaleTypeSelector } from '../../components/selling/SaleTypeSelector.tsx'
import { ShippingSection } from '../../components/selling/shipping/ShippingSection.tsx'
import { TermsField } from '../../components/selling/TermsField.tsx'
import { Locked } from '../../components/ui/form/Locked.tsx'
import { useKeptWhileAway } from '../../components/ui/form/useKeptWhileAway.ts'
import { leave } from '../../components/ui/page/leave.ts'
import { BASE } from '../../components/ui/theme.ts'
import { typeOfSales } from '../../domain/listings/catalogue.ts'
import { readCents } from '../../domain/money.ts'
import type { ListingStart } from '../../domain/selling/listingStart.ts'
import { getIsMember } from '../../domain/users/membership.ts'
import { t } from '../../i18n/t.ts'
import type { RouteParams } from '../../navigation/routes.ts'
import { useStore } from '../../store/hooks.ts'
import type { KeptListing } from '../../store/selling/listingProgress.ts'
import { alreadyPublished } from '../../store/selling/listingWrites.ts'
import { type FormRoute, keyOf } from '../../store/submissions.ts'
import { AuctionSection } from './AuctionSection.tsx'
import { DetailsSection } from './DetailsSection.tsx'
import { LastPlantNotice } from './LastPlantNotice.tsx'
import { PhotosSection } from './PhotosSection.tsx'
import { SaleSection } from './SaleSection.tsx'
import { useListingEditor } from './useListingEditor.ts'
import { useListingSave } from './useListingSave.ts'

interface Props {
  formId: string
  /** Opens the same form again. */
  formRoute: FormRoute
  /** What is edited or copied. */
  listingId?: string
  start: Omit<ListingStart, 'now'>
  isCopyOfPublished: boolean
  /** Shows no more of the form than this, until something is wrong, perhaps elsewhere. */
  part?: Part
}

type Part = NonNullable<RouteParams['EditListingOnlyStep']>['part']
const partNames = {
  details: 'screen:listing:DescriptionStepTitleShort',
  photos: 'screen:listing:PhotosStepTitleShort',
  price: 'screen:listing:PricingStepTitleShort',
  shipping: 'screen:listing:AddressStepTitleShort',
} as const

const amounts = { sell: ['price'], auction: ['price', 'reservePrice'] } as const

/** A plant is listed, or changed, on one page. */
export const EditListingOnlyStepScreen = ({
  formId,
  formRoute,
  listingId,
  start,
  isCopyOfPublished,
  ...asked
}: Props) => {
  const { mode, listing } = start
  const { form, edited, isChanged, hasNewStock } = useListingEditor(formId, start)
  const { save, ...roads } = useListingSave({ formId, formRoute, listingId, edited, form })
  const { getState } = useStore()
  // Also while it is sent, or empty behind the camera: the app may end before that does.
  useKeptWhileAway(formRoute, () => {
    const kept: KeptListing = { ...form.entry, progress: getState().listingProgress[formId] }
    return save.isSaved ? undefined : kept
  })
  const { values } = form
  const isPublished = mode === 'published'
  const isNew = mode === 'new' || mode === 'copy'
  const isAuction = values.type === 'auction'
  const isFrozen = isPublished && isAuction
  const [wasPublished] = useState(isPublished)
  const isPublishedMeanwhile =
    isPublished && !wasPublished && !save.isSent && save.error?.message !== alreadyPublished.message
  const part = form.refusals > 0 ? undefined : asked.part
  const shows = (one: Part) => !part || part === one

  const submit = (isToCopy: boolean) =>
    form.submit(() => {
      if (isPublished && listingId) roads.update(listingId, isToCopy ? 'copy' : 'back')
      else roads.publish(isToCopy ? 'copy' : 'page')
    })
  const saveValues = (isToCopy = false) => {
    if (isToCopy && !isChanged) {
      leave()
      return roads.openCopy(listingId)
    }
    if (isPublished) return submit(isToCopy)()
    const unreadable = amounts[values.type].filter(name => values[name] && Number.isNaN(readCents(values[name])))
    // A draft may lack anything, but it must not lose what was typed.
    if (unreadable.length > 0) form.refuseAt(unreadable)
    else roads.saveDraft(isToCopy ? 'copy' : 'back')
  }

  return (
    <EditListingStepLayout
      stepName={
        part
          ? t(partNames[part]).toUpperCase()
          : t(isAuction ? 'screen:listing:EditListingAuctionTitle' : 'screen:listing:EditListingSaleTitle')
      }
      listingId={mode === 'copy' ? undefined : listingId}
      isPublished={isPublished}
      isDraft={mode === 'draft'}
      isFromRoot
      valuesHaveNotChanged={!isChanged && !save.error}
      hasFormErrors={Object.keys(form.errors).length > 0}
      refusals={form.refusals}
      save={save}
      handleSubmit={submit(false)}
      handleSubmitAndDuplicate={submit(true)}
      handleSaveValues={saveValues}
      handleGiveUp={isNew ? roads.giveUp : undefined}
    >
      <Locked isLocked={save.isLoading} style={styles.form}>
        {mode === 'copy' && listing && (
          <Notice role="status" aria-live="polite">
            {t(`screen:listing:CopyOf${listing.state === 'published' ? 'Published' : 'Saved'}`, {
              listingTitle: listing.title,
            })}
          </Notice>
        )}
        {!isPublished && shows('price') && (
          <SaleTypeSelector
            {...form.value('type')}
            label={t('screen:listing:EditListingDetailsTypeLabel')}
            options={typeOfSales}
          />
        )}
        {shows('photos') && (
          <PhotosSection
            asker={keyOf(formRoute)}
            form={form}
            images={mode === 'copy' ? undefined : listing?.images}
            isFrozen={isFrozen}
            isCopyOfPublished={isCopyOfPublished}
          />
        )}
        {shows('details') && (
          <DetailsSection
            form={form}
            offersSpecies={part === 'details'}
            lastSpecies={isNew ? form.stored.tradeName : undefined}
          />
        )}
        {shows('price') &&
          (isAuction ? (
            <AuctionSection form={form} isFrozen={isFrozen} isMember={getIsMember(edited.seller)} />
          ) : (
            <SaleSection form={form} isPublished={isPublished} hasNewStock={hasNewStock} />
          ))}
        {shows('shipping') && (
          <>
            <ShippingSection form={form} isFrozen={isFrozen} isTakenOver={mode === 'new'} />
            <View style={styles.terms}>
              <TermsField {...form.tick('termsOfService')} statement="SellingLegalStatement" />
            </View>
          </>
        )}
        {isPublishedMeanwhile && (
          <Notice role="status" aria-live="polite" style={styles.notice}>
            {t('screen:listing:AlreadyPublished')}
          </Notice>
        )}
        {hasNewStock && !isAuction && form.stored.stock === 0 && listingId && <LastPlantNotice listingId={listingId} />}
      </Locked>
    </EditListingStepLayout>
  )
}

const styles = StyleSheet.create({
  form: { marginTop: BASE },
  terms: { marginTop: 1.5 * BASE },
  notice: { marginTop: BASE },
})
