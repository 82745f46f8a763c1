import { memo } from 'react';
import { View } from 'react-native';
import { Icon } from '#/ui/icon/Icon';
import { AUTOCOLLANT_GEO, specAutocollant } from './habillages';

interface Props {
  autocollant: string | null;
  taille?: number;
}

/** A round, tilted sticker. */
export const ApercuAutocollant = memo(function ApercuAutocollant({
  autocollant,
  taille = AUTOCOLLANT_GEO.taille,
}: Props) {
  const look = specAutocollant(autocollant);
  if (!look) return null;
  const echelle = taille / AUTOCOLLANT_GEO.taille;
  return (
    <View
      style={{
        width: taille,
        height: taille,
        borderRadius: taille / 2,
        borderWidth: AUTOCOLLANT_GEO.bord * echelle,
        borderColor: AUTOCOLLANT_GEO.couleurBord,
        backgroundColor: look.fond,
        alignItems: 'center',
        justifyContent: 'center',
        pointerEvents: 'none',
        transform: [{ rotate: `${look.rotation}deg` }],
      }}
    >
      <Icon color={look.glyphe} name={look.icone} size={AUTOCOLLANT_GEO.glyphe * echelle} weight="fill" />
    </View>
  );
});
