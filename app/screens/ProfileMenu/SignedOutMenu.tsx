import { EmptyStateScreen } from '../../components/ui/page/EmptyStateScreen.tsx'
import { LeafyPerson } from '../../components/ui/pictures/LeafyPerson.tsx'
import { GoSignInButton } from '../../components/users/GoSignInButton.tsx'
import { t } from '../../i18n/t.ts'
import { MenuPage } from './MenuPage.tsx'
import { visitorSections } from './sections.tsx'

/** The Profile tab of a visitor. */
export const SignedOutMenu = () => (
  <MenuPage
    sections={visitorSections}
    top={
      <EmptyStateScreen
        title={t('screen:user:ProfileLabel')}
        description={t('screen:user:ProfileConnectionDescription')}
        image={LeafyPerson}
        button={<GoSignInButton />}
      />
    }
  />
)
