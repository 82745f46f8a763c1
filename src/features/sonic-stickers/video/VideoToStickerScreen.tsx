import type { TFunction } from 'i18next';
import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { poidsLisible } from '#/features/sonic-stickers/creation/creationRules';
import { CreationPage } from '#/features/sonic-stickers/creation/kit/CreationPage';
import { EnteteCreation } from '#/features/sonic-stickers/creation/kit/EnteteCreation';
import { useStepBack } from '#/features/sonic-stickers/creation/kit/useStepBack';
import { videoPicker } from '#/platform/videoPicker';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { heaviestVideo } from './chosenVideo';
import type { ConversionState } from './conversion/createConversion';
import { CONVERSION_SUR_TELEPHONE } from './conversion/useVideoToSticker';
import { etatDeLExtrait } from './extrait';
import { STEP_KEYS, STEPS, type Step } from './limits';
import { Step1SelectVideo } from './steps/Step1SelectVideo';
import { Step3Name } from './steps/Step3Name';
import { Step4Conversion } from './steps/Step4Conversion';
import { Step2Trim } from './trim/Step2Trim';
import { useVideoWizard, type VideoWizard } from './useVideoWizard';
import type { VideoDraft } from './videoDraft';

interface StepHeaderProps {
  step: Step;
  statut: ConversionState['status'];
  onBack: () => void;
  onCancel: () => void;
}

const StepHeader = memo(function StepHeader({ step, statut, onBack, onCancel }: StepHeaderProps) {
  const { t } = useTranslation();
  const noWayBack = step === 4 && statut !== 'failed';
  return (
    <EnteteCreation
      onAnnuler={noWayBack ? undefined : onCancel}
      onRetour={onBack}
      retourDesactive={noWayBack}
      titre={t('sonic.video.screenTitle')}
    />
  );
});

function heaviestText(t: TFunction) {
  const { cle, n } = poidsLisible(heaviestVideo(CONVERSION_SUR_TELEPHONE));
  return t(cle, { n: n.replace(/\D0$/, '') }).replace(' ', '\u00A0');
}

function refusalText(refusal: NonNullable<VideoDraft['refusal']>, t: TFunction) {
  return {
    format: t('sonic.video.refusedFormat'),
    trop_lourde: t('sonic.video.refusedTooLarge', { max: heaviestText(t) }),
    trop_courte: t('sonic.video.refusedTooShort'),
  }[refusal];
}

function CurrentStep({ wizard, onDone }: { wizard: VideoWizard; onDone: () => void }) {
  const { t } = useTranslation();
  const { step, draft, name, tags, conversion, edit, goTo, forgetVideo } = wizard;
  if (step === 1 || !draft) {
    return (
      <Step1SelectVideo
        heaviest={heaviestText(t)}
        isPickerAvailable={videoPicker.isAvailable}
        onClear={forgetVideo}
        onPick={wizard.choisirVideo}
        refus={draft?.refusal ? refusalText(draft.refusal, t) : null}
        videoDuration={(draft?.video.dureeMs ?? 0) / 1000}
        videoFileName={draft?.video.fileName ?? null}
        videoUri={draft?.video.uri ?? null}
      />
    );
  }
  const { video, extrait, cadre, son } = draft;
  if (step === 2) {
    return (
      <Step2Trim
        cadre={cadre}
        extrait={extrait}
        key={video.uri}
        onAutreVideo={forgetVideo}
        onCadre={(cadre) => edit({ cadre })}
        onExtrait={(extrait) => edit({ extrait })}
        onPret={wizard.prendreInfosDuLecteur}
        onSon={(son) => edit({ son })}
        son={conversion.surTelephone ? son : undefined}
        video={video}
      />
    );
  }
  if (step === 3) {
    return (
      <Step3Name
        name={name}
        onNameChange={wizard.setName}
        onTagsChange={wizard.setTags}
        parsedEnd={extrait.finMs / 1000}
        parsedStart={extrait.debutMs / 1000}
        segmentDuration={(extrait.finMs - extrait.debutMs) / 1000}
        tags={tags}
        videoUri={video.uri}
      />
    );
  }
  return (
    <Step4Conversion
      conversion={conversion}
      nom={name.trim()}
      onAutreVideo={forgetVideo}
      onModifierExtrait={() => goTo(2)}
      onRetry={wizard.retry}
      onViewSticker={onDone}
    />
  );
}

/** The conversion has buttons of its own. */
function mainActionOf({ step, draft, name, goTo, lancerConversion }: VideoWizard) {
  if (!draft || step === 4) return null;
  if (step === 3) return { label: 'sonic.video.create', allowed: name.trim() !== '', run: lancerConversion } as const;
  const allowed = step === 1 ? !draft.refusal : etatDeLExtrait(draft.extrait, draft.video.dureeMs) === 'ok';
  return { label: 'sonic.video.next', allowed, run: () => goTo(step === 1 ? 2 : 3) } as const;
}

export function VideoToStickerScreen() {
  const { t } = useTranslation();
  const wizard = useVideoWizard();
  const { step, draft, goTo } = wizard;
  const { status } = wizard.conversion;
  const isDone = status === 'completed';
  const previous = STEPS[STEPS.indexOf(step) - 1];
  const { back, cancel, finish } = useStepBack({
    onPrevious: previous && !isDone ? () => goTo(previous) : undefined,
    loss: draft && !draft.refusal && !isDone ? t('sonic.video.leaveMessage') : undefined,
    locked: status === 'uploading' || status === 'processing',
  });
  const action = mainActionOf(wizard);

  return (
    <CreationPage
      footer={
        action && (
          <BoutonV2
            desactive={!action.allowed}
            libelle={t(action.label)}
            onPress={action.run}
            taille="grand"
            testID="video-continuer"
            variante="principal"
          />
        )
      }
      header={<StepHeader onBack={back} onCancel={cancel} statut={status} step={step} />}
      labels={STEP_KEYS.map((key) => t(key))}
      step={step}
      testID="video-sticker-screen"
    >
      <CurrentStep onDone={finish} wizard={wizard} />
    </CreationPage>
  );
}
