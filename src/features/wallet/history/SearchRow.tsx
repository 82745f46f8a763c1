import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { arriveeEnFondu, arriveeParLaDroite } from '#/design/motion/arrivees';
import { motion } from '#/design/motion/motion';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { ChampRechercheV2 } from '#/ui/controls/ChampRechercheV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

interface SearchRowProps {
  text: string;
  onText: (text: string) => void;
  onClose: () => void;
}

export function SearchRow({ text, onText, onClose }: SearchRowProps) {
  const { t } = useTranslation();
  const [openedEmpty] = useState(text === '');
  // Not the library's entrances: in a browser they start hidden, and a hidden field takes no focus.
  const { snappy, swift } = motion.duration;
  const arrival = useMouvementReduit() ? arriveeEnFondu(snappy, 0) : arriveeParLaDroite(swift, 0);
  return (
    <Animated.View style={[styles.row, arrival]} testID="historique-recherche-rangee">
      <View style={styles.field}>
        <ChampRechercheV2
          autoFocus={openedEmpty}
          indice={t('refonteV2.historique.rechercher')}
          onTexte={onText}
          testID="historique-recherche"
          testIDEffacer="historique-recherche-effacer"
          valeur={text}
        />
      </View>
      <Touchable
        accessibilityLabel={t('common.cancel')}
        noScale
        onPress={onClose}
        style={styles.cancel}
        testID="historique-recherche-fermer"
      >
        <TexteV2 typo="corpsFort">{t('common.cancel')}</TexteV2>
      </Touchable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.ml,
    paddingTop: ESPACES_V2.ml,
    paddingBottom: ESPACES_V2.xs,
    paddingHorizontal: MESURES_V2.marge,
  },
  field: { flex: 1 },
  cancel: { minHeight: MESURES_V2.cible, justifyContent: 'center' },
});
