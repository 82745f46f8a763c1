import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useAppNavigation } from '#/core/navigation/navigationRef';
import { GroupeRangees } from '#/ui/controls/GroupeRangees';
import { Rangee } from '#/ui/controls/Rangee';
import { TitreDeBloc } from './TitreDeBloc';

/** The member's bets, and what becomes of a stake that nobody takes. */
export function Paris() {
  const { t } = useTranslation();
  const navigation = useAppNavigation();
  return (
    <View>
      <TitreDeBloc titre={t('profile.bets')} />
      <GroupeRangees>
        <Rangee
          icone="receipt-outline"
          libelle={t('profile.myBets')}
          onPress={() => navigation.navigate('MyBets')}
          testID="profile-mes-paris"
        />
        <Rangee
          icone="people-outline"
          libelle={t('cascade.poolAuto')}
          onPress={() => navigation.navigate('PreferencesPool')}
          testID="profile-pot-commun"
        />
      </GroupeRangees>
    </View>
  );
}
