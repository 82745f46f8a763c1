import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2 } from '#/design/tokens/layout';
import { filet } from '#/design/tokens/surfaceStyles';
import { deviceLock } from '#/platform/deviceLock';
import { Rangee } from '#/ui/controls/Rangee';
import { SegmentsV2 } from '#/ui/controls/SegmentsV2';
import { Icon } from '#/ui/icon/Icon';
import { SettingsCard } from '#/ui/settingsKit/groups';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { libelleMethode } from './deviceAuthentication';
import { DELAIS_VERROU, estDelai, type LockDelay } from './lockPreference';
import { useLockSetting } from './useLockSetting';

const ICONS = {
  faceId: 'face-id',
  visage: 'face-id',
  empreinte: 'fingerprint',
  biometrie: 'fingerprint',
  code: 'lock-closed-outline',
};

const { icone, rembourrageH } = COMPOSANTS_V2.rangee;

interface SegmentsDelaiProps {
  actif: LockDelay;
  desactive: boolean;
  onChange: (delay: LockDelay) => void;
}

function SegmentsDelai({ actif, desactive, onChange }: SegmentsDelaiProps) {
  const { t } = useTranslation();
  const { texte } = useRefonteV2();
  const group = { accessibilityLabel: t('verrou.delayTitle'), testID: 'securite-verrou-delai' };
  const choose = (delay: number) => {
    if (estDelai(delay) && !desactive) onChange(delay);
  };
  if (!useTexteTresGrand()) {
    return (
      <SegmentsV2
        {...group}
        actif={String(actif)}
        desactive={desactive}
        onChange={(key) => choose(Number(key))}
        options={DELAIS_VERROU.map((delay) => ({ cle: String(delay), libelle: t(`verrou.delai${delay}`) }))}
        piste="tuile"
        role="choix"
        serres
        style={styles.segments}
      />
    );
  }
  return (
    <View {...group} accessibilityRole="radiogroup">
      {DELAIS_VERROU.map((delay, index) => (
        <Rangee
          accessibilityRole="radio"
          choisie={delay === actif}
          droite={
            delay === actif ? <Icon color={texte} name="checkmark" size={icone} /> : <View style={styles.unchosen} />
          }
          key={delay}
          libelle={t(`verrou.delai${delay}`)}
          onPress={() => choose(delay)}
          premiere={index === 0}
          testID={`securite-verrou-delai-${delay}`}
        />
      ))}
    </View>
  );
}

/** The switch of the lock, and its delay. */
export function LockSetting({ userId }: { userId: string }) {
  const { t } = useTranslation();
  const set = useRefonteV2();
  const { preference, method, isBusy, save } = useLockSetting(userId);
  const unavailable = t(deviceLock.isSupported ? 'verrou.needsDeviceLock' : 'verrou.unsupported');
  return (
    <SettingsCard>
      <Rangee
        icone={ICONS[method ?? 'code']}
        interrupteur={{
          actif: preference !== null,
          desactive: isBusy || (!method && !preference),
          onChange: (isOn) => save(isOn ? { delai: DELAIS_VERROU[0] } : null),
        }}
        libelle={t('verrou.switch')}
        premiere
        sousTexte={method === null ? unavailable : t('verrou.switchBody', { methode: libelleMethode(t, method) })}
        testID="securite-verrou"
      />
      {preference ? (
        <View style={filet(set.filet, 'haut')}>
          <TexteV2 couleur={set.texteTertiaire} style={styles.title} typo="meta">
            {t('verrou.delayTitle')}
          </TexteV2>
          <SegmentsDelai actif={preference.delai} desactive={isBusy} onChange={(delai) => save({ delai })} />
          <TexteV2 couleur={set.texteTertiaire} style={styles.note} typo="meta">
            {t('verrou.noCapture')}
          </TexteV2>
        </View>
      ) : null}
    </SettingsCard>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: ESPACES_V2.ml, marginHorizontal: rembourrageH },
  segments: { margin: rembourrageH, marginTop: ESPACES_V2.m },
  note: { marginHorizontal: rembourrageH, marginBottom: rembourrageH },
  unchosen: { width: icone },
});
