import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { hostOf } from '#/core/environment';
import { GroupeRangees } from '#/ui/controls/GroupeRangees';
import { useOuvrirLien } from '#/ui/links/useOuvrirLien';
import { RangeeReglage } from '#/ui/settingsKit/rows/RangeeReglage';
import { FeuilleV2 } from '#/ui/sheets/FeuilleV2';
import { EchelleEtendue } from '#/ui/text/textScale';
import { SheetText, sheetStyles } from './SheetText';

const site = (cle: 'evaluer' | 'ecoute' | 'local', url: string) => ({
  cle,
  url,
  domaine: hostOf(url)?.replace(/^www\./, ''),
});

const SITES_D_AIDE = [
  site('evaluer', process.env.EXPO_PUBLIC_HELP_ASSESSMENT_URL || 'https://www.evalujeu.fr'),
  site('ecoute', process.env.EXPO_PUBLIC_HELP_SUPPORT_URL || 'https://www.gamblingtherapy.org'),
  site('local', process.env.EXPO_PUBLIC_HELP_LINES_URL || 'https://findahelpline.com/topics/gambling'),
];

export function FeuilleSitesAide({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  const { t } = useTranslation();
  const { ouvrirLien } = useOuvrirLien();
  return (
    <FeuilleV2 hauteur={0.8} onClose={onClose} titre={t('refonteV2.jeuConfid.sitesTitre')} visible={visible}>
      <EchelleEtendue>
        <View style={sheetStyles.body}>
          <SheetText>{t('refonteV2.jeuConfid.sitesNote')}</SheetText>
          <GroupeRangees dansFeuille>
            {SITES_D_AIDE.map(({ cle, url, domaine }) => (
              <RangeeReglage
                accessibilityRole="link"
                iconeDroite="arrow-up-right"
                key={cle}
                libelle={t(`refonte.jeuResponsable.site.${cle}`)}
                onPress={() => void ouvrirLien(url).catch(() => {})}
                sousTexte={t(`refonte.jeuResponsable.site.${cle}Aide`)}
                testID={`aide-${cle}`}
                valeur={domaine}
              />
            ))}
          </GroupeRangees>
        </View>
      </EchelleEtendue>
    </FeuilleV2>
  );
}
