/*
 * Lets a developer open the demo pages, flip feature flags and reset them. A flag switch writes
 * through setFlag and then refreshes the declared capabilities; its displayed value comes back
 * through useFeatureFlag, so the rows hold no copy. The demo wall has its own hook and toggle and
 * stays outside that path, which is also why a reset leaves it alone.
 */
import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { refreshClientCapabilities } from '#/core/api/capabilities';
import {
  ALL_CAPABILITY_FLAGS,
  ALL_LOCAL_FLAGS,
  type FeatureFlag,
  resetAllFlags,
  setFlag,
  useFeatureFlag,
} from '#/core/featureFlags';
import { useColors } from '#/design/theme/useTheme';
import { spacing } from '#/design/tokens/spacing';
import { Caption, DevPage } from '#/features/devtools/DevPage';
import { DEMO_MUR_DISPONIBLE, useModeDemoMur } from '#/features/wall/demo/demoMode';
import { basculerMurDemo } from '#/features/wall/demo/demoWall';
import { showAlert } from '#/ui/dialogs/showAlert';
import { Bascule } from '#/ui/legacy/Bascule';
import { Button } from '#/ui/legacy/Button';
import { Text } from '#/ui/text/Text';

/**
 * Pairs of button title and route name. The route is also the key and the testID, so it must be
 * unique; the const assertion keeps it a literal type for navigate.
 */
const DEMOS = [
  ['Open Primitives Demo →', 'PrimitivesDemoScreen'],
  ['Galerie Obsidienne (gate 2) →', 'DsGalleryScreen'],
  ['Refonte — catalogue (phase 1) →', 'RefonteCatalogueScreen'],
  ['Refonte V2 — galerie (phase 0) →', 'RefonteV2GalerieScreen'],
  ['Le mur — revue visuelle →', 'WallPreviewScreen'],
] as const;

/**
 * These texts are shown next to the switches and are the reader's warning before a press, so they
 * have to follow any change in what a flag does.
 */
const CAPTIONS = {
  page: 'Interrupteurs de développement, gardés dans le stockage clé-valeur de l’appareil.',
  demoWall:
    'Allume les trois surfaces natives du mur (onglet Social, onglet de la page événement, cartes du feed) sur des klashs FABRIQUÉS. Les drapeaux serveur sont ignorés et aucun appel réseau du mur n’est émis — publier, relever ou annuler ne touche que la mémoire. À éteindre après la revue.',
  capabilities:
    'multi_outcome envoie l’en-tête x-client-capabilities. Tant qu’il est fermé, l’api ne sert aucun événement à plus de deux issues sur /events. ⚠️ Sur un build distribué, l’ouvrir ICI reste irréversible. Le retour arrière existe côté serveur depuis le 2026-09-16, mais il porte ailleurs : multi_outcome_client (GET /auth/me) ouvre et referme l’envoi pour la flotte déployée — il ne referme pas ce que cet interrupteur a ouvert. À n’ouvrir qu’après QA device.',
  local:
    'post_image : joindre une image à une publication du Mur. Rien n’est déclaré à l’api ; fermé, le bouton n’existe pas et aucun champ inconnu ne part. À ouvrir quand l’api sert POST /media/upload/post-image et le champ imageUrl des posts (prompt backend du 2026-09-10).',
};

function Block({ heading, caption, children }: { heading: string; caption: string; children: ReactNode }) {
  const { text } = useColors();
  return (
    <View style={styles.block}>
      <Text accessibilityRole="header" color={text.main} variant="body">
        {heading}
      </Text>
      <Caption text={caption} />
      {children}
    </View>
  );
}

/**
 * Keeps no state: the switch shows value and reports a press through onChange. The name is also
 * the label and part of the testID, as in flag-post_image, and the screen test relies on both.
 */
function SwitchRow({ name, value, onChange }: { name: string; value: boolean; onChange: (value: boolean) => void }) {
  const { text } = useColors();
  return (
    <View style={styles.row}>
      <Text color={text.main} style={styles.name} variant="body">
        {name}
      </Text>
      <Bascule accessibilityLabel={name} onValueChange={onChange} testID={`flag-${name}`} value={value} />
    </View>
  );
}

/**
 * The refresh waits for setFlag to finish, otherwise it could work from the former value. A
 * component per flag gives each one its own hook call, so the lists can change length without
 * breaking the order of hooks. Local flags go through the same refresh although they declare
 * nothing.
 */
const FlagRow = ({ name }: { name: FeatureFlag }) => (
  <SwitchRow
    name={name}
    onChange={(value) => void setFlag(name, value).then(refreshClientCapabilities)}
    value={useFeatureFlag(name)}
  />
);

/**
 * Passes basculerMurDemo directly, with no refresh of the capabilities after it. The hook is
 * called here rather than in the screen, so it runs only when the row is mounted.
 */
const LigneModeDemoMur = () => (
  <Block caption={CAPTIONS.demoWall} heading="Le mur — mode démo">
    <SwitchRow name="wall_demo_mode" onChange={basculerMurDemo} value={useModeDemoMur()} />
  </Block>
);

/**
 * Nothing changes until the Reset button is pressed; Cancel has no handler. As with a single flag,
 * the capabilities are refreshed after the stored flags are reset, so a press on Reset with
 * multi_outcome on ends with nothing declared.
 */
const askToReset = () =>
  showAlert('Reset all flags?', 'Tous les flags reviennent à leur défaut (off).', [
    { text: 'Cancel', style: 'cancel' },
    { text: 'Reset', style: 'destructive', onPress: () => void resetAllFlags().then(refreshClientCapabilities) },
  ]);

/**
 * Called as a function, so the keyed rows become direct children of the Block.
 */
const flagRows = (names: readonly FeatureFlag[]) => names.map((name) => <FlagRow key={name} name={name} />);

export default function DevFlagsScreen() {
  // No doors: they would fetch the code of all five pages ahead.
  const navigation = useNavigation();
  // The demo wall row is mounted only where DEMO_MUR_DISPONIBLE holds.
  return (
    <DevPage caption={CAPTIONS.page} testID="dev-flags-screen" title="Dev Flags">
      {DEMOS.map(([title, route]) => (
        <Button
          key={route}
          onPress={() => navigation.navigate(route)}
          testID={route}
          title={title}
          variant="secondary"
        />
      ))}
      {DEMO_MUR_DISPONIBLE ? <LigneModeDemoMur /> : null}
      <Block caption={CAPTIONS.capabilities} heading="Capacités déclarées à l’api">
        {flagRows(ALL_CAPABILITY_FLAGS)}
      </Block>
      <Block caption={CAPTIONS.local} heading="Drapeaux locaux">
        {flagRows(ALL_LOCAL_FLAGS)}
      </Block>
      <Button
        onPress={askToReset}
        style={styles.reset}
        testID="dev-flags-reset"
        title="Reset all"
        variant="secondary"
      />
    </DevPage>
  );
}

const styles = StyleSheet.create({
  block: { gap: spacing.xs, marginTop: spacing.md },
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: spacing.md },
  name: { flex: 1 },
  reset: { marginTop: spacing.xl },
});
