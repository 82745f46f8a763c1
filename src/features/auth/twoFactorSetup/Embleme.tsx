import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { Icon } from '#/ui/icon/Icon';

interface EmblemeProps {
  icone: string;
  /** For what is off. */
  eteint?: boolean;
}

/** The picture with which a step begins. */
export function Embleme({ icone, eteint = false }: EmblemeProps) {
  const { carte, texteTertiaire, vertTexte } = useRefonteV2();
  return (
    <View aria-hidden style={[styles.tuile, { backgroundColor: carte }]}>
      <Icon color={eteint ? texteTertiaire : vertTexte} name={icone} size={30} />
    </View>
  );
}

const styles = StyleSheet.create({
  tuile: {
    width: 72,
    height: 72,
    borderRadius: 22,
    borderCurve: 'continuous',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
