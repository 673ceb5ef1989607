import { t, type TextKey } from '../../i18n/t.ts'

/** Every second text is set in bold. The texts bring their commas along, which stand close to the word before. */
const sentence = (...keys: TextKey[]) =>
  [...keys.map(key => t(key)), '.'].map((text, place) =>
    /^[,.]/.test(text) ? text.replace(/^,/, ', ') : place > 0 ? ` ${text}` : text,
  )

/** What is asked of a photo of somebody's papers, or of one that shows where they live. */
export const documentTexts = (isIdentity: boolean) =>
  isIdentity
    ? {
        title: t('screen:user:SaveYourCNI'),
        description: sentence(
          'screen:user:CNIDescriptionPart1',
          'screen:user:CNIDescriptionPart2',
          'screen:user:CNIDescriptionOr',
          'screen:user:CNIDescriptionPart3',
          'screen:user:CNIDescriptionOr',
          'screen:user:CNIDescriptionPart4',
        ),
        warning: t('screen:user:CNIDocumentWarningUpload'),
      }
    : {
        title: t('screen:user:SaveYourProofOfIdentity'),
        description: sentence(
          'screen:user:ProofOfIdDescriptionPart1',
          'screen:user:CNIDescriptionPart3',
          'screen:user:ProofOfIdDescriptionPart2',
          'screen:user:ProofOfIdDescriptionPart3',
          'screen:user:ProofOfIdDescriptionPart4',
          'screen:user:ProofOfIdDescriptionPart6',
          'screen:user:ProofOfIdDescriptionPart5',
          'screen:user:ProofOfIdDescriptionPart7',
        ),
        warning: t('screen:user:ProofOfIdDocumentWarningUpload'),
      }
