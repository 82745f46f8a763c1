import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import type { Friend } from '#/features/social/friends/friend';
import { DEFI_A_PLUSIEURS_AMIS, plafondAmis } from './reglesDuDefi';

/** The friends who are ticked, in the order of their ticking, and the line that counts them. */
export function useFriendChoice(friends: readonly Friend[]) {
  const { t } = useTranslation();
  const [{ chosen, isAtLimit }, setChoice] = useState({ chosen: [] as readonly Friend[], isAtLimit: false });
  const [count, max] = [chosen.length, plafondAmis()];

  const toggle = (id: string) => {
    const friend = friends.find((one) => one.id === id);
    if (!friend) return;
    setChoice(({ chosen: before }) => {
      const others = before.filter((one) => one.id !== id);
      if (others.length < before.length) return { chosen: others, isAtLimit: false };
      return before.length >= max
        ? { chosen: before, isAtLimit: true }
        : { chosen: [...before, friend], isAtLimit: false };
    });
  };
  const counter = () => {
    if (isAtLimit) return t('challenge.maxFriendsReached', { max });
    if (count === 0) return t('challenge.selectFriends');
    return DEFI_A_PLUSIEURS_AMIS
      ? t('refonteV2.defier.selectionnes', { count, max })
      : t('challenge.friendsSelected', { count });
  };
  return { chosen, toggle, counter: counter(), forgetLimit: () => setChoice({ chosen, isAtLimit: false }) };
}
