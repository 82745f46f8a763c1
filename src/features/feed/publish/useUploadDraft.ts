import { useTranslation } from 'react-i18next';
import { useWrite } from '#/core/write/useWrite';
import type { FailureText } from '#/features/feed/queries/publicationRefusals';
import { type Draft, uploadDraft } from './draft';

/** Sends the voice note and the photo ahead. `failed` says that nothing was published. */
export function useUploadDraft(failed: FailureText) {
  const { t } = useTranslation();
  return useWrite({
    mutationFn: (draft: Draft) => uploadDraft(draft),
    // Whatever became of the files, there is no post yet.
    lookUp: async () => null,
    refusal: () => t(failed),
  });
}
