import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { RETRAIT } from '#/features/betting/steps/blocks/retrait';
import { Icon } from '#/ui/icon/Icon';
import { RetourDeFeuille } from '#/ui/sheets/RetourDeFeuille';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

export interface EnTeteParierProps {
  titre?: string;
  /** Under the title. */
  precision?: string | undefined;
  precisionA11y?: string | undefined;
  /** A step back inside the sheet. */
  onRetour?: (() => void) | undefined;
  onClose: () => void;
  /** Something is on its way: nobody leaves now. */
  occupee?: boolean;
}

const ROND = 36;

export function EnTeteParier({
  titre,
  precision,
  precisionA11y,
  onRetour,
  onClose,
  occupee = false,
}: EnTeteParierProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  return (
    <View style={styles.entete}>
      {onRetour ? (
        <View style={[styles.retour, occupee && styles.inerte]}>
          <RetourDeFeuille onPress={onRetour} rond={false} />
        </View>
      ) : null}
      <View style={styles.textes}>
        <TexteV2 accessibilityRole="header" numberOfLines={2} typo="titreFeuille">
          {titre}
        </TexteV2>
        {precision ? (
          <TexteV2 accessibilityLabel={precisionA11y} couleur={p.texteTertiaire} typo="corpsSerre">
            {precision}
          </TexteV2>
        ) : null}
      </View>
      <Touchable
        accessibilityLabel={t('common.close')}
        accessibilityState={{ disabled: occupee }}
        containerStyle={occupee && styles.inerte}
        disabled={occupee}
        hitSlop={(MESURES_V2.cible - ROND) / 2}
        onPress={() => onClose()}
        style={[styles.fermer, { backgroundColor: p.surFeuille }]}
        testID="feuille-parier-fermer"
      >
        <Icon color={p.texte} name="close" size={18} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  entete: {
    // As high as the way back, which not every page has: the pages below start at one height.
    minHeight: MESURES_V2.boutonEntete,
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.ml,
    marginHorizontal: RETRAIT,
    marginBottom: ESPACES_V2.xs,
  },
  // Its arrow stands in the middle of a larger target.
  retour: { marginRight: -ESPACES_V2.ml },
  inerte: { opacity: 0.4, pointerEvents: 'none' },
  textes: { flex: 1 },
  fermer: {
    width: ROND,
    height: ROND,
    borderRadius: RAYONS_V2.rond,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
