import { memo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { cloudinaryPresets } from '#/design/images/cdn';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { Appui, DELAI_COURT } from '#/features/feed/cards/parts/Appui';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { SANS_FLOU } from '#/ui/images/sansFlou';
import { LazyVisionneuse } from '#/ui/viewer/LazyVisionneuse';
import { OPACITE_IMAGE_PRESSEE, rapportImageJointe } from './imageFrames';

export interface ImageDAuteurProps {
  imageUrl: string;
  imageWidth?: number | null;
  imageHeight?: number | null;
  libelleImage: string;
  testID?: string;
}

/** The picture that a member attached. */
export const ImageJointePublication = memo(function ImageJointePublicationInner(props: ImageDAuteurProps) {
  const { imageUrl, imageWidth, imageHeight, libelleImage, testID } = props;
  const { secondaire } = useRefonteV2();
  const adresse = cloudinaryPresets.imageJointe(imageUrl);
  // The address, not a flag: the card may be given another post meanwhile.
  const [opened, setOpened] = useState<string>();
  return (
    <>
      <Appui
        onPress={() => setOpened(adresse)}
        onPressIn={LazyVisionneuse.preload}
        delai={DELAI_COURT}
        libelle={libelleImage}
        opacite={OPACITE_IMAGE_PRESSEE}
        role="imagebutton"
        style={styles.cadre}
        testID={testID}
      >
        <OptimizedImage
          blurhash={SANS_FLOU}
          borderRadius={RAYONS_V2.carteListe}
          style={{ aspectRatio: rapportImageJointe(imageWidth, imageHeight), backgroundColor: secondaire }}
          uri={adresse}
          width="100%"
        />
      </Appui>
      {opened ? (
        <LazyVisionneuse images={[{ uri: opened }]} onClose={() => setOpened(undefined)} testID="visionneuse" visible />
      ) : null}
    </>
  );
});

const styles = StyleSheet.create({ cadre: { marginTop: ESPACES_V2.ml } });
