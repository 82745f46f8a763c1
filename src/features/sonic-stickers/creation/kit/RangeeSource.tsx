import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';

interface RangeeSourceProps {
  icone: string;
  titre: string;
  description: string;
  onPress: () => void;
  /** Only dims the icon: the row still answers, so that the caller can say why the source is missing. */
  desactive?: boolean;
  /** On a sheet rather than on a page. */
  surFeuille?: boolean;
  testID: string;
}

export function RangeeSource(props: RangeeSourceProps) {
  const { icone, titre, description, onPress, desactive = false, testID } = props;
  const { carte, surFeuille, tuile, texte, texteTertiaire } = useRefonteV2();
  const tresGrand = useTexteTresGrand();
  return (
    <Touchable
      accessibilityHint={description}
      accessibilityLabel={titre}
      containerStyle={styles.place}
      onPress={() => onPress()}
      scale="subtle"
      style={[styles.card, { backgroundColor: props.surFeuille ? surFeuille : carte }]}
      testID={testID}
    >
      <View style={[styles.icon, { backgroundColor: tuile }]}>
        <Icon color={desactive ? texteTertiaire : texte} name={icone} size={22} />
      </View>
      <View style={styles.texts}>
        <TexteV2 numberOfLines={tresGrand ? undefined : 1} typo="titreCarte">
          {titre}
        </TexteV2>
        <TexteV2 couleur={texteTertiaire} numberOfLines={tresGrand ? undefined : 2} typo="meta">
          {description}
        </TexteV2>
      </View>
      <Icon color={texteTertiaire} name="chevron-forward" size={16} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  place: { marginTop: ESPACES_V2.m },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: COMPOSANTS_V2.rangee.ecart,
    padding: ESPACES_V2.lx,
    borderRadius: RAYONS_V2.groupe,
    borderCurve: 'continuous',
  },
  icon: {
    width: MESURES_V2.cible,
    height: MESURES_V2.cible,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RAYONS_V2.champ,
    borderCurve: 'continuous',
  },
  texts: { flex: 1, gap: ESPACES_V2.micro },
});
