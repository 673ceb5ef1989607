import { StyleSheet } from 'react-native'
import { EditListingStepLayout } from '../../components/selling/EditListingStepLayout.tsx'
import { TermsField } from '../../components/selling/TermsField.tsx'
import { CheckboxField } from '../../components/ui/form/CheckboxField.tsx'
import { Locked } from '../../components/ui/form/Locked.tsx'
import { Icon } from '../../components/ui/Icon.tsx'
import { BelowSheets, SheetStage } from '../../components/ui/sheets/SheetStage.tsx'
import { SuccessBanner } from '../../components/ui/SuccessBanner.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { useFreshPerson } from '../../components/users/useFreshPerson.ts'
import { t } from '../../i18n/t.ts'
import { keyOf } from '../../store/submissions.ts'
import { formTitle } from './formLook.ts'
import { SavePaymentMethodSheet } from './SavePaymentMethodSheet.tsx'
import { ShowFields } from './ShowFields.tsx'
import { useCardGate } from './useCardGate.ts'
import { type ShowFormOptions, useShowForm } from './useShowForm.ts'

/** There is nothing to do from there but to close the form. */
const header = { rightElement: undefined }

/** A show is planned, changed or copied. */
export const ShowForm = (options: ShowFormOptions) => {
  const { show, copied } = options
  useFreshPerson()
  const { form, save, send, giveUp, isChanged } = useShowForm(options)
  const { pass, sheet } = useCardGate(form.changes, send)
  const submit = form.submit(pass)
  const isNew = !show

  return (
    <SheetStage hasNoKeyboardBar>
      <BelowSheets>
        <EditListingStepLayout
          isFromRoot
          stepName={formTitle}
          isPublished={!isNew}
          valuesHaveNotChanged={!isChanged}
          hasFormErrors={Object.keys(form.errors).length > 0}
          refusals={form.refusals}
          save={save}
          successComponent={<Saved />}
          submitLabel={t('screen:live:Schedule')}
          headerProps={header}
          handleSubmit={submit}
          handleSaveValues={submit}
          handleGiveUp={giveUp}
        >
          <Locked isLocked={save.isLoading} style={styles.form}>
            <ShowFields form={form} images={copied ? undefined : show?.images} asker={keyOf(options.form)} />
            <CheckboxField
              {...form.tick('canContainVulgarLanguage')}
              small
              iconRight
              label={t('screen:live:ContainVulgarLanguageCheckBox')}
            />
            <TermsField
              {...form.tick('termsOfService')}
              statement="SellingLegalStatement"
              hasNoShipping
              disabled={!isNew}
            />
          </Locked>
        </EditListingStepLayout>
      </BelowSheets>
      <SavePaymentMethodSheet {...sheet} />
    </SheetStage>
  )
}

const Saved = () => (
  <SuccessBanner
    style={styles.saved}
    icon={<Icon family="Feather" name="check" size={45} color={materialTheme.COLORS.SUCCESS} />}
    text={t('screen:live:EditLiveSessionSuccess')}
  />
)

const styles = StyleSheet.create({ form: { marginTop: BASE }, saved: { marginTop: BASE } })
