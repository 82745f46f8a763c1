import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { toast } from '#/core/toast';
import { type ThemeMode, useTheme } from '#/design/theme/useTheme';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { updateRegionalPreferences } from '#/features/settings/regionalApi';
import { changeLanguage, i18n } from '#/i18n/i18n';
import { type OptionDeSegments, SegmentsV2 } from '#/ui/controls/SegmentsV2';
import { TitreDeBloc } from './TitreDeBloc';

/** Each in its own words: whoever looks for theirs can't read the others. */
const LANGUES = [
  { cle: 'fr', libelle: 'Français' },
  { cle: 'en', libelle: 'English' },
];

async function choisirLangue(langue: string) {
  if (langue === i18n.language) return;
  const changee = await changeLanguage(langue).then(
    () => true,
    () => false,
  );
  if (!changee) return toast.error(i18n.t('common.error'));
  // The server writes too: notifications, event titles.
  await updateRegionalPreferences({ locale: langue }).catch(() => toast.warning(i18n.t('profile.languageNotSynced')));
}

export function Preferences() {
  const { t, i18n: traduction } = useTranslation();
  const { mode, setTheme } = useTheme();
  const themes = [
    { cle: 'system', libelle: t('profile.theme.system'), libelleLu: t('profile.theme.systemA11y') },
    { cle: 'light', libelle: t('profile.theme.light') },
    { cle: 'dark', libelle: t('profile.theme.dark') },
  ];
  return (
    <View style={styles.bloc}>
      <Choix
        actif={traduction.language}
        onChange={choisirLangue}
        options={LANGUES}
        testID="profile-langue"
        titre={t('profile.language')}
      />
      <Choix
        actif={mode}
        onChange={(choisi) => setTheme(choisi as ThemeMode)}
        options={themes}
        testID="profile-theme"
        titre={t('profile.theme')}
      />
    </View>
  );
}

interface ChoixProps {
  titre: string;
  options: readonly OptionDeSegments[];
  actif: string;
  onChange: (cle: string) => void;
  testID: string;
}

const Choix = ({ titre, ...segments }: ChoixProps) => (
  <View>
    <TitreDeBloc titre={titre} />
    <SegmentsV2 {...segments} accessibilityLabel={titre} role="choix" />
  </View>
);

const styles = StyleSheet.create({ bloc: { gap: ESPACES_V2.lx } });
