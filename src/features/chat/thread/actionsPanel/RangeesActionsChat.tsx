import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { useColors } from '#/design/theme/useTheme';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { contour, filet } from '#/design/tokens/surfaceStyles';
import { Icon } from '#/ui/icon/Icon';
import { PastilleIcone } from '#/ui/motion/PastilleIcone';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Pressable } from '#/ui/touch/Pressable';
import {
  PANNEAU_ECART,
  PANNEAU_PADDING,
  PANNEAU_RANGEE,
  PANNEAU_RAYON,
  PANNEAU_RAYON_V2,
  PANNEAU_V2,
} from './panelMeasures';

export interface ChatAction {
  id: string;
  icon: string;
  /** The fill behind the icon, in the first look. */
  couleur: string;
  titre: string;
  sousTitre: string;
  disabled?: boolean;
}

export interface RangeesActionsChatProps {
  actions: readonly ChatAction[];
  onAction?: (id: string) => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  apparenceV2?: boolean;
}

export function RangeesActionsChat({ actions, onAction, style, testID, apparenceV2 = false }: RangeesActionsChatProps) {
  const p = useRefonteV2();
  const { brand } = useColors();
  const block = apparenceV2
    ? [styles.blockV2, { backgroundColor: p.feuille }, contour(p.filet)]
    : [styles.block, { backgroundColor: brand.surface }];
  return (
    <View style={[block, !onAction && styles.inert, style]} testID={testID}>
      {actions.map(({ id, icon, couleur, titre, sousTitre, disabled }, place) => (
        <Pressable
          accessibilityHint={apparenceV2 ? sousTitre : undefined}
          accessibilityLabel={titre}
          accessibilityRole="button"
          disabled={disabled || !onAction}
          key={id}
          onPress={() => onAction?.(id)}
          style={({ pressed }) => [
            styles.row,
            apparenceV2 && styles.rowV2,
            apparenceV2 && place > 0 && filet(p.filet, 'haut'),
            pressed && styles.pressed,
            disabled && styles.disabled,
          ]}
          testID={testID && `${testID}-${id}`}
        >
          {apparenceV2 ? (
            <View style={[styles.tile, { backgroundColor: p.secondaire }]}>
              <Icon color={p.texte} name={icon} size={20} />
            </View>
          ) : (
            <PastilleIcone fill={couleur} name={icon} />
          )}
          <View style={styles.texts}>
            <TexteV2 numberOfLines={1} typo="titreCarte">
              {titre}
            </TexteV2>
            <TexteV2 couleur={p.texteSecondaire} numberOfLines={apparenceV2 ? 2 : 1} typo="petit">
              {sousTitre}
            </TexteV2>
          </View>
          <Icon color={p.texteTertiaire} name="chevron-forward" size={16} />
        </Pressable>
      ))}
    </View>
  );
}

const { rembourrage, rangee, tuile, rayonTuile } = PANNEAU_V2;

const styles = StyleSheet.create({
  block: { gap: PANNEAU_ECART, padding: PANNEAU_PADDING, borderRadius: PANNEAU_RAYON },
  // The outline is part of the padding.
  blockV2: { padding: rembourrage - 1, borderRadius: PANNEAU_RAYON_V2 },
  inert: { pointerEvents: 'none' },
  row: { height: PANNEAU_RANGEE, flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.ml },
  rowV2: { height: rangee, marginHorizontal: ESPACES_V2.m },
  pressed: { opacity: 0.7 },
  disabled: { opacity: 0.35 },
  tile: { width: tuile, height: tuile, borderRadius: rayonTuile, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1 },
});
