import { useTranslation } from 'react-i18next';
import { useDoor } from '#/core/navigation/doors';
import { toast } from '#/core/toast';
import { useSingleFlight } from '#/core/useSingleFlight';
import { pronosticDuRefus } from '#/features/feed/queries/publicationRefusals';
import { useQuotePost } from '#/features/feed/queries/publications';
import { type Draft, isUuid } from './draft';
import { proposerPronosticExistant } from './proposerPronosticExistant';
import { useUploadDraft } from './useUploadDraft';

/** Publishes a pick that quotes a post. */
export function useRepost(eventId: string, originalPostId: string, onClose: () => void) {
  const { t } = useTranslation();
  const openPost = useDoor('PostDetail', 'push');
  const { mutateAsync: upload } = useUploadDraft('feed.repostError');
  const { mutateAsync: quote } = useQuotePost();
  const { isRunning, run } = useSingleFlight();

  const refused = (failure: unknown) => {
    const existing = pronosticDuRefus(failure);
    if (!existing) return;
    proposerPronosticExistant(existing, t, (postId) => {
      onClose();
      openPost({ postId });
    });
  };
  const send = async (draft: Draft, predictedIssue: string) => {
    const content = await upload(draft).catch(() => null);
    if (!content) return;
    const quoted = isUuid(originalPostId) && { originalPostId };
    await quote({ eventId, predictedIssue, ...content, ...quoted }).then(onClose, refused);
  };
  const repost = (draft: Draft) => {
    const { issue } = draft;
    if (issue) run(() => send(draft, issue));
    else toast.info(t('feed.selectIssueHint'));
  };
  return { repost, isSending: isRunning };
}
