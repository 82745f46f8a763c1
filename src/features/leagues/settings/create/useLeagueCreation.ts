import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { invalidate } from '#/core/cache/invalidate';
import { queryKeys } from '#/core/cache/queryKeys';
import { devLog } from '#/core/devLog';
import { toast } from '#/core/toast';
import { useCreateGroup } from '#/features/leagues/leagueMutations';
import { updateGroup, uploadGroupCover } from '#/features/leagues/leaguesApi';
import { messageDeCreation } from '#/features/leagues/refusalTexts';
import { isValidName } from '#/features/leagues/settings/identity/identityRules';
import { showAlert } from '#/ui/dialogs/showAlert';
import type { ChosenPrivacy } from './ChoixConfidentialite';

interface NewLeague {
  name: string;
  description: string;
  privacy: ChosenPrivacy;
  maxMembers: number;
  emoji: string;
  cover: string | undefined;
}

/** A first load that is still under way would be joined, not repeated, and answer the league as it was. */
async function readAgain(client: QueryClient, id: string) {
  const { detail, myGroups } = queryKeys.groups;
  await client.cancelQueries({ queryKey: detail(id), exact: true });
  invalidate(client, detail(id), myGroups);
}

/** Founds the league. Its cover and its emoji follow on their own, also once the form has closed. */
export function useLeagueCreation(onCreated: (groupId: string) => void) {
  const { t } = useTranslation();
  const client = useQueryClient();
  const { mutateAsync: createGroup, isPending } = useCreateGroup();
  // Two presses may come before the button has been drawn again.
  const isSent = useRef(false);

  const follow = (id: string, request: Promise<unknown>, failure: string) =>
    void request.then(
      () => readAgain(client, id),
      () => toast.error(failure),
    );

  const create = ({ name, description, privacy, maxMembers, emoji, cover }: NewLeague) => {
    if (!isValidName(name) || isSent.current) return;
    isSent.current = true;
    const about = description.trim();
    createGroup({ name: name.trim(), ...(about && { description: about }), privacy, maxMembers }).then(
      ({ id }) => {
        if (cover) follow(id, uploadGroupCover(id, cover), t('groups.bannerUploadFailed'));
        if (emoji) follow(id, updateGroup(id, { emoji }), t('refonteV2.gestionLigue.emojiNonEnvoye'));
        onCreated(id);
      },
      (failure) => {
        isSent.current = false;
        devLog('[createGroup] error:', failure);
        showAlert(t('groups.errorCreate'), messageDeCreation(failure, t));
      },
    );
  };

  return { create, isCreating: isPending };
}
