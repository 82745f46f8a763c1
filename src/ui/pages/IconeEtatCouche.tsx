import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { Icon } from '#/ui/icon/Icon';
import { PAGE_ETAT } from './pageEtat';

export function IconeEtatCouche({ icone }: { icone: string }) {
  const { carte, texte } = useRefonteV2();
  return (
    <View aria-hidden style={[styles.tuile, { backgroundColor: carte }]}>
      <Icon color={texte} name={icone} size={PAGE_ETAT.glyphe} />
    </View>
  );
}

const styles = StyleSheet.create({
  tuile: {
    width: PAGE_ETAT.objet,
    height: PAGE_ETAT.objet,
    borderRadius: PAGE_ETAT.rayonObjet,
    borderCurve: 'continuous',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
