import { memo, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, HAUTEURS_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { filet } from '#/design/tokens/surfaceStyles';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Pressable } from '#/ui/touch/Pressable';
import { SEUILS_FERMETURE } from './lacherDuGeste';
import { SimpleBottomSheet } from './SimpleBottomSheet';
import { useApparenceV2 } from './useApparenceV2';
import { useFeuilleALaDemande } from './useFeuilleALaDemande';

export interface FeedActionOption {
  key: string;
  label: string;
  icone: string;
  /** A few words at the end of the row. */
  mention?: string;
  /** Runs once the sheet is gone. */
  onPress: () => void;
  /** For other sheets to draw: here every row looks alike. */
  aplat?: string;
  destructive?: boolean;
}

interface Props {
  visible: boolean;
  onClose: () => void;
  options: readonly FeedActionOption[];
}

function Ligne({ option, premiere, onPress }: { option: FeedActionOption; premiere: boolean; onPress: () => void }) {
  const p = useRefonteV2();
  const { key, label, icone, mention } = option;
  return (
    <Pressable
      accessibilityLabel={mention ? `${label}, ${mention}` : label}
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [
        styles.ligne,
        !premiere && filet(p.filet, 'haut'),
        pressed && { backgroundColor: p.piste },
      ]}
      testID={`feed-action-${key}`}
    >
      <Icon color={p.texteSecondaire} name={icone} size={rangee.icone} />
      <TexteV2 style={styles.libelle} typo="corpsFort">
        {label}
      </TexteV2>
      {mention ? (
        <TexteV2 couleur={p.texteTertiaire} typo="meta">
          {mention}
        </TexteV2>
      ) : null}
    </Pressable>
  );
}

function Feuille({ visible, onClose, options, apresDescente }: Props & { apresDescente: () => void }) {
  const { surFeuille } = useRefonteV2();
  const apparence = useApparenceV2();
  // On its way out the sheet keeps the rows that it showed.
  const [montrees, montrer] = useState(options);
  if (visible && montrees !== options) montrer(options);

  const choisie = useRef<(() => void) | null>(null);
  useEffect(() => {
    if (visible) choisie.current = null;
  }, [visible]);

  const agir = () => {
    const action = choisie.current;
    choisie.current = null;
    apresDescente();
    action?.();
  };

  return (
    <SimpleBottomSheet
      apparence={apparence}
      apresDescente={agir}
      onClose={onClose}
      seuil={SEUILS_FERMETURE.menu}
      visible={visible}
    >
      <View style={[styles.groupe, { backgroundColor: surFeuille }]} testID="feed-action-sheet">
        {montrees.map((option, place) => (
          <Ligne
            key={option.key}
            onPress={() => {
              choisie.current = option.onPress;
              onClose();
            }}
            option={option}
            premiere={place === 0}
          />
        ))}
      </View>
    </SimpleBottomSheet>
  );
}

/** A short list of things to do. What is chosen runs after the sheet has gone, so it may open another one. */
export const FeedActionSheet = memo(function FeedActionSheet(props: Props) {
  const { montee, apresDescente } = useFeuilleALaDemande(props.visible);
  return montee ? <Feuille {...props} apresDescente={apresDescente} /> : null;
});

const { rangee } = COMPOSANTS_V2;

const styles = StyleSheet.create({
  groupe: { borderRadius: RAYONS_V2.groupe, borderCurve: 'continuous', overflow: 'hidden' },
  ligne: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rangee.ecart,
    minHeight: HAUTEURS_V2.rangee,
    paddingVertical: rangee.rembourrageV,
    paddingHorizontal: rangee.rembourrageH,
  },
  libelle: { flex: 1 },
});
