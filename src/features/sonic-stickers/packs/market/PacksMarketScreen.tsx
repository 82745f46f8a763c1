import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDoor } from '#/core/navigation/doors';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { PacksPage } from '#/features/sonic-stickers/packs/kit/PacksPage';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { OngletsV2 } from '#/ui/controls/OngletsV2';
import { PuceV2 } from '#/ui/controls/PuceV2';
import { RangeePucesV2 } from '#/ui/controls/RangeePucesV2';
import { EchelleEtendue } from '#/ui/text/textScale';
import { MarketList } from './MarketList';

const SECTIONS = ['all', 'official', 'community'] as const;
const SORTS = ['popular', 'recent', 'rating'] as const;

export function PacksMarketScreen() {
  const { t } = useTranslation();
  const openMyPacks = useDoor('MyPacks', 'revisit');
  const [section, setSection] = useState('all');
  const [sort, setSort] = useState('popular');
  return (
    <EchelleEtendue>
      <PacksPage
        action={
          <BoutonV2
            libelle={t('sonic.packs.myPacks')}
            onPress={() => openMyPacks()}
            taille="petit"
            testID="marche-mes-packs"
          />
        }
        testID="marche-packs"
        title={t('sonic.packs.sectionTitle')}
      >
        <OngletsV2
          actif={section}
          onChange={setSection}
          onglets={SECTIONS.map((cle) => ({ cle, libelle: t(`sonic.packs.section.${cle}`) }))}
        />
        <View style={styles.sorts}>
          <RangeePucesV2 cibleComplete>
            {SORTS.map((key) => (
              <PuceV2
                choisie={key === sort}
                key={key}
                libelle={t(`sonic.packs.sort.${key}`)}
                onPress={() => setSort(key)}
                testID={`marche-tri-${key}`}
              />
            ))}
          </RangeePucesV2>
        </View>
        {/* The first of both is what the server answers unasked. */}
        <MarketList
          key={`${section} ${sort}`}
          section={section === 'all' ? '' : section}
          sort={sort === 'popular' ? '' : sort}
        />
      </PacksPage>
    </EchelleEtendue>
  );
}

const styles = StyleSheet.create({ sorts: { paddingTop: ESPACES_V2.ml, paddingBottom: ESPACES_V2.s } });
