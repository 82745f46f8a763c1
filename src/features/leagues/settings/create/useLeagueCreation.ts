import { useState } from 'react';
import { useCreateGroup, useFinishLeague } from '#/features/leagues/leagueMutations';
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
export function useLeagueCreation() {
  const { mutateAsync: createGroup, isPending } = useCreateGroup();
  const { mutate: finish } = useFinishLeague();
  const [foundedId, setFoundedId] = useState<string>();

  const create = ({ name, description, privacy, maxMembers, emoji, cover }: NewLeague) => {
    const about = description.trim();
    createGroup({ name: name.trim(), ...(about && { description: about }), privacy, maxMembers }).then(
      ({ id }) => {
        if (cover) finish({ id, cover });
        if (emoji) finish({ id, emoji });
        setFoundedId(id);
      },
      // It has been told, and the form stays.
      () => {},
    );
  };

  return { create, isCreating: isPending, foundedId };
}
