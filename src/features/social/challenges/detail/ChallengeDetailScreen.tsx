import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { queryKeys } from '#/core/cache/queryKeys';
import { useCachedQuery } from '#/core/cache/useCachedQuery';
import type { Routes } from '#/core/navigation/navigationRef';
import { useSocketEvent } from '#/core/socket/useSocketEvent';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import type { Challenge } from '#/features/social/challenges/challenge';
import { useChallenge } from '#/features/social/challenges/challengeQueries';
import { EnteteV2 } from '#/ui/pages/EnteteV2';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { EchelleEtendue } from '#/ui/text/textScale';
import { ContenuDuDefi } from './ContenuDuDefi';

type Props = NativeStackScreenProps<Routes, 'ChallengeDetailScreen'>;

export function ChallengeDetailScreen({ navigation, route: { params } }: Props) {
  const { t } = useTranslation();
  const { page } = useRefonteV2();
  const { top } = useSafeAreaInsets();
  const given = params?.challenge;
  const askedId = given ? '' : (params?.challengeId ?? '');
  const { data, isError, isPaused, refetch } = useChallenge(askedId);
  const all = useCachedQuery<Challenge[]>(queryKeys.social.challenges) ?? [];
  // A record that was handed over never changes; the list that it came from follows every answer.
  const challenge = given ? (all.find(({ id }) => id === given.id) ?? given) : data;

  const reload = () => {
    if (askedId) void refetch();
  };
  useSocketEvent('notification:new', reload, { debounce: 300 });

  const content = () => {
    if (challenge) return <ContenuDuDefi challenge={challenge} key={challenge.id} others={all} />;
    if (askedId && !isError && !isPaused) return <EtatV2 type="chargement" />;
    const action = { libelle: t('common.retry'), onPress: reload };
    return <EtatV2 action={action} phrase={t('states.errorMessage')} titre={t('states.errorTitle')} type="erreur" />;
  };
  return (
    <View style={[styles.page, { backgroundColor: page, paddingTop: top }]} testID="defi-detail">
      <EchelleEtendue>
        <EnteteV2 onRetour={navigation.goBack} titre={t('challenge.detailTitle')} titreDetail />
        {content()}
      </EchelleEtendue>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
