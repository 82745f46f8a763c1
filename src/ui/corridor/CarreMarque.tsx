import { View } from 'react-native';
import { SOMBRE_V2 } from '#/design/tokens/colors';
import { ZuvLogo } from '#/ui/brand/ZuvLogo';

const mesuresDuCarre = (taille: number) => ({
  rayon: Math.round((taille * 2) / 7),
  logo: Math.round(taille * 0.62),
});

/** The mark on its green square. */
export function CarreMarque({ taille }: { taille: number }) {
  const { rayon, logo } = mesuresDuCarre(taille);
  return (
    <View
      style={{
        width: taille,
        height: taille,
        borderRadius: rayon,
        borderCurve: 'continuous',
        backgroundColor: SOMBRE_V2.vert,
        alignItems: 'center',
        justifyContent: 'center',
      }}
    >
      <ZuvLogo size={logo} color={SOMBRE_V2.surVert} />
    </View>
  );
}
