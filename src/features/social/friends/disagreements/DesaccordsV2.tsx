import { useTranslation } from 'react-i18next';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { DefilementCartes } from '#/features/social/DefilementCartes';
import { TexteV2 } from '#/ui/text/TexteV2';
import { CarteDesaccord } from './CarteDesaccord';
import type { Desaccord } from './desaccords';

/** Given up by each of several cards, so that the next one shows at the edge. */
const PEEK = 28;

interface Props {
  desaccords: Desaccord[];
  maintenant: number;
  onVoir: (() => void) | undefined;
}

export function DesaccordsV2({ desaccords, maintenant, onVoir }: Props) {
  const { t } = useTranslation();
  const { width } = useWindowDimensions();
  if (desaccords.length === 0) return null;
  const isAlone = desaccords.length === 1;
  const largeur = Math.round(width - 2 * MESURES_V2.marge) - (isAlone ? 0 : PEEK);
  const cards = desaccords.map((one) => (
    <CarteDesaccord desaccord={one} key={one.evenement.id} largeur={largeur} maintenant={maintenant} onVoir={onVoir} />
  ));
  return (
    <View style={styles.block}>
      <TexteV2 accessibilityRole="header" style={styles.inset} typo="titreSection">
        {t('refonte.amis.pasDAccord')}
      </TexteV2>
      {isAlone ? (
        <View style={styles.inset}>{cards}</View>
      ) : (
        <DefilementCartes largeur={largeur}>{cards}</DefilementCartes>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: ESPACES_V2.ml, paddingTop: ESPACES_V2.m, paddingBottom: ESPACES_V2.ml },
  inset: { marginHorizontal: MESURES_V2.marge },
});
