import { useRef } from 'react';
import { useCreateGroup, useFinishLeague } from '#/features/leagues/leagueMutations';
import { isValidName } from '#/features/leagues/settings/identity/identityRules';
import type { ChosenPrivacy } from './ChoixConfidentialite';

interface NewLeague {
  name: string;
  description: string;
  privacy: ChosenPrivacy;
  maxMembers: number;
  emoji: string;
  cover: string | undefined;
}

/** Founds the league. Its cover and its emoji follow on their own, also once the form has closed. */
export function useLeagueCreation(onCreated: (groupId: string) => void) {
  const { mutateAsync: createGroup, isPending } = useCreateGroup();
  const { mutate: finish } = useFinishLeague();
  // A tap may still come between the league and its page.
  const isSent = useRef(false);

  const create = ({ name, description, privacy, maxMembers, emoji, cover }: NewLeague) => {
    if (!isValidName(name) || isSent.current) return;
    isSent.current = true;
    const about = description.trim();
    createGroup({ name: name.trim(), ...(about && { description: about }), privacy, maxMembers }).then(
      ({ id }) => {
        if (cover) finish({ id, cover });
        if (emoji) finish({ id, emoji });
        onCreated(id);
      },
      () => {
        isSent.current = false;
      },
    );
  };

  return { create, isCreating: isPending };
}
