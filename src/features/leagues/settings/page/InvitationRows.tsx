import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDoor } from '#/core/navigation/doors';
import { ESPACES_V2 } from '#/design/tokens/layout';
import type { Group } from '#/features/leagues/group';
import { usePartagerLienLigue } from '#/features/leagues/invitations/usePartagerLienLigue';
import { RangeeRegle, RowSection } from '#/features/leagues/settings/RangeeRegle';

export function InvitationRows({ group: { id, name } }: { group: Group }) {
  const { t } = useTranslation();
  const invite = useDoor('InviteToGroupScreen');
  const shareLink = usePartagerLienLigue(id, name);
  return (
    <View style={styles.rows}>
      <RowSection>
        <RangeeRegle
          icone="person-add-outline"
          onPress={() => invite({ groupId: id })}
          testID="reglages-inviter"
          titre={t('groupSettings.inviteFriends')}
        />
        <RangeeRegle
          icone="link"
          onPress={() => void shareLink()}
          sansChevron
          testID="reglages-lien"
          titre={t('groupSettings.shareLink')}
        />
      </RowSection>
    </View>
  );
}

const styles = StyleSheet.create({ rows: { marginTop: ESPACES_V2.m } });
