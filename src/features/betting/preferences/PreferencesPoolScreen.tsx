import { PagePotCommun } from './PagePotCommun';

interface PreferencesPoolScreenProps {
  navigation: { goBack: () => void };
}

export const PreferencesPoolScreen = ({ navigation }: PreferencesPoolScreenProps) => (
  <PagePotCommun onRetour={() => navigation.goBack()} />
);

export default PreferencesPoolScreen;
