import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { MessageTelechargement } from '#/features/update/package/MessageTelechargement';
import { VERSION_INSTALLEE } from '#/features/update/package/publishedVersion';
import { ZuvLogo } from '#/ui/brand/ZuvLogo';
import { PageEtatCouche } from '#/ui/pages/PageEtatCouche';
import { type OfferProps, ReleaseNotes, UpdateButton } from './offerParts';

/** The installed version may no longer run: updating is all that can be done here. */
export function EcranObligatoire({ publiee: { derniere, minimale, notes }, ...installation }: OfferProps) {
  const { t } = useTranslation();
  const { page } = useRefonteV2();
  return (
    <View style={[styles.page, { backgroundColor: page }]} testID="mise-a-jour-obligatoire">
      <PageEtatCouche
        actions={<UpdateButton {...installation} />}
        complement={
          <View style={styles.complement}>
            <ReleaseNotes centred notes={notes} />
            <MessageTelechargement centre telechargement={installation.telechargement} />
          </View>
        }
        mention={
          VERSION_INSTALLEE ? t('refonteV2.couches.majVersions', { installee: VERSION_INSTALLEE, minimale }) : undefined
        }
        phrase={t('miseAJour.obligatoireCorps', { version: derniere })}
        titre={t('miseAJour.obligatoireTitre')}
        visuel={<ZuvLogo size={84} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, complement: { gap: ESPACES_V2.l, marginTop: ESPACES_V2.lx } });
