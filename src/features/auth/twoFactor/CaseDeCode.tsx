import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { contour } from '#/design/tokens/colors';
import { COMPOSANTS_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';

interface Props {
  chiffre: string | undefined;
  /** The next digit goes here. */
  suivante: boolean;
}

/** One digit of a code, with the cursor that its hidden field can't show. */
export function CaseDeCode({ chiffre, suivante }: Props) {
  const p = useRefonteV2();
  return (
    <View
      style={[
        styles.case,
        contour(suivante ? p.texte : 'transparent', COMPOSANTS_V2.champ.contourActif),
        { backgroundColor: p.carte },
      ]}
    >
      {suivante ? <View style={[styles.curseur, { backgroundColor: p.vertTexte }]} /> : null}
      <TexteV2 scalable={false} typo="montantFort">
        {chiffre}
      </TexteV2>
    </View>
  );
}

const styles = StyleSheet.create({
  case: {
    flex: 1,
    height: 58,
    borderRadius: RAYONS_V2.boutonGrand,
    borderCurve: 'continuous',
    alignItems: 'center',
    justifyContent: 'center',
  },
  curseur: { position: 'absolute', width: 2, height: 26, borderRadius: 1 },
});
