import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useDoor } from '#/core/navigation/doors';
import { GroupeRangees } from '#/ui/controls/GroupeRangees';
import { Rangee } from '#/ui/controls/Rangee';
import { TitreDeBloc } from './TitreDeBloc';

/** The member's bets, and what becomes of a stake that nobody takes. */
export function Paris() {
  const { t } = useTranslation();
  const ouvrirMesParis = useDoor('MyBets');
  const ouvrirLesPreferences = useDoor('PreferencesPool');
  return (
    <View>
      <TitreDeBloc titre={t('profile.bets')} />
      <GroupeRangees>
        <Rangee
          icone="receipt-outline"
          libelle={t('profile.myBets')}
          onPress={() => ouvrirMesParis?.()}
          testID="profile-mes-paris"
        />
        <Rangee
          icone="people-outline"
          libelle={t('cascade.poolAuto')}
          onPress={() => ouvrirLesPreferences?.()}
          testID="profile-pot-commun"
        />
      </GroupeRangees>
    </View>
  );
}
