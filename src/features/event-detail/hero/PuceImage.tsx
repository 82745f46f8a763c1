import { StyleSheet, View } from 'react-native';
import { CLAIR_V2, SOMBRE_V2, SUR_IMAGE_V2 } from '#/design/tokens/colors';
import { ESPACES_V2, HAUTEURS_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';

interface PuceImageProps {
  libelle: string;
  icone?: string | undefined;
  lecteur?: string | undefined;
  urgente?: boolean;
}

/** A word on the photo. Its colours are those of the dark veil in both themes. */
export function PuceImage({ libelle, icone, lecteur, urgente = false }: PuceImageProps) {
  const encre = urgente ? CLAIR_V2.texte : SUR_IMAGE_V2.texte;
  return (
    <View
      accessibilityLabel={lecteur ?? libelle}
      accessible
      style={[styles.puce, { backgroundColor: urgente ? SOMBRE_V2.urgence : SUR_IMAGE_V2.boutonRondDense }]}
      testID={urgente ? 'event-detail-echeance-urgente' : undefined}
    >
      {icone ? <Icon color={encre} name={icone} size={14} weight="bold" /> : null}
      <TexteV2 couleur={encre} numberOfLines={1} style={styles.texte} typo={urgente ? 'metaGras' : 'metaFort'}>
        {libelle}
      </TexteV2>
    </View>
  );
}

const styles = StyleSheet.create({
  puce: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    maxWidth: '100%',
    minHeight: HAUTEURS_V2.pastille,
    paddingVertical: ESPACES_V2.micro,
    paddingHorizontal: ESPACES_V2.m,
    borderRadius: RAYONS_V2.pastille,
    borderCurve: 'continuous',
  },
  texte: { flexShrink: 1, fontVariant: ['tabular-nums'] },
});
