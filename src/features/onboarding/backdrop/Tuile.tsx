import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatPct } from '#/core/format/amounts';
import { OBSIDIENNE, SOMBRE_V2 } from '#/design/tokens/colors';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { fontFamily } from '#/design/tokens/typography';
import type { Event } from '#/features/events/event';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { Text, type TextProps } from '#/ui/text/Text';
import { MUR, partDeTuile, TEXTE_TUILE, type TuileDuMur } from './composition';
import type { Direct } from './murPublic';

const MARGE = 5;
const IMAGE = { largeur: MUR.largeurColonne - 2 * MARGE, hauteur: 68 };

interface TileTextProps extends Pick<TextProps, 'children' | 'numberOfLines' | 'style'> {
  fort?: boolean;
  couleur?: string;
}

const TileText = ({ fort = false, couleur = OBSIDIENNE.texteSecondaire, style, ...rest }: TileTextProps) => (
  <Text {...rest} color={couleur} scalable={false} style={[styles.texte, fort && styles.fort, style]} />
);

export const Tuile = ({ tuile }: { tuile: TuileDuMur }) =>
  tuile.type === 'evenement' ? <TuileEvenement evenement={tuile.evenement} /> : <TuileDirect direct={tuile.direct} />;

function TuileEvenement({ evenement }: { evenement: Event }) {
  const { libelle, pourcent } = partDeTuile(evenement) ?? {};
  const part = pourcent !== undefined && `${libelle} ${formatPct(pourcent)}`;
  return (
    <View style={styles.tuile}>
      {evenement.imageUrl ? (
        <OptimizedImage
          borderRadius={RAYONS_V2.bulle}
          height={IMAGE.hauteur}
          // The plane fades in as one.
          transition={0}
          uri={evenement.imageUrl}
          width={IMAGE.largeur}
        />
      ) : null}
      <View style={styles.legende}>
        <TileText couleur={SOMBRE_V2.texte} fort numberOfLines={3}>
          {evenement.title}
        </TileText>
        {part ? <TileText numberOfLines={1}>{part}</TileText> : null}
      </View>
    </View>
  );
}

function TuileDirect({ direct: { titre, messages } }: { direct: Direct }) {
  const { t } = useTranslation();
  return (
    <View style={[styles.tuile, styles.direct]}>
      <View style={styles.entete}>
        <View style={styles.point} />
        <TileText fort numberOfLines={2} style={styles.titre}>
          {t('refonteV2.entree.murDirect', { titre })}
        </TileText>
      </View>
      {messages.map(({ id, auteur, texte }) => (
        <View key={id} style={styles.message}>
          <TileText fort numberOfLines={1}>
            {auteur}
          </TileText>
          <TileText couleur={SOMBRE_V2.texte} numberOfLines={3}>
            {texte}
          </TileText>
        </View>
      ))}
    </View>
  );
}

const POINT = 6;

const styles = StyleSheet.create({
  texte: { ...TEXTE_TUILE, fontFamily: fontFamily.regular },
  fort: { fontFamily: fontFamily.semiBold },
  tuile: {
    padding: MARGE,
    borderRadius: RAYONS_V2.bouton,
    borderCurve: 'continuous',
    backgroundColor: SOMBRE_V2.capsule,
  },
  legende: { gap: ESPACES_V2.micro, paddingTop: ESPACES_V2.s, paddingHorizontal: 3, paddingBottom: 3 },
  direct: { gap: ESPACES_V2.xs },
  entete: { flexDirection: 'row', gap: ESPACES_V2.xs, padding: 3 },
  point: {
    width: POINT,
    height: POINT,
    marginTop: (TEXTE_TUILE.lineHeight - POINT) / 2,
    borderRadius: POINT / 2,
    backgroundColor: SOMBRE_V2.vertTexte,
  },
  titre: { flex: 1 },
  message: {
    paddingVertical: ESPACES_V2.s,
    paddingHorizontal: ESPACES_V2.m,
    borderRadius: RAYONS_V2.bouton,
    borderTopLeftRadius: 3,
    backgroundColor: SOMBRE_V2.liserePourtour,
  },
});
