import type { TFunction } from 'i18next';
import type { GroupMember, GroupRole } from '#/features/leagues/group';
import { isManager } from '#/features/leagues/rights';

export type MemberAction =
  'onVoirProfil' | 'onDefier' | 'onPromouvoir' | 'onRetrograder' | 'onTransferer' | 'onExclure';

/** What a role may do to a member, in the order of the sheet. */
export function actionsOffertes(
  monRole: GroupRole | null | undefined,
  moi: string | undefined,
  { userId, role }: Pick<GroupMember, 'userId' | 'role'>,
): MemberAction[] {
  const manages = isManager(monRole) && role !== 'OWNER';
  const owns = manages && monRole === 'OWNER';
  const offered: Record<MemberAction, boolean> = {
    onVoirProfil: true,
    onDefier: userId !== moi,
    onPromouvoir: owns && role !== 'ADMIN',
    onRetrograder: owns && role === 'ADMIN',
    onTransferer: owns,
    onExclure: manages,
  };
  return (Object.keys(offered) as MemberAction[]).filter((action) => offered[action]);
}

export function roleLabel(role: GroupRole, t: TFunction) {
  if (role === 'OWNER') return t('refonte.ligue.proprietaire');
  return role === 'ADMIN' ? t('refonte.ligue.admin') : null;
}
