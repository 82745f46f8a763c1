import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Routes } from '#/core/navigation/navigationRef';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { CarteKlashDuMur } from '#/features/wall/cards/CarteKlashDuMur';
import { WallBetCard } from '#/features/wall/cards/glass/WallBetCard';
import { GroupeRangees } from '#/ui/controls/GroupeRangees';
import { Rangee } from '#/ui/controls/Rangee';
import { LongList, type RowProps } from '#/ui/lists/LongList';
import { EnteteV2 } from '#/ui/pages/EnteteV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { type CasDemo, construireCasDemo, INSTANT_GELE } from './demoCases';
import { DEMO_MUR_DISPONIBLE, useModeDemoMur } from './demoMode';
import { basculerMurDemo } from './demoWall';

const CAS = construireCasDemo(INSTANT_GELE);

function InterrupteurDuMurDemo() {
  const { t } = useTranslation();
  const actif = useModeDemoMur();
  return (
    <GroupeRangees>
      <Rangee
        interrupteur={{ actif, onChange: basculerMurDemo }}
        libelle={t('wall.demoSwitch')}
        sousTexte={t('wall.demoSwitchHint')}
        testID="mur-demo-interrupteur"
      />
    </GroupeRangees>
  );
}

const Row = memo(function Row({ item: { libelle, note, klash } }: RowProps<CasDemo>) {
  const { texteSecondaire } = useRefonteV2();
  return (
    <View style={styles.cas}>
      <View>
        <TexteV2 accessibilityRole="header" typo="titreCarte">
          {libelle}
        </TexteV2>
        <TexteV2 couleur={texteSecondaire} typo="meta">
          {note}
        </TexteV2>
      </View>
      <CarteKlashDuMur klash={klash} maintenant={INSTANT_GELE} />
      <WallBetCard bet={klash} readOnly />
    </View>
  );
});

const keyOf = ({ klash }: CasDemo) => klash.id;

/** For the people who build the app: every case of the demo wall, on both cards. */
export function WallPreviewScreen({ navigation }: NativeStackScreenProps<Routes, 'WallPreviewScreen'>) {
  const { t } = useTranslation();
  const { page } = useRefonteV2();
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.page, { backgroundColor: page, paddingTop: top }]} testID="mur-apercu">
      <EnteteV2 onRetour={navigation.goBack} titre={t('wall.demoPreview')} />
      <LongList
        contentContainerStyle={{ paddingHorizontal: MESURES_V2.marge, paddingBottom: bottom + ESPACES_V2.xl }}
        data={CAS}
        keyOf={keyOf}
        ListHeaderComponent={DEMO_MUR_DISPONIBLE ? InterrupteurDuMurDemo : null}
        Row={Row}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  cas: { gap: ESPACES_V2.ml, paddingTop: MESURES_V2.sectionsDenses },
});
