/*
 * Draws a labelled swatch for each listed colour role, reading the values from the palette in
 * force so that the same list serves light and dark.
 */
import { View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { contour } from '#/design/tokens/colors';
import { RAYONS_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';

/**
 * Listed by hand, so a role added to the palette shows up once it is added here. The const
 * assertion lets set[role] be type-checked.
 */
const ROLES = [
  'page',
  'carte',
  'tuile',
  'feuille',
  'surFeuille',
  'secondaire',
  'piste',
  'filet',
  'capsule',
  'texte',
  'texteSecondaire',
  'texteTertiaire',
  'vert',
  'surVert',
  'vertTexte',
  'selection',
  'selectionRemplie',
  'encre',
  'surEncre',
  'urgence',
  'urgenceFond',
  'erreur',
  'or',
] as const;

/** Every colour of the current set, by its role. */
export function Nuancier() {
  const set = useRefonteV2();
  // The page swatch has the same fill as the screen behind it, so it is the style from contour
  // that sets it apart.
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
      {ROLES.map((role) => (
        <View key={role} style={{ width: 88 }}>
          <View
            style={{ height: 32, borderRadius: RAYONS_V2.puce, backgroundColor: set[role], ...contour(set.filet) }}
          />
          <TexteV2 typo="petit" couleur={set.texteSecondaire} numberOfLines={1} style={{ marginTop: 4 }}>
            {role}
          </TexteV2>
        </View>
      ))}
    </View>
  );
}
