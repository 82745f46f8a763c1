import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { useDoor } from '#/core/navigation/doors';
import { MESURES_V2 } from '#/design/tokens/layout';
import { FeuilleSitesAide } from '#/features/responsible/sheets/FeuilleSitesAide';
import { GroupeRangees } from '#/ui/controls/GroupeRangees';
import { RangeeReglage } from '#/ui/settingsKit/rows/RangeeReglage';
import { SectionTitle } from './pageParts';

export function HelpSection() {
  const { t } = useTranslation();
  const openSupport = useDoor('ContactSupportScreen');
  const [showsSites, setShowsSites] = useState(false);
  return (
    <>
      <SectionTitle titre={t('refonte.jeuResponsable.enParler')} />
      <GroupeRangees style={styles.group}>
        <RangeeReglage
          icone="chatbubble-outline"
          libelle={t('refonte.jeuResponsable.equipe')}
          onPress={() => openSupport()}
          sousTexte={t('refonte.jeuResponsable.equipeAide')}
          testID="aide-equipe"
        />
        <RangeeReglage
          icone="globe-outline"
          libelle={t('refonteV2.jeuConfid.sitesTitre')}
          onPress={() => setShowsSites(true)}
          sousTexte={t('refonteV2.jeuConfid.sitesAide')}
          testID="aide-sites"
        />
      </GroupeRangees>
      <FeuilleSitesAide onClose={() => setShowsSites(false)} visible={showsSites} />
    </>
  );
}

const styles = StyleSheet.create({ group: { marginHorizontal: MESURES_V2.marge } });
