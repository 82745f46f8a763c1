import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { formatZuv } from '#/core/format/amounts';
import { useDoor } from '#/core/navigation/doors';
import { MESURES_V2 } from '#/design/tokens/layout';
import type { Bet } from '#/features/betting/rules/bet';
import { GroupeRangees } from '#/ui/controls/GroupeRangees';
import { Rangee } from '#/ui/controls/Rangee';

/** A row for each match of a bet, which leads to the chat with that opponent. */
export function MatchChatDoors({ matches = [] }: Pick<Bet, 'matches'>) {
  const { t } = useTranslation();
  const open = useDoor('MatchChatScreen');
  const chats = matches.flatMap(({ id, amount, opponent }) => (id ? { id, amount, pseudo: opponent?.username } : []));
  if (chats.length === 0) return null;
  return (
    <GroupeRangees style={styles.rows}>
      {chats.map(({ id, amount, pseudo }) => (
        <Rangee
          icone="chatbubble-outline"
          key={id}
          libelle={pseudo ? t('matchChat.open', { pseudo }) : t('matchChat.openAnonymous')}
          onPress={() => open({ matchId: id, opponentUsername: pseudo })}
          sousTexte={chats.length > 1 && amount !== undefined ? formatZuv(amount) : undefined}
          testID="detail-pari-discussion"
        />
      ))}
    </GroupeRangees>
  );
}

const styles = StyleSheet.create({ rows: { marginTop: MESURES_V2.marge, marginHorizontal: MESURES_V2.marge } });
