import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { motion } from '#/design/motion/motion';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { LecteurAudio } from '#/features/feed/publish/voice/LecteurAudio';
import { RefaireOuSupprimer } from '#/features/feed/publish/voice/RefaireOuSupprimer';
import {
  type EnregistrementProps,
  POST_AUDIO_MAX_DURATION as max,
  useEnregistrementPost,
} from '#/features/feed/publish/voice/useEnregistrementPost';
import { GEOMETRIE_STATUT } from '#/features/status/kit/geometry';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import { formatChrono } from './formatChrono';

export interface EnregistreurStatutProps
  extends Pick<EnregistrementProps, 'audio' | 'onAudioReady' | 'onAudioCleared' | 'ref'> {
  desactive?: boolean;
  /** True from the start of a take until it is handed over or dropped. */
  onEnregistrement?: (enCours: boolean) => void;
}

const { easing, duration: durees } = motion;
const BATTEMENT = { duration: durees.slow, easing: easing.standard };

function useBattement(actif: boolean) {
  const bat = !useMouvementReduit() && actif;
  const echelle = useSharedValue(1);
  useEffect(() => {
    if (bat) echelle.set(withRepeat(withSequence(withTiming(1.06, BATTEMENT), withTiming(1, BATTEMENT)), -1));
    else echelle.set(withTiming(1, { ...BATTEMENT, duration: durees.fast }));
    return () => cancelAnimation(echelle);
  }, [bat, echelle]);
  return useAnimatedStyle(() => ({ transform: [{ scale: echelle.get() }] }));
}

type PriseProps = ReturnType<typeof useEnregistrementPost> & { desactive: boolean };

function Prise({ isRecording, duration, handleStart, handleFinish, handleCancel, desactive }: PriseProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const battement = useBattement(isRecording);
  return (
    <>
      <Animated.View style={battement}>
        <Touchable
          accessibilityLabel={t(isRecording ? 'refonteV2.statuts.arreterEnregistrement' : 'feed.recordAudio')}
          accessibilityRole="button"
          disabled={desactive}
          onPress={isRecording ? handleFinish : handleStart}
          style={[styles.bouton, { backgroundColor: p.encre }]}
          testID={isRecording ? 'statut-audio-arreter' : 'statut-audio-micro'}
        >
          {isRecording ? (
            <View style={[styles.arret, { backgroundColor: p.surEncre }]} />
          ) : (
            <Icon color={p.surEncre} name="mic" size={30} />
          )}
        </Touchable>
      </Animated.View>
      {isRecording ? (
        <>
          <View
            accessibilityLabel={t('refonteV2.statuts.dureeEnregistree', { count: Math.floor(duration), max })}
            accessibilityRole="timer"
            accessible
            style={styles.chrono}
            testID="statut-audio-chrono"
          >
            <TexteV2 typo="chronoStatut">{formatChrono(duration)}</TexteV2>
            <TexteV2 couleur={p.texteSecondaire} typo="meta">
              {t('refonteV2.statuts.auPlus', { max })}
            </TexteV2>
          </View>
          <View style={styles.actions}>
            <BoutonV2
              libelle={t('common.cancel')}
              onPress={handleCancel}
              taille="grand"
              testID="statut-audio-annuler"
              variante="neutre"
            />
            <BoutonV2
              libelle={t('refonteV2.statuts.terminer')}
              onPress={handleFinish}
              taille="grand"
              testID="statut-audio-terminer"
              variante="encre"
            />
          </View>
        </>
      ) : (
        <TexteV2 align="center" couleur={p.texteSecondaire} typo="meta">
          {t('refonteV2.statuts.toucherPourEnregistrer', { max })}
        </TexteV2>
      )}
    </>
  );
}

export function EnregistreurStatut(props: EnregistreurStatutProps) {
  const { audio, onAudioCleared, desactive = false, onEnregistrement } = props;
  const { texte } = useRefonteV2();
  const enregistreur = useEnregistrementPost({ ...props, disabled: desactive, onBusyChange: onEnregistrement });
  return (
    <View style={styles.colonne}>
      {enregistreur.controller}
      {audio && !enregistreur.isRecording ? (
        <View style={styles.pret}>
          <LecteurAudio
            actions={
              <RefaireOuSupprimer
                disabled={desactive}
                inks={{ redo: texte, delete: texte }}
                onDelete={onAudioCleared}
                onRedo={enregistreur.handleRedo}
                side={32}
                testID="statut-audio"
              />
            }
            duree={audio.duration}
            testID="statut-audio-pret"
            uri={audio.uri}
            variante="photo"
            waveform={audio.waveform}
          />
        </View>
      ) : (
        <Prise {...enregistreur} desactive={desactive} />
      )}
    </View>
  );
}

const { boutonAudio } = GEOMETRIE_STATUT;

const styles = StyleSheet.create({
  colonne: { width: '100%', alignItems: 'center', gap: ESPACES_V2.l },
  pret: { width: '100%' },
  bouton: {
    width: boutonAudio,
    height: boutonAudio,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RAYONS_V2.rond,
  },
  arret: { width: 22, height: 22, borderRadius: RAYONS_V2.bulle / 2 },
  chrono: { alignItems: 'center' },
  actions: { flexDirection: 'row', gap: ESPACES_V2.m },
});
