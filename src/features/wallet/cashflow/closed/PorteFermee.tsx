import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet } from 'react-native';
import { useDoor } from '#/core/navigation/doors';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { DetailPage } from '#/ui/pages/DetailPage';
import { ActionCollee } from '#/ui/sheets/ActionCollee';
import { FluxFerme } from './FluxFerme';

interface PorteFermeeProps {
  titre: string;
  phrase: string;
  testID: string;
  testIDCorps: string;
}

/** Stands in the place of a flow that is closed, and leads back or to the events. */
export function PorteFermee({ titre, phrase, testID, testIDCorps }: PorteFermeeProps) {
  const { t } = useTranslation();
  const openEvents = useDoor('PopularEvents');
  return (
    <DetailPage testID={testID} titre={titre}>
      <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
        <FluxFerme phrase={phrase} testID={testIDCorps} />
      </ScrollView>
      <ActionCollee>
        <BoutonV2
          libelle={t('refonte.accueil.voirLesEvenements')}
          onPress={() => openEvents()}
          part={1}
          taille="feuille"
          testID={`${testID}-voir-evenements`}
          variante="principal"
        />
      </ActionCollee>
    </DetailPage>
  );
}

const styles = StyleSheet.create({ content: { flexGrow: 1, justifyContent: 'center', paddingBottom: ESPACES_V2.xxl } });
