import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { RAYONS_V2 } from '#/design/tokens/layout';
import { INSIGNES_DES_PALIERS } from '#/features/predictions/profileChoices';
import { ObjetIllustre } from '#/features/shop/art/ObjetIllustre';
import { TexteV2 } from '#/ui/text/TexteV2';

interface Props {
  niveau: number;
  taille: number;
  verrouille?: boolean;
  libelle?: string;
}

function typoPour(taille: number) {
  if (taille >= 56) return 'titreSection';
  return taille >= 40 ? 'corpsSerreGras' : 'petitGras';
}

/** The first tiers have a drawing, the others their number. */
export function InsignePalier({ niveau, taille, verrouille = false, libelle }: Props) {
  const p = useRefonteV2();
  const objet = INSIGNES_DES_PALIERS[niveau];
  if (objet) return <ObjetIllustre libelle={libelle} objet={objet} taille={taille} verrouille={verrouille} />;
  return (
    <View
      {...(libelle
        ? { accessible: true, accessibilityRole: 'image', accessibilityLabel: libelle }
        : { 'aria-hidden': true })}
      style={[
        styles.disque,
        { width: taille, height: taille, backgroundColor: p.secondaire, opacity: verrouille ? 0.55 : 1 },
      ]}
    >
      <TexteV2 couleur={verrouille ? p.texteTertiaire : p.texte} maxFontSizeMultiplier={1.2} typo={typoPour(taille)}>
        {niveau}
      </TexteV2>
    </View>
  );
}

const styles = StyleSheet.create({
  disque: { alignItems: 'center', justifyContent: 'center', borderRadius: RAYONS_V2.rond },
});
