import { codeErreurApi, refusalBody } from '#/core/api/apiErrors';
import { fieldsOf } from '#/core/api/servedRows';
import { type GroupPolicy, normaliserPolitiqueDefi, normaliserPolitiqueInvitation } from './policies';

export const REFUS_INVITATION = 'group_invite_forbidden';
export const REFUS_DEFI = 'group_event_creation_forbidden';
export const REFUS_PROPRIETAIRE = 'group_settings_owner_only';

type PolicySetting = 'invitation' | 'defi';

type SettingRefusal =
  | { reglage: PolicySetting; politique: GroupPolicy; cle: `ligueReglages.refus.${PolicySetting}.${GroupPolicy}` }
  | { reglage: 'proprietaire'; cle: 'ligueReglages.refus.proprietaire' };

const byPolicy = (reglage: PolicySetting, politique: GroupPolicy): SettingRefusal => ({
  reglage,
  politique,
  cle: `ligueReglages.refus.${reglage}.${politique}`,
});

/** The setting of the league that stood in the way; null for any other failure. */
export function refusDeReglageLigue(failure: unknown): SettingRefusal | null {
  const { politique } = fieldsOf(failure);
  const body = refusalBody(failure);
  switch (codeErreurApi(failure)) {
    case REFUS_INVITATION:
      return byPolicy('invitation', normaliserPolitiqueInvitation(politique ?? body.invitePolicy));
    case REFUS_DEFI:
      return byPolicy('defi', normaliserPolitiqueDefi(politique ?? body.eventCreationPolicy));
    case REFUS_PROPRIETAIRE:
      return { reglage: 'proprietaire', cle: 'ligueReglages.refus.proprietaire' };
    default:
      return null;
  }
}
