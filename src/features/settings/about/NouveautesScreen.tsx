import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { SettingsCard } from '#/ui/settingsKit/groups';
import { TitledPage } from '#/ui/settingsKit/pages';
import { TexteV2 } from '#/ui/text/TexteV2';
import { newsIn } from './news';

export function NouveautesScreen() {
  const { t, i18n } = useTranslation();
  const set = useRefonteV2();
  return (
    <TitledPage testID="nouveautes-screen" titre={t('whatsNew.title')}>
      {newsIn(i18n.language).map(({ date, titre, points }, index) => (
        <SettingsCard
          key={date + titre}
          style={[styles.card, index > 0 && styles.following]}
          testID={`nouveautes-lot-${index}`}
        >
          <View
            accessibilityLabel={`${titre}, ${date}`}
            accessibilityRole="header"
            accessible
            testID={`nouveautes-entete-${index}`}
          >
            <TexteV2 couleur={set.texteTertiaire} typo="meta">
              {date}
            </TexteV2>
            <TexteV2 typo="titreCarte">{titre}</TexteV2>
          </View>
          {points.map((point) => (
            <View key={point} style={styles.point}>
              <TexteV2 aria-hidden typo="corpsSerreGras">
                {'·'}
              </TexteV2>
              <TexteV2 couleur={set.texteSecondaire} style={styles.text} typo="corpsSerre">
                {point}
              </TexteV2>
            </View>
          ))}
        </SettingsCard>
      ))}
    </TitledPage>
  );
}

const styles = StyleSheet.create({
  card: { gap: ESPACES_V2.m, padding: ESPACES_V2.l },
  following: { marginTop: ESPACES_V2.m },
  point: { flexDirection: 'row', gap: ESPACES_V2.m },
  text: { flex: 1 },
});
