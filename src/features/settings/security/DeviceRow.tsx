import { formatDistance } from 'date-fns/formatDistance';
import type { TFunction } from 'i18next';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { instantDe } from '#/core/format/dates';
import { type DateLocale, localeDesDates } from '#/core/format/relativeDates';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2 } from '#/design/tokens/layout';
import { filet } from '#/design/tokens/surfaceStyles';
import type { ActiveSession } from '#/features/members/accountRecords';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { Rangee } from '#/ui/controls/Rangee';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { familyOf, nomAppareil } from './deviceNames';

const ICONS = {
  android: 'phone-portrait-outline',
  iphone: 'phone-portrait-outline',
  ipad: 'phone-portrait-outline',
  web: 'globe-outline',
  inconnu: 'help-circle-outline',
};

/** A device that was active since the page opened, or by a clock that runs ahead, reads as just now. */
function ilYa(iso: string | null | undefined, now: number, locale: DateLocale) {
  const instant = instantDe(iso);
  return instant === null ? '' : formatDistance(Math.min(instant, now), now, { locale, addSuffix: true });
}

export const deviceTitle = (session: ActiveSession, t: TFunction) =>
  nomAppareil(session) ?? t(`settings.securityScreen.family.${familyOf(session)}`);

interface DeviceRowProps {
  session: ActiveSession;
  now: number;
  isBusy: boolean;
  onRevoke: (session: ActiveSession) => void;
  premiere?: boolean;
}

export function DeviceRow({ session, now, isBusy, onRevoke, premiere }: DeviceRowProps) {
  const { t, i18n } = useTranslation();
  const set = useRefonteV2();
  const isStacked = useTexteTresGrand();
  const { familyId, isCurrent, lastActiveAt } = session;
  const appareil = deviceTitle(session, t);
  const quand = ilYa(lastActiveAt, now, localeDesDates(i18n.language));
  const activity = quand ? t('settings.securityScreen.activeAgo', { quand }) : undefined;
  const thisDevice = t('settings.securityScreen.thisDevice');
  const rightNow = t('refonteV2.securiteAide.enCeMoment');
  const row = { icone: ICONS[familyOf(session)], libelle: appareil };
  const end = isCurrent ? (
    <TexteV2 couleur={set.texteSecondaire} typo="meta">
      {rightNow}
    </TexteV2>
  ) : (
    <BoutonV2
      accessibilityLabel={[t('settings.securityScreen.revokeDeviceA11y', { appareil }), activity]
        .filter(Boolean)
        .join(', ')}
      desactive={isBusy}
      libelle={t('settings.securityScreen.revokeCta')}
      onPress={() => onRevoke(session)}
      taille="petit"
      testID={`securite-deconnecter-${familyId}`}
    />
  );
  return (
    <View style={!premiere && filet(set.filet, 'haut')} testID={`securite-appareil-${familyId}`}>
      {isStacked ? (
        <Rangee {...row} premiere sousTexte={isCurrent ? `${thisDevice} · ${rightNow}` : activity} />
      ) : (
        <Rangee {...row} droite={end} premiere sousTexte={isCurrent ? thisDevice : activity} />
      )}
      {isStacked && !isCurrent ? <View style={styles.below}>{end}</View> : null}
    </View>
  );
}

const { rembourrageH, rembourrageV, icone, ecart } = COMPOSANTS_V2.rangee;

const styles = StyleSheet.create({
  below: { alignItems: 'flex-start', paddingLeft: rembourrageH + icone + ecart, paddingBottom: rembourrageV },
});
