import { t } from '../../i18n/t.ts'

/** What is asked of a photo of somebody's papers, or of one that shows where they live. */
export const documentTexts = (isIdentity: boolean) =>
  isIdentity
    ? {
        title: t('screen:user:SaveYourCNI'),
        description: `${[
          t('screen:user:CNIDescriptionPart1'),
          t('screen:user:CNIDescriptionPart2'),
          t('screen:user:CNIDescriptionOr'),
          t('screen:user:CNIDescriptionPart3'),
          t('screen:user:CNIDescriptionOr'),
          t('screen:user:CNIDescriptionPart4'),
        ].join(' ')}.`,
        warning: t('screen:user:CNIDocumentWarningUpload'),
      }
    : {
        title: t('screen:user:SaveYourProofOfIdentity'),
        description: `${[
          t('screen:user:ProofOfIdDescriptionPart1'),
          t('screen:user:CNIDescriptionPart3'),
          t('screen:user:ProofOfIdDescriptionPart2'),
          t('screen:user:ProofOfIdDescriptionPart3'),
          t('screen:user:ProofOfIdDescriptionPart4'),
          t('screen:user:ProofOfIdDescriptionPart6'),
          t('screen:user:ProofOfIdDescriptionPart5'),
          t('screen:user:ProofOfIdDescriptionPart7'),
        ].join(' ')}.`,
        warning: t('screen:user:ProofOfIdDocumentWarningUpload'),
      }
