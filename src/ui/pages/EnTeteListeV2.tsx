import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';
import { BoutonEntete } from './BoutonEntete';
import { opaciteDuPetitTitre, PETIT_TITRE } from './smallTitleLayout';

interface EnTeteListeV2Props {
  titre: string;
  onRetour: () => void;
  /** How far the list has scrolled. Without it, the small title never shows. */
  defilement?: SharedValue<number>;
  hauteurTitre?: SharedValue<number>;
}

/** Stands above a list that starts with its large title, and takes the title over as it scrolls away. */
export function EnTeteListeV2({ titre, onRetour, defilement, hauteurTitre }: EnTeteListeV2Props) {
  const { t } = useTranslation();
  const apparition = useAnimatedStyle(() => ({
    opacity: defilement ? opaciteDuPetitTitre(defilement.get(), hauteurTitre?.get() ?? PETIT_TITRE.fin) : 0,
  }));
  return (
    <View style={styles.rangee}>
      <BoutonEntete
        icone="chevron-back"
        libelle={t('common.back')}
        onPress={onRetour}
        style={styles.retour}
        testID="liste-mur-retour"
      />
      <Animated.View aria-hidden style={[styles.titre, apparition]}>
        <TexteV2 numberOfLines={1} typo="titreEcran">
          {titre}
        </TexteV2>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  rangee: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.micro,
    height: MESURES_V2.entete,
    paddingHorizontal: ESPACES_V2.s,
  },
  retour: { borderRadius: RAYONS_V2.rond },
  titre: { flex: 1, minWidth: 0, paddingRight: MESURES_V2.boutonEntete, pointerEvents: 'none' },
});
