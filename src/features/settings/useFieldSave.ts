import { type QueryKey, useMutation } from '@tanstack/react-query';
import { invalidate } from '#/core/cache/invalidate';
import { patchQuery } from '#/core/cache/patchQuery';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { toast } from '#/core/toast';
import { i18n } from '#/i18n/i18n';

/** Saves some fields of a cached record and shows them at once. A failure takes back those fields and no other. */
export const useFieldSave = <Saved extends object>(
  queryKey: QueryKey,
  send: (patch: Partial<Saved>) => Promise<unknown>,
) =>
  useMutation({
    mutationKey: queryKey,
    mutationFn: (patch: Partial<Saved>) => send(patch),
    onMutate: async (patch, { client }) => {
      const session = generationDeSession();
      await client.cancelQueries({ queryKey });
      const avant = client.getQueryData<Saved>(queryKey);
      if (avant) patchQuery<Saved>(client, queryKey, () => ({ ...avant, ...patch }));
      return { avant, session };
    },
    onError: (_failure, patch, before, { client }) => {
      if (!before || !sessionToujours(before.session)) return;
      const { avant } = before;
      if (avant) {
        const restored = Object.fromEntries(Object.keys(patch).map((field) => [field, avant[field as keyof Saved]]));
        patchQuery<Saved>(client, queryKey, (shown) => ({ ...shown, ...restored }));
      }
      toast.error(i18n.t('settings.privacyScreen.saveError'));
    },
    onSettled: (_answer, failure, _patch, before, { client }) => {
      if (!before || !sessionToujours(before.session) || client.isMutating({ mutationKey: queryKey }) > 1) return;
      // A first load was cancelled above; and a save whose answer got lost may have been taken.
      if (failure || !before.avant) invalidate(client, queryKey);
    },
  });
