import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { margeTactile } from '#/ui/button/buttonLook';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';
import type { TriDesEvenements } from './sorts';

interface LigneDeCompteProps {
  compte: string;
  tri: TriDesEvenements;
  onTrier: () => void;
}

const HAUTEUR = 40;

/** How many there are, and in which order. */
export function LigneDeCompte({ compte, tri, onTrier }: LigneDeCompteProps) {
  const { t } = useTranslation();
  const { texteSecondaire, texteTertiaire } = useRefonteV2();
  const tresGrand = useTexteTresGrand();
  const ordre = t(`refonte.evenements.tri.${tri}`);
  return (
    <View style={[styles.ligne, tresGrand && styles.enPile]}>
      <TexteV2
        couleur={texteTertiaire}
        numberOfLines={tresGrand ? undefined : 1}
        style={!tresGrand && styles.compte}
        typo="corpsSerre"
      >
        {compte}
      </TexteV2>
      <Touchable
        accessibilityLabel={t('eventList.sortA11y', { tri: ordre })}
        hitSlop={margeTactile(HAUTEUR)}
        onPress={() => onTrier()}
        style={styles.tri}
        testID="events-sort-button"
      >
        <TexteV2 couleur={texteSecondaire} typo="corpsSerreFort">
          {ordre}
        </TexteV2>
        <Icon color={texteSecondaire} name="chevron-down" size={14} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  ligne: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.ml,
    minHeight: HAUTEUR,
    paddingHorizontal: MESURES_V2.retraitTexte,
  },
  enPile: { flexDirection: 'column', alignItems: 'flex-start', gap: 0 },
  compte: { flex: 1 },
  tri: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.xs, minHeight: HAUTEUR },
});
