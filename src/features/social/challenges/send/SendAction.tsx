import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, HAUTEURS_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { BoutonV2, type BoutonV2Props } from '#/ui/button/BoutonV2';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';

interface Props extends Pick<BoutonV2Props, 'accessibilityHint' | 'chargement' | 'desactive' | 'libelle' | 'onPress'> {
  problem?: string | null;
  /** Takes the button's place once the challenge has left. */
  sentMessage?: string | undefined;
}

/** Sends the challenge from the bottom edge of its page, and says there what came of it. */
export function SendAction({ problem, sentMessage, ...button }: Props) {
  const p = useRefonteV2();
  return (
    <View accessibilityLiveRegion="polite" style={styles.action}>
      {problem ? (
        <TexteV2 align="center" couleur={p.erreur} testID="defier-erreur" typo="corpsSerre">
          {problem}
        </TexteV2>
      ) : null}
      {sentMessage ? (
        <View style={[styles.sent, { backgroundColor: p.selection }]} testID="defier-envoye">
          <Icon color={p.vertTexte} name="checkmark" size={16} weight="bold" />
          <TexteV2 couleur={p.vertTexte} style={styles.text} typo="corpsSerreGras">
            {sentMessage}
          </TexteV2>
        </View>
      ) : (
        <BoutonV2 {...button} pleineLargeur taille="feuille" testID="defier-envoyer" variante="principal" />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  action: { flex: 1, gap: ESPACES_V2.m },
  text: { flexShrink: 1 },
  sent: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: ESPACES_V2.m,
    minHeight: HAUTEURS_V2.boutonFeuille,
    paddingHorizontal: ESPACES_V2.l,
    paddingVertical: ESPACES_V2.m,
    borderRadius: RAYONS_V2.boutonGrand,
  },
});
