import { useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { localeDesDates } from '#/core/format/dates';
import { formateurDate } from '#/core/format/localeFormatters';
import { serverNow } from '#/core/serverClock';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { SceneCeremonie } from '#/features/ceremonies/kit/CarteCeremonie';
import { EclatsDeFeuille } from '#/features/ceremonies/kit/EclatsDeFeuille';
import { VoileCeremonie } from '#/features/ceremonies/kit/VoileCeremonie';
import { VictoryCard } from '#/features/sharing/frame/VictoryCard';
import { shareViewAsImage } from '#/features/sharing/shareImage';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { vibrer } from '#/ui/touch/vibrer';
import { LossCard } from './LossCard';
import { WinCard } from './WinCard';
import { type WinFigures, winLedger } from './winLedger';

const ROOM_BELOW = 120;

interface Props extends WinFigures {
  visible: boolean;
  outcome?: 'WON' | 'LOST';
  eventTitle?: string;
  /** The label of the outcome that the member backed. */
  issue?: string;
  username?: string;
  /** Wins in a row. */
  currentStreak?: number;
  onDismiss: () => void;
  /** After each attempt to share, however it ended. */
  onShare?: () => void;
}

const today = () =>
  formateurDate(localeDesDates(), { day: 'numeric', month: 'long', year: 'numeric' }).format(serverNow());

function Victory({ eventTitle, issue, username, currentStreak = 0, onDismiss, onShare, ...figures }: Props) {
  const { t } = useTranslation();
  const picture = useRef<ViewInstance>(null);
  const [isSharing, setIsSharing] = useState(false);
  const [date] = useState(today);
  // Leaves that don't fall would lie across the words.
  const isStill = useMouvementReduit();
  const { winAmount = 0 } = figures;
  const shared = username && eventTitle && issue ? { username, eventTitle, issue } : null;
  useEffect(() => vibrer('victoire'), []);

  async function share() {
    setIsSharing(true);
    await shareViewAsImage(picture, t('refonteV2.notifsCeremonies.messagePartage')).catch(() => false);
    setIsSharing(false);
    onShare?.();
  }

  return (
    <VoileCeremonie onFermer={onDismiss} testID="ceremonie-victoire" visible>
      {isStill ? <EclatsDeFeuille /> : null}
      <SceneCeremonie roomBelow={ROOM_BELOW}>
        <WinCard eventTitle={eventTitle} issue={issue} lignes={winLedger(figures, t)} winAmount={winAmount}>
          {shared ? (
            <BoutonV2
              chargement={isSharing}
              libelle={t('ceremony.win.share')}
              onPress={share}
              part={1}
              serre
              taille="feuille"
              testID="victoire-partager"
            />
          ) : null}
          <BoutonV2
            libelle={t('ceremony.win.continue')}
            onPress={onDismiss}
            part={1}
            serre
            taille="feuille"
            testID="victoire-continuer"
            variante="principal"
          />
        </WinCard>
      </SceneCeremonie>
      {isStill ? null : <EclatsDeFeuille />}
      {shared ? (
        <View aria-hidden style={styles.offScreen}>
          <View collapsable={false} ref={picture}>
            <VictoryCard
              {...shared}
              currentStreak={currentStreak}
              date={date}
              invitation={t('share.joinFooter')}
              serie={t('ceremony.win.streakCount', { count: currentStreak })}
              titre={t('ceremony.win.shareVictory')}
              unite={t('currency.zuv')}
              winAmount={winAmount}
            />
          </View>
        </View>
      ) : null}
    </VoileCeremonie>
  );
}

/** Tells how a bet has ended. Only the member closes it. */
export function WinRevealCeremony(props: Props) {
  const { visible, outcome, eventTitle, issue, amount, onDismiss } = props;
  if (!visible || !outcome) return null;
  if (outcome === 'WON') return <Victory {...props} />;
  return (
    <VoileCeremonie onFermer={onDismiss} testID="ceremonie-defaite" visible>
      <SceneCeremonie roomBelow={ROOM_BELOW}>
        <LossCard amount={amount} eventTitle={eventTitle} issue={issue} onDismiss={onDismiss} />
      </SceneCeremonie>
    </VoileCeremonie>
  );
}

const styles = StyleSheet.create({ offScreen: { position: 'absolute', top: 0, left: -2000, pointerEvents: 'none' } });
