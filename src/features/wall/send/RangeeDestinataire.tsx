import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { getOptimizedAvatarUrl } from '#/design/images/cdnVariants';
import { getInitiale } from '#/design/images/memberColors';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { filet } from '#/design/tokens/surfaceStyles';
import { styleEmojiDeVignette } from '#/features/leagues/emojiTile';
import { AvatarR } from '#/ui/avatars/AvatarR';
import { MarqueCaseV2 } from '#/ui/controls/MarqueCaseV2';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';
import { cleDestinataire, type Destinataire } from './recipients';

const COTE = 40;
const RAYON = 11;

function Vignette({ genre, id, membre = id, nom, avatarUrl, emoji }: Destinataire) {
  const { carte } = useRefonteV2();
  if (genre === 'discussion') {
    return <AvatarR identifiant={membre} initialeMin={12} photoUrl={avatarUrl} pseudo={nom} taille={COTE} />;
  }
  return (
    <View aria-hidden style={[styles.tuile, { backgroundColor: carte }]}>
      {avatarUrl ? (
        <OptimizedImage borderRadius={RAYON} size={COTE} uri={getOptimizedAvatarUrl(avatarUrl, COTE)} />
      ) : (
        <TexteV2 scalable={false} style={emoji ? styleEmojiDeVignette(COTE) : null} typo="titreCarte">
          {emoji ?? getInitiale(nom)}
        </TexteV2>
      )}
    </View>
  );
}

interface Props {
  destinataire: Destinataire;
  choisi: boolean;
  inerte: boolean;
  nonEnvoye: boolean;
  onBasculer: (destinataire: Destinataire) => void;
}

export function RangeeDestinataire({ destinataire, choisi, inerte, nonEnvoye, onBasculer }: Props) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const tresGrand = useTexteTresGrand();
  const cle = cleDestinataire(destinataire);
  const genre = t(destinataire.genre === 'groupe' ? 'wall.shareKindGroup' : 'wall.shareKindChat');
  const echec = nonEnvoye ? t('wall.shareNotSent') : null;
  return (
    <Touchable
      accessibilityLabel={[destinataire.nom, genre, echec].filter(Boolean).join(', ')}
      accessibilityRole="checkbox"
      accessibilityState={{ checked: choisi, disabled: inerte }}
      containerStyle={[filet(p.filet), inerte && styles.inerte]}
      disabled={inerte}
      noScale
      onPress={() => onBasculer(destinataire)}
      style={styles.rangee}
      testID={`destinataire-${cle}`}
    >
      <Vignette {...destinataire} />
      <View style={styles.textes}>
        <TexteV2 numberOfLines={tresGrand ? 2 : 1} typo="titreCarte">
          {destinataire.nom}
        </TexteV2>
        <TexteV2 couleur={p.texteTertiaire} typo="meta">
          {echec ? `${genre} · ` : genre}
          {echec ? (
            <TexteV2 couleur={p.erreur} testID={`non-envoye-${cle}`} typo="metaFort">
              {echec}
            </TexteV2>
          ) : null}
        </TexteV2>
      </View>
      <MarqueCaseV2 cochee={choisi} />
    </Touchable>
  );
}

const CENTRE = { alignItems: 'center', justifyContent: 'center' } as const;

const styles = StyleSheet.create({
  rangee: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.ml, paddingVertical: ESPACES_V2.ml },
  inerte: { opacity: 0.4 },
  tuile: { ...CENTRE, width: COTE, height: COTE, borderRadius: RAYON },
  textes: { flex: 1 },
});
