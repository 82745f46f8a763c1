import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useDoor } from '#/core/navigation/doors';
import { auFinDeSession } from '#/core/session/purge';
import { toast } from '#/core/toast';
import { useSingleFlight } from '#/core/useSingleFlight';
import { pronosticDuRefus } from '#/features/feed/queries/publicationRefusals';
import { useQuotePost } from '#/features/feed/queries/publications';
import { BLANK_DRAFT, type Draft, isUuid } from './draft';
import { proposerPronosticExistant } from './proposerPronosticExistant';
import { useUploadDraft } from './useUploadDraft';

/** What isn't published yet, by event and post: a touch beside the sheet closes it. */
const drafts = new Map<string, Draft>();
auFinDeSession(() => drafts.clear());

/** Publishes a pick that quotes a post. */
export function useRepost(eventId: string, originalPostId: string, onClose: () => void) {
  const { t } = useTranslation();
  const openPost = useDoor('PostDetail', 'push');
  const { mutateAsync: upload } = useUploadDraft('feed.repostError');
  const { mutateAsync: quote } = useQuotePost();
  const { isRunning, run } = useSingleFlight();
  const subject = `${eventId}:${originalPostId}`;
  const [draft, setDraft] = useState(() => drafts.get(subject) ?? BLANK_DRAFT);
  /** Also for what comes once the sheet has gone, such as the end of a recording. */
  const change = (changes: Partial<Draft>) => {
    const changed = { ...(drafts.get(subject) ?? BLANK_DRAFT), ...changes };
    drafts.set(subject, changed);
    setDraft(changed);
  };

  const published = () => {
    drafts.delete(subject);
    onClose();
  };
  const refused = (failure: unknown) => {
    const existing = pronosticDuRefus(failure);
    if (!existing) return;
    proposerPronosticExistant(existing, t, (postId) => {
      onClose();
      openPost({ postId });
    });
  };
  const send = async (predictedIssue: string) => {
    const content = await upload(draft).catch(() => null);
    if (!content) return;
    const quoted = isUuid(originalPostId) && { originalPostId };
    await quote({ eventId, predictedIssue, ...content, ...quoted }).then(published, refused);
  };
  const repost = () => {
    const { issue } = draft;
    if (issue) run(() => send(issue));
    else toast.info(t('feed.selectIssueHint'));
  };
  return { draft, change, repost, isSending: isRunning };
}
