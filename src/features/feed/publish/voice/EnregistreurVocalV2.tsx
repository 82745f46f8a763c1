import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, HAUTEURS_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { FeedAudioProvider } from '#/features/feed/audio/FeedAudioProvider';
import { PostAudioPlayer } from '#/features/feed/audio/PostAudioPlayer';
import { formatTime } from '#/features/feed/audio/playback';
import { Appui } from '#/features/feed/cards/parts/Appui';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { RefaireOuSupprimer } from './RefaireOuSupprimer';
import { type EnregistrementProps, POST_AUDIO_MAX_DURATION, useEnregistrementPost } from './useEnregistrementPost';

/** The composer's voice note: a pill while it is recorded, then its preview. The composer has the microphone button. */
export function EnregistreurVocalV2({ testID = 'vocal', ...props }: EnregistrementProps & { testID?: string }) {
  const { audio, disabled, onAudioCleared } = props;
  const { t } = useTranslation();
  const p = useRefonteV2();
  const { isRecording, duration, controller, handleFinish, handleCancel, handleRedo } = useEnregistrementPost(props);
  return (
    <>
      {controller}
      {isRecording ? (
        <View testID={`${testID}-enregistrement`}>
          <View style={[styles.pill, { backgroundColor: p.carte }]}>
            <View style={[styles.dot, { backgroundColor: p.texte }]} />
            <TexteV2 style={styles.fill} typo="metaFort">
              {`${formatTime(duration)} / ${formatTime(POST_AUDIO_MAX_DURATION)}`}
            </TexteV2>
            <BoutonV2
              libelle={t('chat.voiceCancel')}
              onPress={handleCancel}
              style={styles.centred}
              taille="petit"
              testID={`${testID}-annuler`}
              variante="texte"
            />
            <Appui
              hitSlop={6}
              libelle={t('audio.finish')}
              onPress={handleFinish}
              style={[styles.finish, { backgroundColor: p.encre }]}
              testID={`${testID}-terminer`}
            >
              <Icon color={p.surEncre} name="checkmark" size={18} />
            </Appui>
          </View>
          <TexteV2 couleur={p.texteTertiaire} style={styles.hint} typo="meta">
            {t('audio.recordingHint')}
          </TexteV2>
        </View>
      ) : null}
      {audio && !isRecording ? (
        <View style={styles.player} testID={`${testID}-lecteur`}>
          <View style={styles.fill}>
            <FeedAudioProvider>
              <PostAudioPlayer
                audioUrl={audio.uri}
                duration={audio.duration}
                postId={`composeur-${audio.uri}`}
                variant="v2"
              />
            </FeedAudioProvider>
          </View>
          <RefaireOuSupprimer
            disabled={disabled}
            inks={{ redo: p.texteSecondaire, delete: p.texteSecondaire }}
            onDelete={onAudioCleared}
            onRedo={handleRedo}
            side={MESURES_V2.cible}
            testID={testID}
          />
        </View>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  centred: { alignSelf: 'center' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.ml,
    minHeight: MESURES_V2.cible,
    paddingLeft: ESPACES_V2.lx,
    paddingRight: ESPACES_V2.s,
    borderRadius: MESURES_V2.cible / 2,
  },
  dot: { width: 8, height: 8, borderRadius: RAYONS_V2.rond },
  finish: {
    width: HAUTEURS_V2.boutonPetit,
    height: HAUTEURS_V2.boutonPetit,
    borderRadius: RAYONS_V2.rond,
    alignItems: 'center',
    justifyContent: 'center',
  },
  hint: { marginTop: ESPACES_V2.s },
  player: { flexDirection: 'row', alignItems: 'center', gap: 2 },
});
