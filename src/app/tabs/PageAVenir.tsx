import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { tabBarClearance } from '#/design/tokens/spacing';
import { ObjetIllustre } from '#/features/shop/art/ObjetIllustre';
import type { ObjetArt } from '#/features/shop/art/objetsArt';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { EchelleEtendue } from '#/ui/text/textScale';

interface Props {
  onglet: 'classement';
  objet: ObjetArt;
}

/** A tab whose feature is on its way: it says what comes, and leads to what there is. */
export function PageAVenir({ onglet, objet }: Props) {
  const { t } = useTranslation();
  const { page } = useRefonteV2();
  const { top, bottom } = useSafeAreaInsets();
  const navigation = useNavigation<{ navigate: (tab: 'Home') => void }>();
  return (
    <EchelleEtendue>
      <ScrollView
        contentContainerStyle={{
          flexGrow: 1,
          paddingTop: top + ESPACES_V2.xl,
          paddingBottom: bottom + tabBarClearance.standard,
          paddingHorizontal: MESURES_V2.marge,
        }}
        style={{ backgroundColor: page }}
        testID={`${onglet}-a-venir`}
      >
        <View style={{ flex: 1, justifyContent: 'center' }}>
          <EtatV2
            type="vide"
            objet={<ObjetIllustre objet={objet} taille={96} />}
            titre={t(`aVenir.${onglet}.titre`)}
            phrase={t(`aVenir.${onglet}.phrase`)}
            action={{ libelle: t('aVenir.evenements'), onPress: () => navigation.navigate('Home') }}
          />
        </View>
      </ScrollView>
    </EchelleEtendue>
  );
}
