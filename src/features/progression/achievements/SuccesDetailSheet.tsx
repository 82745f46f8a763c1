import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { COURBE_REMPLISSAGE_BULLE } from '#/design/motion/clocks';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MOUVEMENT_V2 } from '#/design/tokens/layout';
import { filet } from '#/design/tokens/surfaceStyles';
import type { Achievement } from '#/features/members/profileRecords';
import { LigneRegistreProgression } from '#/features/progression/kit/LigneRegistreProgression';
import { objetDuSucces } from '#/features/shop/art/illustratedObjects';
import { ObjetIllustre } from '#/features/shop/art/ObjetIllustre';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { FeuilleV2 } from '#/ui/sheets/FeuilleV2';
import { TexteV2 } from '#/ui/text/TexteV2';

interface SuccesDetailSheetProps {
  visible: boolean;
  succes: Achievement | null;
  dateDeblocage: string | null;
  valeurRecompense: string | null;
  onPartager: () => void;
  onFermer: () => void;
  apresDescente: () => void;
}

/** Give it the achievement's id as key: it settles once. */
function MedailleQuiSePose({ succes }: { succes: Achievement }) {
  const isStill = useMouvementReduit();
  const settled = useSharedValue(isStill ? 1 : 0);
  useEffect(() => {
    const settling = { duration: MOUVEMENT_V2.feuilleMontee, easing: COURBE_REMPLISSAGE_BULLE };
    settled.set(isStill ? 1 : withTiming(1, settling));
  }, [isStill, settled]);
  const pose = useAnimatedStyle(() => ({
    opacity: 0.4 + 0.6 * settled.get(),
    transform: [{ scale: 0.86 + 0.14 * settled.get() }],
  }));
  return (
    <Animated.View style={[styles.medal, pose]}>
      <ObjetIllustre objet={objetDuSucces(succes.icon)} taille={112} />
    </Animated.View>
  );
}

export function SuccesDetailSheet({
  visible,
  succes,
  dateDeblocage,
  valeurRecompense,
  onPartager,
  onFermer,
  apresDescente,
}: SuccesDetailSheetProps) {
  const { t } = useTranslation();
  const set = useRefonteV2();
  const ledger = [
    { cle: 'date', libelle: t('profile.succes.unlockedLabel'), valeur: dateDeblocage ?? '', or: false },
    { cle: 'xp', libelle: t('profile.succes.rewardLabel'), valeur: valeurRecompense ?? '', or: true },
  ].filter(({ valeur }) => valeur);
  return (
    <FeuilleV2
      apresDescente={apresDescente}
      hauteurAuto
      onClose={onFermer}
      titre={succes?.name ?? ''}
      visible={visible && succes !== null}
    >
      {succes ? (
        <View style={styles.content} testID="succes-fiche">
          <MedailleQuiSePose key={succes.id} succes={succes} />
          {succes.description ? (
            <TexteV2 align="center" couleur={set.texteSecondaire}>
              {succes.description}
            </TexteV2>
          ) : null}
          {ledger.length > 0 ? (
            <View style={[styles.ledger, filet(set.filet, 'haut')]}>
              {ledger.map(({ cle, ...line }, index) => (
                <LigneRegistreProgression key={cle} {...line} premiere={index === 0} />
              ))}
            </View>
          ) : null}
          <View style={styles.actions}>
            <BoutonV2
              libelle={t('profile.succes.share')}
              onPress={onPartager}
              pleineLargeur
              taille="feuille"
              testID="succes-partager"
              variante="principal"
            />
            <BoutonV2
              libelle={t('common.close')}
              onPress={onFermer}
              pleineLargeur
              taille="grand"
              testID="succes-fermer"
            />
          </View>
        </View>
      ) : null}
    </FeuilleV2>
  );
}

const styles = StyleSheet.create({
  content: { gap: ESPACES_V2.l },
  medal: { alignSelf: 'center' },
  ledger: { paddingTop: ESPACES_V2.m },
  actions: { gap: ESPACES_V2.m },
});
