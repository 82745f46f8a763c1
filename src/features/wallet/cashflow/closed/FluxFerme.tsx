import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { ponctuationFrancaise } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { filet } from '#/design/tokens/surfaceStyles';
import { CoffreQuiFlotte } from '#/features/shop/art/CoffreQuiFlotte';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';

const source = (cle: 'bonusDuJour' | 'gains' | 'parrainage', icone: string, verseDesZuv: boolean) => ({
  cle,
  icone,
  titre: `refonteV2.portefeuille.sources.${cle}Titre` as const,
  texte: `refonteV2.portefeuille.sources.${cle}Texte` as const,
  verseDesZuv,
});

export const SOURCES_DE_ZUV = [
  source('bonusDuJour', 'gift-outline', false),
  source('gains', 'trophy-outline', true),
  source('parrainage', 'people-outline', false),
];

/** One source alone makes no list. */
const MIN_SOURCES = 2;

function Sources() {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const paying = SOURCES_DE_ZUV.filter(({ verseDesZuv }) => verseDesZuv);
  if (paying.length < MIN_SOURCES) return null;
  return (
    <View style={[styles.sources, filet(p.filet, 'haut')]} testID="flux-ferme-sources">
      <TexteV2 accessibilityRole="header" typo="titreSection">
        {t('refonteV2.portefeuille.sources.titre')}
      </TexteV2>
      {paying.map(({ cle, icone, titre, texte }) => (
        <View accessibilityLabel={`${t(titre)}. ${t(texte)}`} accessible key={cle} style={styles.source}>
          <View style={[styles.tile, { backgroundColor: p.carte }]}>
            <Icon color={p.texte} name={icone} size={20} />
          </View>
          <View style={styles.words}>
            <TexteV2 typo="titreCarte">{t(titre)}</TexteV2>
            <TexteV2 couleur={p.texteSecondaire} typo="corpsSerre">
              {t(texte)}
            </TexteV2>
          </View>
        </View>
      ))}
    </View>
  );
}

export const FluxFerme = memo(function FluxFerme({
  phrase,
  titre,
  testID,
}: {
  phrase: string;
  titre?: string;
  testID?: string;
}) {
  const { t } = useTranslation();
  const { texteSecondaire } = useRefonteV2();
  const isLarge = useTexteTresGrand();
  return (
    <View testID={testID}>
      <View style={styles.head}>
        <CoffreQuiFlotte taille={isLarge ? 72 : 112} />
        <TexteV2 accessibilityRole="header" align="center" style={styles.title} typo="titreEtat">
          {ponctuationFrancaise(titre ?? t('wallet.cashflowClosedTitle'))}
        </TexteV2>
        <TexteV2 align="center" couleur={texteSecondaire} typo="corps">
          {ponctuationFrancaise(phrase)}
        </TexteV2>
      </View>
      <Sources />
    </View>
  );
});

const styles = StyleSheet.create({
  head: { alignItems: 'center', paddingTop: ESPACES_V2.xl, paddingHorizontal: ESPACES_V2.xl },
  title: { marginTop: 18, marginBottom: ESPACES_V2.m },
  sources: {
    gap: ESPACES_V2.l,
    marginTop: ESPACES_V2.xl,
    marginHorizontal: MESURES_V2.marge,
    paddingTop: ESPACES_V2.lx,
  },
  source: { flexDirection: 'row', gap: ESPACES_V2.ml },
  tile: { width: 40, height: 40, borderRadius: 12, alignItems: 'center', justifyContent: 'center' },
  words: { flex: 1 },
});
