import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { RAYONS_V2 } from '#/design/tokens/layout';
import { LECTEUR_V2 } from '#/design/tokens/surfaceColors';
import { LecteurAudio } from '#/features/feed/publish/voice/LecteurAudio';
import { GEOMETRIE_STATUT } from '#/features/status/kit/geometry';
import { TexteDeStatut } from '#/features/status/kit/TexteDeStatut';
import type { PlaybackPhase } from '#/platform/player';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { BOITE_LEGENDE_MEDIA, ColonneDeMedia, type ToileProps } from './canvas';
import { EnregistreurStatut, type EnregistreurStatutProps } from './EnregistreurStatut';

interface ToileAudioProps extends ToileProps {
  lecture?: {
    uri?: string | null;
    duree: number;
    waveform: readonly number[];
    enPause?: boolean;
    transcription?: string | null;
    onPhase?: ((phase: PlaybackPhase) => void) | undefined;
  };
  ecriture?: EnregistreurStatutProps;
}

export function ToileAudio({ mode, legende, champ, compteur, lecture, ecriture }: ToileAudioProps) {
  const p = useRefonteV2();
  const enregistreur = mode === 'ecriture' ? ecriture : undefined;
  const son = enregistreur ? undefined : lecture;
  return (
    <ColonneDeMedia inerte={!enregistreur}>
      {enregistreur ? (
        <EnregistreurStatut {...enregistreur} />
      ) : (
        <View style={styles.disque}>
          <Icon color={p.texte} name="mic" size={32} />
        </View>
      )}
      {son?.uri ? (
        <View style={styles.lecteur}>
          <LecteurAudio
            autoLecture
            duree={son.duree}
            enPause={son.enPause}
            onPhase={son.onPhase}
            testID="statut-audio-lecteur"
            uri={son.uri}
            variante="photo"
            waveform={son.waveform}
          />
        </View>
      ) : null}
      <TexteDeStatut boite={BOITE_LEGENDE_MEDIA} champ={champ} mode={mode} texte={legende} typo="legendeStatutForte" />
      {compteur}
      {son?.transcription ? (
        <TexteV2 couleur={p.texteSecondaire} style={BOITE_LEGENDE_MEDIA} typo="meta">
          {son.transcription}
        </TexteV2>
      ) : null}
    </ColonneDeMedia>
  );
}

const { disqueAudio } = GEOMETRIE_STATUT;

const styles = StyleSheet.create({
  disque: {
    width: disqueAudio,
    height: disqueAudio,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RAYONS_V2.rond,
    backgroundColor: LECTEUR_V2.rond,
  },
  lecteur: { width: '100%' },
});
