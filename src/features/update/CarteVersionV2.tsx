import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { invalidate } from '#/core/cache/invalidate';
import { queryKeys } from '#/core/cache/queryKeys';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import type { RunningUpdate } from '#/platform/updates';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { Registre } from '#/ui/controls/Registre';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import { effacerReport } from './offer/postponement';
import type { AppUpdate, UpdatePhase } from './overTheAir/useAppUpdate';
import { EtatTelechargement } from './package/MessageTelechargement';
import { useVersionPubliee, type VersionPubliee } from './package/publishedVersion';
import { enAttente, useInstallation } from './package/useInstallation';
import { LIGNE_DE_VERSION } from './versionLine';

const PHASE_KEYS = {
  idle: null,
  checking: 'update.checking',
  downloading: 'update.downloading',
  uptodate: 'update.uptodate',
  ready: 'update.readyTitle',
  error: 'update.error',
  disabled: 'update.disabled',
} as const;

const cleDePhase = (phase: UpdatePhase) => PHASE_KEYS[phase];
const detailParDefaut = (channel: string | null) => channel !== 'production';

const TAPS_TO_DETAILS = 7;
const UNKNOWN = '—';
const shortened = (id: string | null) => id?.slice(0, 8) ?? UNKNOWN;

function Details({ channel, runtimeVersion, updateId, createdAt, isEmbedded }: RunningUpdate) {
  const { t } = useTranslation();
  const { texteSecondaire } = useRefonteV2();
  return (
    <View style={styles.lines} testID="update-detail">
      <Registre
        lignes={[
          { libelle: t('update.channel'), valeur: channel ?? UNKNOWN },
          { libelle: t('update.runtime'), valeur: shortened(runtimeVersion) },
          { libelle: t('update.revision'), valeur: shortened(updateId) },
          { libelle: t('update.publishedAt'), valeur: createdAt?.toLocaleString() ?? UNKNOWN },
        ]}
      />
      <TexteV2 couleur={texteSecondaire} typo="meta">
        {t(isEmbedded ? 'update.embeddedYes' : 'update.embeddedNo')}
      </TexteV2>
    </View>
  );
}

function Reinstall({ urlAndroid, derniere }: VersionPubliee) {
  const { t } = useTranslation();
  const { telechargement, lancer } = useInstallation(urlAndroid, { versionAttendue: derniere, reinstallation: true });
  return (
    <View style={[styles.lines, styles.start]}>
      <BoutonV2
        desactive={enAttente(telechargement)}
        libelle={t('miseAJour.reinstaller', { version: derniere })}
        onPress={lancer}
        taille="petit"
        testID="update-reinstall"
        variante="neutre"
      />
      <EtatTelechargement telechargement={telechargement} />
    </View>
  );
}

export function CarteVersionV2({ miseAJour: { phase, error, diagnostic, check, apply } }: { miseAJour: AppUpdate }) {
  const { t } = useTranslation();
  const { erreur, texteTertiaire } = useRefonteV2();
  const client = useQueryClient();
  const { data: published, actif } = useVersionPubliee();
  const [taps, setTaps] = useState(0);
  const showsDetails = detailParDefaut(diagnostic.channel) || taps >= TAPS_TO_DETAILS;
  const phaseKey = cleDePhase(phase);
  const checkBoth = () => {
    void check();
    // In this order, or the new answer would still find the offer postponed.
    if (actif) void effacerReport().then(() => invalidate(client, queryKeys.app.version));
  };
  return (
    <View style={styles.card} testID="update-settings-card">
      <View style={styles.lines}>
        <Touchable
          accessibilityRole="none"
          countsTaps
          hitSlop={8}
          noScale
          onPress={() => setTaps(taps + 1)}
          testID="update-version"
        >
          <TexteV2 typo="corpsFort">{t('settings.versionLine', { version: LIGNE_DE_VERSION })}</TexteV2>
        </Touchable>
        {phaseKey ? (
          <TexteV2 accessibilityLiveRegion="polite" couleur={phase === 'error' ? erreur : texteTertiaire} typo="meta">
            {t(phaseKey)}
          </TexteV2>
        ) : null}
        {error && showsDetails ? (
          <TexteV2 couleur={texteTertiaire} numberOfLines={3} typo="meta">
            {error}
          </TexteV2>
        ) : null}
      </View>
      {showsDetails ? <Details {...diagnostic} /> : null}
      {showsDetails && published?.urlAndroid ? <Reinstall {...published} /> : null}
      <View style={styles.actions}>
        <BoutonV2
          chargement={phase === 'checking' || phase === 'downloading'}
          desactive={phase === 'disabled'}
          libelle={t('update.checkCta')}
          onPress={checkBoth}
          taille="petit"
          testID="update-check"
          variante="neutre"
        />
        {phase === 'ready' ? (
          <BoutonV2
            libelle={t('update.applyCta')}
            onPress={apply}
            taille="petit"
            testID="update-apply"
            variante="principal"
          />
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: ESPACES_V2.l },
  lines: { gap: ESPACES_V2.xs },
  start: { alignItems: 'flex-start' },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: ESPACES_V2.m },
});
