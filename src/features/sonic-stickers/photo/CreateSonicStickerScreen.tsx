import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ActivityIndicator, Keyboard, StyleSheet, View } from 'react-native';
import { toast } from '#/core/toast';
import { retryText } from '#/core/write/failures';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { cleDuManque, normaliserTags, raisonDuRefus } from '#/features/sonic-stickers/creation/creationRules';
import { CreationPage } from '#/features/sonic-stickers/creation/kit/CreationPage';
import { EnteteCreation } from '#/features/sonic-stickers/creation/kit/EnteteCreation';
import { useStepBack } from '#/features/sonic-stickers/creation/kit/useStepBack';
import { useCreateSonicSticker, useMySonicStickers } from '#/features/sonic-stickers/stickerQueries';
import { recorder } from '#/platform/recorder';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { EnChargement } from '#/ui/skeletons/EnChargement';
import { TexteV2 } from '#/ui/text/TexteV2';
import { NamingStep } from './NamingStep';
import { PhotoStep } from './PhotoStep';
import { SoundStep } from './SoundStep';
import type { Take } from './takeRecorder';

const STEP_LABELS = ['sonic.create.stepPhoto', 'sonic.video.editor.sound', 'sonic.video.stepName'] as const;
const LAST_STEP = STEP_LABELS.length;

function BusyVeil() {
  const { t } = useTranslation();
  const p = useRefonteV2();
  return (
    <View accessibilityViewIsModal style={[styles.veil, { backgroundColor: p.voile }]} testID="creation-voile">
      <EnChargement
        accessibilityLabel={t('sonic.video.uploadingLocal')}
        style={[styles.veilCard, { backgroundColor: p.feuille }]}
      >
        <ActivityIndicator aria-hidden color={p.texte} />
        <TexteV2 align="center" typo="titreCarte">
          {t('sonic.video.uploadingLocal')}
        </TexteV2>
      </EnChargement>
    </View>
  );
}

/** A sticker from a photo and a sound recorded on the spot. */
export function CreateSonicStickerScreen() {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const creation = useCreateSonicSticker();
  // Known before the upload, they tell an older one of that name from the one that a lost answer was about.
  useMySonicStickers();
  const [step, setStep] = useState(1);
  const [photoUri, setPhotoUri] = useState<string | null>(null);
  const [take, setTake] = useState<Take | null>(null);
  const [isRecording, setRecording] = useState(false);
  const [name, setName] = useState('');
  const [tags, setTags] = useState('');
  const [refusal, setRefusal] = useState<string | null>(null);
  const [isMade, setMade] = useState(false);

  useEffect(() => (take ? () => recorder.deleteFile(take.uri) : undefined), [take]);

  const previous = () => {
    setRefusal(null);
    setStep(step - 1);
  };
  const exits = useStepBack({
    onPrevious: step > 1 ? previous : undefined,
    loss: take ? t('sonic.create.loss') : undefined,
    locked: creation.isPending,
  });

  const create = () => {
    if (!photoUri || !take) return;
    Keyboard.dismiss();
    setRefusal(null);
    const onSuccess = () => {
      setMade(true);
      toast.success(t('sonic.video.doneTitle'));
      exits.finish();
    };
    const onError = (failure: Error) => setRefusal(retryText(failure, t(raisonDuRefus(failure))));
    creation.mutate(
      {
        name: name.trim(),
        tags: normaliserTags(tags).tags,
        audioDuration: take.durationSeconds,
        visualUri: photoUri,
        audioUri: take.uri,
      },
      { onSuccess, onError },
    );
  };

  const missing = cleDuManque(step, { visuel: photoUri, son: take, duree: take?.durationSeconds ?? 0, nom: name });
  const isLast = step === LAST_STEP;
  const footer = (
    <>
      {refusal ? (
        <TexteV2
          accessibilityLiveRegion="polite"
          align="center"
          couleur={p.erreur}
          style={styles.refusal}
          testID="creation-refus"
          typo="meta"
        >
          {refusal}
        </TexteV2>
      ) : null}
      <BoutonV2
        desactive={missing !== null || isRecording || creation.isPending || isMade}
        libelle={t(isLast ? 'sonic.video.create' : 'sonic.video.next')}
        onPress={isLast ? create : () => setStep(step + 1)}
        taille="feuille"
        testID="creation-suivant"
        variante="principal"
      />
      {missing ? (
        <TexteV2
          align="center"
          aria-hidden={isRecording}
          couleur={p.texteTertiaire}
          style={[styles.missing, isRecording && styles.unseen]}
          testID="creation-manque"
          typo="meta"
        >
          {t(missing)}
        </TexteV2>
      ) : null}
    </>
  );
  return (
    <View style={styles.screen}>
      <CreationPage
        footer={footer}
        header={
          <EnteteCreation
            onAnnuler={step > 1 ? exits.cancel : undefined}
            onRetour={exits.back}
            retourDesactive={creation.isPending}
            titre={t('sonic.video.screenTitle')}
          />
        }
        labels={STEP_LABELS.map((key) => t(key))}
        step={step}
        testID="creation-sticker-photo"
      >
        {step === 1 ? <PhotoStep onPick={setPhotoUri} uri={photoUri} /> : null}
        {step === 2 ? <SoundStep onRecording={setRecording} onTake={setTake} take={take} /> : null}
        {isLast ? (
          <NamingStep
            name={name}
            onNameChange={setName}
            onTagsChange={setTags}
            photoUri={photoUri}
            tags={tags}
            take={take}
          />
        ) : null}
      </CreationPage>
      {creation.isPending ? <BusyVeil /> : null}
    </View>
  );
}

const { s, m, lx, xxl } = ESPACES_V2;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  refusal: { marginBottom: m },
  missing: { marginTop: s },
  // The sound is under way: only the place of the text stays.
  unseen: { opacity: 0 },
  veil: { ...StyleSheet.absoluteFill, zIndex: 10, alignItems: 'center', justifyContent: 'center' },
  veilCard: {
    alignItems: 'center',
    gap: lx,
    paddingVertical: xxl,
    paddingHorizontal: xxl + s,
    borderRadius: RAYONS_V2.feuille,
    borderCurve: 'continuous',
  },
});
