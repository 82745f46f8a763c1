import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteGrand } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';

export interface LigneChiffreProps {
  libelle: string;
  /** Already written as it is shown. */
  valeur: string;
  /** What the bet may bring: larger, and told by the screen reader whenever it changes. */
  gain?: boolean;
  onPress?: (() => void) | undefined;
  /** What a press does, for the screen reader. */
  indication?: string | undefined;
}

/** A label and its figure; with `onPress`, a setting that opens. */
export function LigneChiffre({ libelle, valeur, gain = false, onPress, indication }: LigneChiffreProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const grand = useTexteGrand();
  const ligne = [styles.ligne, onPress && styles.tactile, grand && styles.passeALaLigne];
  const lue = { accessibilityLabel: t('refonte.pari.optionA11y', { libelle, valeur }), accessibilityHint: indication };
  const contenu = (
    <>
      <TexteV2 couleur={p.texteSecondaire} numberOfLines={grand ? undefined : 2} style={styles.libelle}>
        {libelle}
      </TexteV2>
      <View style={styles.valeur}>
        <TexteV2 numberOfLines={1} style={styles.chiffre} typo={gain ? 'gainPossible' : 'corps'}>
          {valeur}
        </TexteV2>
        {onPress ? <Icon color={p.texteTertiaire} name="chevron-forward" size={14} /> : null}
      </View>
    </>
  );
  if (onPress) {
    return (
      <Touchable {...lue} onPress={onPress} scale="subtle" style={ligne}>
        {contenu}
      </Touchable>
    );
  }
  return (
    <View {...lue} accessibilityLiveRegion={gain ? 'polite' : 'none'} accessible style={ligne}>
      {contenu}
    </View>
  );
}

const { hauteurReleve } = COMPOSANTS_V2.registre;

const styles = StyleSheet.create({
  ligne: {
    minHeight: hauteurReleve,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: ESPACES_V2.ml,
    paddingVertical: ESPACES_V2.s,
  },
  tactile: { minHeight: Math.max(hauteurReleve, MESURES_V2.cible) },
  passeALaLigne: { flexWrap: 'wrap' },
  libelle: { flexShrink: 1 },
  valeur: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.s, maxWidth: '100%', marginLeft: 'auto' },
  chiffre: { flexShrink: 1, fontVariant: ['tabular-nums'] },
});
