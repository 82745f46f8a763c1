import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { MESURES_V2 } from '#/design/tokens/layout';
import { type Group, memberCountOf } from '#/features/leagues/group';
import { useGroupMembers } from '#/features/leagues/leagueQueries';
import { RangeeRegle, RowSection } from '#/features/leagues/settings/RangeeRegle';
import { useApresFermeture } from '#/ui/sheets/useApresFermeture';
import { SuccessorSheet } from './SuccessorSheet';
import { type Confirmation, useLeagueExits } from './useLeagueExits';

interface ExitRowsProps {
  group: Group;
  myId: string | undefined;
  ask: (confirmation: Confirmation) => void;
}

/** The owner may delete the league, and leaves it by handing it over. Everybody else may leave and report it. */
export function ExitRows({ group, myId, ask }: ExitRowsProps) {
  const { t } = useTranslation();
  const { texteSecondaire } = useRefonteV2();
  const { data: members, isError, isPaused, refetch } = useGroupMembers(group.id);
  const { leaving, handingOverTo, deleting, reporting, isLeaving, isDeleting } = useLeagueExits(group);
  const [isChoosing, setChoosing] = useState(false);
  const afterwards = useApresFermeture();
  const isOwner = group.myRole === 'OWNER';

  const chooseSuccessor = () => {
    afterwards.prevoir(() => {});
    setChoosing(true);
  };
  const exit = (onPress: () => void, isRunning = false) => ({
    onPress: isLeaving || isDeleting ? undefined : onPress,
    droite: isRunning ? (
      <ActivityIndicator accessibilityLabel={t('common.loading')} color={texteSecondaire} />
    ) : undefined,
    sansChevron: true,
  });

  return (
    <View style={styles.rows}>
      <RowSection>
        <RangeeRegle
          {...exit(isOwner ? chooseSuccessor : () => ask(leaving), isLeaving)}
          icone="log-out-outline"
          testID="reglages-quitter"
          titre={t('groupSettings.leave')}
        />
        {isOwner ? (
          <RangeeRegle
            {...exit(() => ask(deleting), isDeleting)}
            icone="trash-outline"
            testID="reglages-supprimer"
            titre={t('groupSettings.deleteGroup')}
          />
        ) : (
          <RangeeRegle
            {...exit(() => ask(reporting))}
            icone="flag-outline"
            testID="reglages-signaler"
            titre={t('groupSettings.report')}
          />
        )}
      </RowSection>
      <SuccessorSheet
        apresDescente={afterwards.faire}
        isAlone={(memberCountOf(group) ?? 0) <= 1}
        onChoose={(member) => {
          afterwards.prevoir(() => ask(handingOverTo(member)));
          setChoosing(false);
        }}
        onClose={() => setChoosing(false)}
        onRetry={isError || isPaused ? () => refetch() : undefined}
        others={members?.filter(({ userId }) => userId !== myId)}
        visible={isChoosing}
      />
    </View>
  );
}

const styles = StyleSheet.create({ rows: { marginTop: MESURES_V2.sectionsDenses } });
