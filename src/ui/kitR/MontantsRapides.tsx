/*
 * Draws a row of buttons of equal width, one for each amount offered. Nothing is kept here: a
 * press hands the amount to onChoisir, and the mark moves once the parent passes it back as
 * choisi. One flag disables the whole row.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatNombre } from '#/core/format/amounts';
import { useRefonte } from '#/design/theme/ModeRefonte';
import { ESPACES, HAUTEURS, RAYONS } from '#/design/tokens/layout';
import { contour } from '#/design/tokens/surfaceStyles';
import { margeTactile } from '#/ui/button/buttonLook';
import { TexteR } from '#/ui/text/TexteR';
import { Touchable } from '#/ui/touch/Touchable';
import type { MontantRapide } from './montantSaisi';

interface MontantsRapidesProps {
  /**
   * The amount serves as the React key and as the test for the mark, so it must not appear twice.
   */
  montants: readonly MontantRapide[];
  /**
   * A value that matches none of the offers leaves all the buttons unmarked.
   */
  choisi: number;
  desactive: boolean;
  onChoisir: (zuv: number) => void;
}

export function MontantsRapides({ montants, choisi, desactive, onChoisir }: MontantsRapidesProps) {
  const set = useRefonte();
  const { t } = useTranslation();
  return (
    <View style={styles.rangee}>
      {montants.map(({ zuv, libelle }) => {
        const estChoisi = zuv === choisi;
        // Always used in the spoken label. On screen it only stands in when libelle is missing.
        const montant = formatNombre(zuv);
        return (
          <Touchable
            accessibilityLabel={t('refonte.montant.rapideA11y', { montant })}
            accessibilityState={{ selected: estChoisi, disabled: desactive }}
            containerStyle={styles.part}
            disabled={desactive}
            hitSlop={MARGE}
            key={zuv}
            onPress={() => onChoisir(zuv)}
            style={[
              styles.montant,
              { backgroundColor: set.secondaire },
              estChoisi && { backgroundColor: set.selection, ...contour(set.vertContour) },
            ]}
          >
            <TexteR couleur={estChoisi ? set.vertTexte : set.texte} numberOfLines={1} typo="boutonPetit">
              {libelle ?? montant}
            </TexteR>
          </Touchable>
        );
      })}
    </View>
  );
}

/**
 * Extra touch area, worked out from the height the style gives the button, so both must use the
 * same one. It can sit below the component because it is read at drawing time, after the module
 * has loaded.
 */
const MARGE = margeTactile(HAUTEURS.puce);

const styles = StyleSheet.create({
  rangee: { flexDirection: 'row', gap: ESPACES.s, marginTop: ESPACES.m },
  part: { flex: 1 },
  montant: {
    height: HAUTEURS.puce,
    paddingHorizontal: ESPACES.m,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RAYONS.controle,
    borderCurve: 'continuous',
  },
});
