import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2 } from '#/design/tokens/layout';
import { LienDeCarte } from '#/features/feed/cards/parts/LienDeCarte';
import { TexteV2 } from '#/ui/text/TexteV2';
import type { Traduction } from './useTraductionPost';

export function TexteTraduit({ traduction, style }: { traduction: Traduction; style?: StyleProp<ViewStyle> }) {
  const { t } = useTranslation();
  const { piste } = useRefonteV2();
  if (traduction.traduit === null) return null;
  return (
    <View style={[styles.bloc, { borderLeftColor: piste }, style]} testID="texte-traduit">
      <TexteV2>{traduction.traduit}</TexteV2>
      <LienDeCarte libelle={t('feed.seeOriginal')} onPress={traduction.voirOriginal} />
    </View>
  );
}

const { trait, retrait } = COMPOSANTS_V2.carteKlash.pique;

const styles = StyleSheet.create({ bloc: { marginTop: ESPACES_V2.m, borderLeftWidth: trait, paddingLeft: retrait } });
