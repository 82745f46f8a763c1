import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useTranslation } from 'react-i18next';
import type { Routes } from '#/core/navigation/navigationRef';
import { useSession } from '#/core/session/SessionContext';
import { RechercheDansLeFil } from '#/features/chat/search/RechercheDansLeFil';
import { allerAuMessageDeLigue } from '#/features/leagues/chat/leagueChatRoute';
import { versResultatsDeLigue } from './searchable';
import { ToolPage } from './ToolPage';
import { useLoadedMessages } from './useLoadedMessages';

export function GroupChatSearchScreen({ navigation, route }: NativeStackScreenProps<Routes, 'GroupChatSearch'>) {
  const { groupId, groupName } = route.params;
  const { t } = useTranslation();
  const memberId = useSession().user?.id;
  const { messages = [], isLoading, hasFailed, retry, hasOlder, older } = useLoadedMessages(groupId);

  return (
    <ToolPage
      onRetour={navigation.goBack}
      sousTitre={groupName}
      testID="ligue-recherche"
      titre={t('groupChatSearch.title')}
    >
      <RechercheDansLeFil
        auteurVisible
        elements={versResultatsDeLigue(messages, memberId, t)}
        enChargement={isLoading}
        enPanne={hasFailed}
        erreur={{ titre: t('groupChatSearch.errorTitle'), phrase: t('groupChatSearch.errorHint') }}
        lus={messages.length}
        onReessayer={retry}
        onResultat={(messageId) => allerAuMessageDeLigue(navigation, groupId, groupName, messageId)}
        placeholder={t('groupChatSearch.placeholder')}
        plusAnciens={{ ...older, reste: hasOlder }}
        testIDChamp="ligue-recherche-champ"
      />
    </ToolPage>
  );
}
