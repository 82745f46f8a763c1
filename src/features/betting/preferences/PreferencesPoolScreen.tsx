import { EchelleEtendue } from '#/ui/text/textScale';
import { PagePotCommun } from './PagePotCommun';

interface PreferencesPoolScreenProps {
  navigation: { goBack: () => void };
}

export const PreferencesPoolScreen = ({ navigation }: PreferencesPoolScreenProps) => (
  <EchelleEtendue>
    <PagePotCommun onRetour={() => navigation.goBack()} />
  </EchelleEtendue>
);

export default PreferencesPoolScreen;
