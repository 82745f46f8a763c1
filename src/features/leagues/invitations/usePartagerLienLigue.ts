import { useQueryClient } from '@tanstack/react-query';
import { invalidate } from '#/core/cache/invalidate';
import { queryKeys } from '#/core/cache/queryKeys';
import { instantDe } from '#/core/format/dates';
import { formateurDate, localeIntl } from '#/core/format/localeFormatters';
import { shareText } from '#/core/links/shareText';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import type { GroupInviteLink } from '#/features/leagues/invitations';
import { generateGroupInviteLink } from '#/features/leagues/invitationsApi';
import { refusDeReglageLigue } from '#/features/leagues/refusDeReglageLigue';
import { i18n } from '#/i18n/i18n';
import { showAlert } from '#/ui/dialogs/showAlert';

const EXPIRY = { weekday: 'long', day: 'numeric', month: 'long', hour: '2-digit', minute: '2-digit' } as const;

export function echeanceDuLien(expiresAt: string | null | undefined, language: string) {
  const end = instantDe(expiresAt);
  return end === null ? null : formateurDate(localeIntl(language), EXPIRY).format(end);
}

const tellFailure = () => showAlert(i18n.t('groups.shareInviteErrorTitle'), i18n.t('groups.shareInviteError'));

async function shareLink({ inviteLink: link, inviteCode: code, expiresAt }: GroupInviteLink, name: string) {
  if (!link || !code) return tellFailure();
  const date = echeanceDuLien(expiresAt, i18n.language);
  const message = date
    ? i18n.t('groups.shareInviteMessageDate', { name, code, link, date })
    : i18n.t('groups.shareInviteMessage', { name, code, link });
  await shareText(i18n.t('groups.shareInviteTitle', { name }), message);
}

/** Asks for a fresh link and hands it to the system's share sheet. */
export function usePartagerLienLigue(groupId: string, name: string | undefined) {
  const client = useQueryClient();
  const refused = (failure: unknown) => {
    const refus = refusDeReglageLigue(failure);
    if (!refus) return tellFailure();
    invalidate(client, queryKeys.groups.detail(groupId));
    showAlert(i18n.t('ligueReglages.refus.titre'), i18n.t(refus.cle));
  };
  return async () => {
    const session = generationDeSession();
    await generateGroupInviteLink(groupId).then(
      (link) => (sessionToujours(session) ? shareLink(link, name ?? '') : undefined),
      (failure: unknown) => sessionToujours(session) && refused(failure),
    );
  };
}
