import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { GroupeRangees } from '#/ui/controls/GroupeRangees';
import { RadioDessinee } from '#/ui/controls/RadioDessinee';
import { Rangee } from '#/ui/controls/Rangee';
import { usePageEnd } from '#/ui/pages/DetailPage';
import { EnTeteReglages } from '#/ui/settingsKit/EnTeteReglages';
import { SettingsPage } from '#/ui/settingsKit/pages';
import { TexteV2 } from '#/ui/text/TexteV2';
import { definirPoolParDefaut, usePreferencesPari } from './betPreferences';
import { MODES_DE_POT } from './modesDePot';
import { SeuilParDefaut } from './SeuilParDefaut';

/** The ruler stays in sight under the number field. */
const SOUS_LE_CHAMP = 96;

/** What becomes of stakes that nobody takes, unless a bet says otherwise. Each choice is stored at once. */
export function PagePotCommun({ onRetour }: { onRetour: () => void }) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const { pool, seuilPool } = usePreferencesPari();
  const titre = t('refonteV2.reglages.pot.titre');
  return (
    <SettingsPage testID="pot-commun-screen">
      <EnTeteReglages onRetour={onRetour} titre={titre} />
      <KeyboardAwareScrollView
        bottomOffset={SOUS_LE_CHAMP}
        contentContainerStyle={usePageEnd()}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        tabIndex={0}
      >
        <TexteV2 couleur={p.texteSecondaire} style={styles.intro}>
          {t('refonteV2.reglages.pot.intro')}
        </TexteV2>
        <View accessibilityLabel={titre} accessibilityRole="radiogroup" style={styles.groupe}>
          <GroupeRangees>
            {MODES_DE_POT.map(({ mode, libelle, aide }) => (
              <Rangee
                accessibilityRole="radio"
                choisie={mode === pool}
                droite={<RadioDessinee choisie={mode === pool} />}
                key={mode}
                libelle={t(libelle)}
                onPress={() => definirPoolParDefaut(mode)}
                sousTexte={t(aide)}
                testID={`pool-${mode}`}
              />
            ))}
          </GroupeRangees>
        </View>
        {pool === 'min_odds' ? <SeuilParDefaut seuil={seuilPool} /> : null}
        <TexteV2 couleur={p.texteTertiaire} style={styles.note} typo="meta">
          {t('settings.poolScreen.footer')}
        </TexteV2>
      </KeyboardAwareScrollView>
    </SettingsPage>
  );
}

const styles = StyleSheet.create({
  intro: { marginTop: ESPACES_V2.m, marginHorizontal: MESURES_V2.retraitTexte },
  groupe: { marginTop: ESPACES_V2.lx, marginHorizontal: MESURES_V2.marge },
  note: { marginTop: ESPACES_V2.l, marginHorizontal: MESURES_V2.retraitTexte },
});
