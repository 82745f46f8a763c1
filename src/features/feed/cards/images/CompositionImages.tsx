import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { cloudinaryPresets } from '#/design/images/cdn';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { Appui, DELAI_COURT } from '#/features/feed/cards/parts/Appui';
import { Icon } from '#/ui/icon/Icon';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { TexteV2 } from '#/ui/text/TexteV2';
import type { ImageDAuteurProps } from './ImageJointePublication';
import { OPACITE_IMAGE_PRESSEE, orientationDe, styleImageAuteur } from './imageFrames';

interface Props extends ImageDAuteurProps {
  eventImageUrl?: string | null;
  eventTitle?: string | null;
  onImagePress?: () => void;
  onEventPress?: () => void;
  sansTitre?: boolean;
}

interface VoletProps {
  uri: string;
  libelle: string;
  onPress?: () => void;
  style: StyleProp<ViewStyle>;
  testID?: string;
}

const Volet = ({ uri, ...appui }: VoletProps) => (
  <Appui {...appui} delai={DELAI_COURT} opacite={OPACITE_IMAGE_PRESSEE} role="imagebutton">
    <OptimizedImage style={StyleSheet.absoluteFill} uri={cloudinaryPresets.eventThumbnail(uri)} />
  </Appui>
);

/** A member's picture beside that of the event, or above it. */
export const CompositionImages = memo(function CompositionImagesInner(props: Props) {
  const { imageUrl, eventImageUrl, eventTitle, onImagePress, sansTitre = false, testID } = props;
  const { tuile, texteTertiaire } = useRefonteV2();
  const orientation = orientationDe(props.imageWidth, props.imageHeight);
  const coteACote = orientation === 'portrait' && Boolean(eventImageUrl);

  return (
    <View style={[styles.bloc, { backgroundColor: tuile }]} testID={testID}>
      <View style={[styles.images, coteACote && styles.coteACote]}>
        <Volet
          libelle={props.libelleImage}
          onPress={onImagePress}
          style={styleImageAuteur(orientation, Boolean(eventImageUrl))}
          testID={testID && `${testID}-auteur`}
          uri={imageUrl}
        />
        {eventImageUrl ? (
          <Volet
            libelle={eventTitle ?? ''}
            onPress={onImagePress}
            style={coteACote ? styles.colonne : styles.bandeau}
            testID={testID && `${testID}-evenement`}
            uri={eventImageUrl}
          />
        ) : null}
      </View>
      {eventTitle && !sansTitre ? (
        <Appui
          delai={DELAI_COURT}
          libelle={eventTitle}
          onPress={props.onEventPress}
          style={styles.titre}
          testID={testID && `${testID}-titre`}
        >
          <Icon color={texteTertiaire} name="trophy" size={14} />
          <TexteV2 couleur={texteTertiaire} numberOfLines={1} style={styles.texte} typo="petitGras">
            {eventTitle}
          </TexteV2>
        </Appui>
      ) : null}
    </View>
  );
});

const styles = StyleSheet.create({
  bloc: {
    marginTop: 11,
    marginHorizontal: -ESPACES_V2.xs,
    borderRadius: RAYONS_V2.bulle,
    borderCurve: 'continuous',
    overflow: 'hidden',
  },
  images: { gap: ESPACES_V2.micro },
  coteACote: { flexDirection: 'row', aspectRatio: 4 / 3 },
  colonne: { flex: 0.58 },
  bandeau: { width: '100%', aspectRatio: 2 },
  titre: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.s, padding: ESPACES_V2.ml },
  texte: { flexShrink: 1 },
});
