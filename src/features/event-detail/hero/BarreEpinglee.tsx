import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { ponctuationFrancaise } from '#/core/format/amounts';
import { motion } from '#/design/motion/motion';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { SUR_IMAGE_V2 } from '#/design/tokens/colors';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';
import { BoutonRond } from './BoutonRond';
import { HEROS_V2 } from './herosV2';

interface BarreEpingleeProps {
  titre: string;
  titreVisible: boolean;
  /** The title of the page stands here, and nowhere else. */
  titrePrincipal?: boolean;
  /** The page has scrolled under the bar. */
  surPage: boolean;
  enregistre: boolean;
  hauteur: number;
  insetHaut: number;
  onRetour: () => void;
  onEnregistrer: () => void;
  onPartager: () => void;
}

/** Stays at the top of the page, over the photo and then over the text. */
export function BarreEpinglee(props: BarreEpingleeProps) {
  const { titre, titreVisible, titrePrincipal = false, surPage, enregistre, hauteur, insetHaut } = props;
  const { t } = useTranslation();
  const p = useRefonteV2();
  const voile = useSharedValue(surPage ? 1 : 0);
  useEffect(() => {
    voile.set(withTiming(surPage ? 1 : 0, { duration: motion.duration.fast }));
  }, [voile, surPage]);
  const styleVoile = useAnimatedStyle(() => ({ opacity: voile.get() }));
  const lu = titrePrincipal ? ({ accessibilityRole: 'header' } as const) : {};

  return (
    <View style={[styles.barre, { height: hauteur }]} testID="event-detail-barre">
      <Animated.View
        style={[styles.voile, { height: hauteur, backgroundColor: p.page }, styleVoile]}
        testID="event-detail-voile-barre"
      />
      <View style={[styles.rangee, { top: insetHaut + (HEROS_V2.compact - HEROS_V2.bouton) / 2 }]}>
        <BoutonRond
          icone="chevron-back"
          libelle={t('refonte.detail.retour')}
          onPress={props.onRetour}
          surPage={surPage}
          taille={20}
          testID="back-button"
        />
        <View
          aria-hidden={!titrePrincipal}
          importantForAccessibility={titrePrincipal ? 'auto' : 'no-hide-descendants'}
          style={styles.titre}
        >
          {titreVisible ? (
            <TexteV2
              {...lu}
              couleur={surPage ? p.texte : SUR_IMAGE_V2.texte}
              numberOfLines={1}
              testID="event-detail-titre-barre"
              typo="titreCarte"
            >
              {ponctuationFrancaise(titre)}
            </TexteV2>
          ) : null}
        </View>
        <BoutonRond
          actif={enregistre}
          icone={enregistre ? 'bookmark' : 'bookmark-outline'}
          libelle={t(enregistre ? 'refonte.detail.retirer' : 'refonte.detail.enregistrer')}
          onPress={props.onEnregistrer}
          surPage={surPage}
          testID="event-detail-enregistrer"
        />
        <BoutonRond
          icone="share-outline"
          libelle={t('refonte.detail.partager')}
          onPress={props.onPartager}
          surPage={surPage}
          testID="event-detail-partager"
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // Before the page in the tree, since it is read first, and over it on the screen.
  barre: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1, pointerEvents: 'box-none' },
  voile: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' },
  rangee: {
    position: 'absolute',
    left: ESPACES_V2.m,
    right: ESPACES_V2.m,
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.m,
    pointerEvents: 'box-none',
  },
  titre: { flex: 1, pointerEvents: 'none' },
});
