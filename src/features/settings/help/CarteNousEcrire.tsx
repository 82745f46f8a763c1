import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { SettingsCard } from '#/ui/settingsKit/groups';
import { TexteV2 } from '#/ui/text/TexteV2';

export function CarteNousEcrire({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  const { texteSecondaire } = useRefonteV2();
  return (
    <SettingsCard style={styles.card} testID="aide-contact">
      <TexteV2 typo="titreCarte">{t('refonte.aide.rienNeCorrespond')}</TexteV2>
      <TexteV2 couleur={texteSecondaire} style={styles.sentence} typo="corpsSerre">
        {t('refonte.aide.reponse24h')}
      </TexteV2>
      <BoutonV2
        libelle={t('refonte.aide.nousEcrire')}
        onPress={onPress}
        pleineLargeur
        taille="grand"
        testID="aide-nous-ecrire"
      />
    </SettingsCard>
  );
}

const styles = StyleSheet.create({
  card: { marginTop: MESURES_V2.sectionsDenses, padding: ESPACES_V2.l },
  sentence: { marginTop: ESPACES_V2.xs, marginBottom: ESPACES_V2.l },
});
