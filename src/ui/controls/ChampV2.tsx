import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2, HAUTEURS_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { contour } from '#/design/tokens/surfaceStyles';
import { TYPO_V2 } from '#/design/tokens/textRoles';
import { Saisie, type SaisieProps } from '#/ui/text/Saisie';
import { TexteV2 } from '#/ui/text/TexteV2';

export interface ChampV2Props extends Omit<SaisieProps, 'style' | 'typo'> {
  libelle?: string;
  erreur?: string | undefined;
  /** On a sheet rather than on a page. */
  dansFeuille?: boolean;
  /** Of a field of several lines. */
  hauteurMin?: number;
  /** Of the label, the field and the message together. */
  style?: StyleProp<ViewStyle>;
}

const { rembourrage, contourActif } = COMPOSANTS_V2.champ;
const HAUTEUR_BLOC = 72;

/** What surrounds the text. An outline takes its width from it, so that nothing moves when it appears. */
function marges(multiline: boolean, cerne: boolean) {
  const trait = cerne ? contourActif : 0;
  const vertical = multiline ? rembourrage : (HAUTEURS_V2.champ - TYPO_V2.corps.lineHeight) / 2;
  return { paddingVertical: vertical - trait, paddingHorizontal: rembourrage - trait };
}

export function ChampV2({
  libelle,
  erreur,
  dansFeuille = false,
  style,
  multiline = false,
  hauteurMin = HAUTEUR_BLOC,
  onFocus,
  onBlur,
  accessibilityLabel = libelle,
  ...saisie
}: ChampV2Props) {
  const set = useRefonteV2();
  const [actif, setActif] = useState(false);
  const cerne = erreur ? set.erreur : actif && set.vertContour;
  // Only browsers know this state: phones hear of the mistake from the message.
  const etat = { 'aria-invalid': erreur ? true : undefined };

  return (
    <View style={style}>
      {libelle ? (
        <TexteV2 couleur={set.texteTertiaire} style={styles.libelle} typo="libelle">
          {libelle}
        </TexteV2>
      ) : null}
      <Saisie
        placeholderTextColor={set.texteTertiaire}
        {...saisie}
        {...etat}
        accessibilityLabel={accessibilityLabel}
        multiline={multiline}
        onBlur={(event) => {
          setActif(false);
          onBlur?.(event);
        }}
        onFocus={(event) => {
          setActif(true);
          onFocus?.(event);
        }}
        style={[
          styles.champ,
          multiline && [styles.bloc, { minHeight: hauteurMin }],
          marges(multiline, Boolean(cerne)),
          { color: set.texte, backgroundColor: dansFeuille ? set.surFeuille : set.carte },
          cerne && contour(cerne, contourActif),
        ]}
      />
      {erreur ? (
        <TexteV2 accessibilityLiveRegion="polite" couleur={set.erreur} style={styles.erreur} typo="meta">
          {erreur}
        </TexteV2>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  libelle: { marginBottom: ESPACES_V2.s, marginHorizontal: 4 },
  erreur: { marginTop: ESPACES_V2.s, marginHorizontal: 4 },
  champ: {
    minHeight: HAUTEURS_V2.champ,
    borderRadius: RAYONS_V2.champ,
    borderCurve: 'continuous',
    // The browser's own outline would lie around ours.
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
  bloc: { textAlignVertical: 'top' },
});
