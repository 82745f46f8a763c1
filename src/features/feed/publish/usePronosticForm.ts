import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { modaleOuverte } from '#/core/bannerBus';
import { useFeatureFlag } from '#/core/featureFlags';
import { useDoor } from '#/core/navigation/doors';
import { toast } from '#/core/toast';
import { useSingleFlight } from '#/core/useSingleFlight';
import type { FeedEvent } from '#/features/feed/post';
import {
  type PronosticExistant,
  pronosticDeLEvenement,
  pronosticDuRefus,
} from '#/features/feed/queries/publicationRefusals';
import { useCreatePronostic } from '#/features/feed/queries/publications';
import { imagePicker } from '#/platform/imagePicker';
import { BLANK_DRAFT, type Draft, LARGEST_PHOTO, missingFromDraft } from './draft';
import { proposerPronosticExistant } from './proposerPronosticExistant';
import { useUploadDraft } from './useUploadDraft';

/** What the member writes is kept until the server has taken it, also while the page is closed. */
export function usePronosticForm(onClose: () => void) {
  const { t } = useTranslation();
  const hasPhotos = useFeatureFlag('post_image') && imagePicker.isAvailable;
  const openPost = useDoor('PostDetail');
  const { mutateAsync: upload } = useUploadDraft('feed.cannotPublish');
  const { mutateAsync: create } = useCreatePronostic();
  const { isRunning, run } = useSingleFlight();
  const [event, setEvent] = useState<FeedEvent | null>(null);
  const [written, setWritten] = useState(BLANK_DRAFT);
  const [isCreating, setCreating] = useState(false);
  /** Until then the open window is this page itself, on its way down. */
  const hasSlidOut = useRef(false);
  const draft = hasPhotos ? written : { ...written, photo: null };
  const change = (changes: Partial<Draft>) => setWritten((before) => ({ ...before, ...changes }));

  const offer = (existing: PronosticExistant) =>
    proposerPronosticExistant(existing, t, (postId) => {
      onClose();
      openPost({ postId });
    });

  /** Answers whether the member may still publish on it. */
  const chooseEvent = (chosen: FeedEvent) => {
    const existing = pronosticDeLEvenement(chosen);
    if (existing) {
      offer(existing);
      return false;
    }
    if (chosen.id !== event?.id) change({ issue: null });
    setEvent(chosen);
    return true;
  };

  const pickPhoto = () =>
    void imagePicker.pick().then(
      (photo) => {
        if (photo && (photo.bytes ?? 0) > LARGEST_PHOTO)
          toast.outcome({ type: 'error', message: t('feed.composeur.photoTropLourde') });
        else if (photo) change({ photo });
      },
      () => toast.outcome({ type: 'error', message: t('feed.composeur.photoIllisible') }),
    );

  const published = () => {
    setWritten(BLANK_DRAFT);
    setEvent(null);
    onClose();
  };
  const refused = (failure: unknown) => {
    const existing = pronosticDuRefus(failure);
    const hasOpenedAnother = modaleOuverte.read() && hasSlidOut.current;
    // The page would come back up over the dialog, or over what the member has opened meanwhile.
    if (existing?.postId || hasOpenedAnother) onClose();
    if (existing) offer(existing);
  };
  const send = async (eventId: string, predictedIssue: string) => {
    const content = await upload(draft).catch(() => null);
    if (!content) return;
    hasSlidOut.current = false;
    setCreating(true);
    await create({ eventId, predictedIssue, ...content }).then(published, refused);
    setCreating(false);
  };
  const publish = () => {
    const { issue } = draft;
    const missing = missingFromDraft(draft);
    if (event && missing) toast.info(t(missing));
    else if (event && issue) run(() => send(event.id, issue));
  };

  return {
    event,
    chooseEvent,
    draft,
    change,
    pickPhoto: hasPhotos ? pickPhoto : undefined,
    publish,
    isSending: isRunning,
    isCreating,
    apresDescente: () => {
      hasSlidOut.current = true;
    },
  };
}

export type PronosticForm = ReturnType<typeof usePronosticForm>;
