import { use } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import type { RefonteV2Colors } from '#/design/tokens/colorSets';
import { COMPOSANTS_V2, ESPACES_V2, HAUTEURS_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import { complementDeCible, libelleCompte } from './cible';
import { CibleComplete } from './cibleComplete';
import { ENTRE_DEUX_TEXTES } from './texteLu';

interface PuceV2Props {
  libelle: string;
  compte?: number | undefined;
  choisie?: boolean;
  onPress?: () => void;
  taille?: 'normale' | 'grande';
  pilule?: boolean;
  /** Leads to another view instead of being chosen. */
  ouvre?: boolean;
  indice?: string;
  accessibilityLabel?: string;
  /** Underlined instead of filled. */
  onglet?: boolean;
  /** Shares a wrapping line with one other chip. */
  etiree?: boolean;
  testID?: string;
}

type Encre = keyof Omit<RefonteV2Colors, 'sombre'>;
const LOOKS: Record<'puce' | 'onglet', Record<'choisie' | 'libre', { fond?: Encre; encre: Encre; compte: Encre }>> = {
  puce: {
    choisie: { fond: 'encre', encre: 'surEncre', compte: 'surEncre' },
    libre: { fond: 'secondaire', encre: 'texteSecondaire', compte: 'texteTertiaire' },
  },
  onglet: {
    choisie: { encre: 'texte', compte: 'texteTertiaire' },
    libre: { encre: 'texteSecondaire', compte: 'texteTertiaire' },
  },
};

const HAUTEURS = { normale: HAUTEURS_V2.puce, grande: HAUTEURS_V2.puceGrande };

export function PuceV2({
  libelle,
  compte,
  choisie = false,
  onPress,
  taille = 'normale',
  pilule = false,
  ouvre = false,
  indice,
  accessibilityLabel = libelleCompte(libelle, compte),
  onglet = false,
  etiree = false,
  testID,
}: PuceV2Props) {
  const set = useRefonteV2();
  const cibleComplete = use(CibleComplete);
  const look = LOOKS[onglet ? 'onglet' : 'puce'][choisie ? 'choisie' : 'libre'];
  const hauteur = HAUTEURS[taille];
  const marge = complementDeCible(hauteur);

  return (
    <Touchable
      accessibilityHint={indice}
      accessibilityLabel={accessibilityLabel}
      accessibilityState={ouvre ? undefined : { selected: choisie }}
      containerStyle={[cibleComplete && styles.cible, etiree && styles.etiree]}
      hitSlop={cibleComplete ? undefined : { top: marge, bottom: marge }}
      onPress={() => onPress?.()}
      style={[
        styles.puce,
        { minHeight: hauteur, backgroundColor: look.fond && set[look.fond] },
        etiree && styles.centree,
        pilule && { borderRadius: hauteur / 2, borderCurve: 'circular' },
      ]}
      testID={testID}
    >
      <TexteV2 couleur={set[look.encre]} numberOfLines={1} typo={choisie ? 'puceChoisie' : 'puce'}>
        {libelle}
      </TexteV2>
      {compte === undefined ? null : (
        <TexteV2 couleur={set[look.compte]} typo="meta">
          {ENTRE_DEUX_TEXTES + compte}
        </TexteV2>
      )}
      {ouvre ? <Icon color={set[look.compte]} name="chevron-forward" size={14} /> : null}
      {onglet && choisie ? (
        <View style={[styles.trait, { backgroundColor: set.texte }]} testID="puce-trait-onglet" />
      ) : null}
    </Touchable>
  );
}

const { rembourrage } = COMPOSANTS_V2.puce;

const styles = StyleSheet.create({
  cible: { minHeight: MESURES_V2.cible, justifyContent: 'center' },
  etiree: { flexGrow: 1, flexBasis: '45%' },
  centree: { justifyContent: 'center' },
  puce: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    paddingHorizontal: rembourrage,
    paddingVertical: ESPACES_V2.xs,
    borderRadius: RAYONS_V2.puce,
    borderCurve: 'continuous',
  },
  trait: { position: 'absolute', left: rembourrage, right: rembourrage, bottom: 0, height: 2, borderRadius: 1 },
});
