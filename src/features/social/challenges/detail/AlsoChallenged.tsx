import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import type { Challenge } from '#/features/social/challenges/challenge';
import { adversaire } from '#/features/social/challenges/challengeSides';
import { estEchu } from '#/features/social/challenges/challengeStatus';
import { PlayerAvatar } from '#/features/social/challenges/rows/PlayerAvatar';
import { ProfileLink } from '#/ui/links/ProfileLink';
import { TexteV2 } from '#/ui/text/TexteV2';

const CLES_STATUT_GROUPE = {
  PENDING: 'challenge.groupPending',
  ACCEPTED: 'challenge.groupAccepted',
  DECLINED: 'challenge.groupDeclined',
  EXPIRED: 'challenge.statusExpired',
  CANCELLED: 'challenge.statusCancelled',
} as const;

const SAME_SENDING_MS = 2000;

/** No record names its group: challenges that left together have the same terms and the same moment. */
const leftTogether = (one: Challenge, other: Challenge) =>
  one.id !== other.id &&
  (['fromUserId', 'eventId', 'issue', 'amount'] as const).every((field) => one[field] === other[field]) &&
  Math.abs(Date.parse(one.createdAt) - Date.parse(other.createdAt)) < SAME_SENDING_MS;

interface Props {
  challenge: Challenge;
  others: readonly Challenge[];
  maintenant: number;
}

/** The other friends who got the same challenge, and what each made of it. */
export function AlsoChallenged({ challenge, others, maintenant }: Props) {
  const { t } = useTranslation();
  const { texteSecondaire } = useRefonteV2();
  const group = others.filter((other) => leftTogether(challenge, other));
  if (group.length === 0) return null;
  return (
    <View style={styles.block} testID="defi-detail-groupe">
      <TexteV2 accessibilityRole="header" typo="titreSection">
        {t('challenge.groupTitle')}
      </TexteV2>
      {group.map((defi) => {
        const friend = adversaire(defi, false);
        const status = estEchu(defi, maintenant) ? 'EXPIRED' : defi.status;
        const answer = t(CLES_STATUT_GROUPE[status] ?? 'challenge.statusProcessed');
        return (
          <ProfileLink
            accessibilityLabel={`${friend.pseudo}, ${answer}`}
            key={defi.id}
            memberId={friend.id}
            style={styles.row}
          >
            <PlayerAvatar joueur={friend} taille={32} />
            <TexteV2 numberOfLines={1} style={styles.name} typo="titreCarte">
              {friend.pseudo}
            </TexteV2>
            <TexteV2 couleur={texteSecondaire} typo="corpsSerre">
              {answer}
            </TexteV2>
          </ProfileLink>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: ESPACES_V2.xs, marginTop: ESPACES_V2.ml, paddingHorizontal: ESPACES_V2.xs },
  row: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.ml, minHeight: MESURES_V2.cible },
  name: { flex: 1 },
});
