import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatZuv } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { ZuvLogo } from '#/ui/brand/ZuvLogo';
import { TexteV2 } from '#/ui/text/TexteV2';

const EXEMPLES = [
  { titre: 'onboarding.notifExampleOpponentTitle', phrase: 'onboarding.notifExampleOpponentBody' },
  { titre: 'onboarding.notifExampleWinTitle', phrase: 'onboarding.notifExampleWinBody' },
  { titre: 'onboarding.notifExampleClosingTitle', phrase: 'onboarding.notifExampleClosingBody' },
] as const;

const GAIN = 190_000;

/** What the phone would show, as a picture: none of it has happened. */
export function ExemplesDAlertes() {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const montant = formatZuv(GAIN, { signe: true });
  return (
    <View aria-hidden style={styles.pile} testID="primer-exemples">
      {EXEMPLES.map(({ titre, phrase }, rang) => (
        <View key={titre} style={[styles.carte, { backgroundColor: p.carte, opacity: ESTOMPE[rang] }]}>
          <View style={[styles.app, { backgroundColor: p.secondaire }]}>
            <ZuvLogo size={20} />
          </View>
          <View style={styles.mots}>
            <TexteV2 numberOfLines={1} typo="corpsSerreGras">
              {t(titre)}
            </TexteV2>
            <TexteV2 couleur={p.texteSecondaire} numberOfLines={1} typo="meta">
              {t(phrase, { montant })}
            </TexteV2>
          </View>
        </View>
      ))}
    </View>
  );
}

const ESTOMPE = [1, 0.72, 0.44];

const styles = StyleSheet.create({
  pile: {
    flex: 1,
    justifyContent: 'center',
    gap: ESPACES_V2.m,
    paddingHorizontal: MESURES_V2.marge,
    overflow: 'hidden',
  },
  carte: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.ml,
    padding: ESPACES_V2.ml,
    borderRadius: RAYONS_V2.bloc,
    borderCurve: 'continuous',
  },
  app: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RAYONS_V2.vignette,
    borderCurve: 'continuous',
  },
  mots: { flex: 1, gap: ESPACES_V2.micro },
});
