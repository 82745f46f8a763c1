import { type NavigationAction, usePreventRemove } from '@react-navigation/native';
import type { TFunction } from 'i18next';
import { useEffect, useEffectEvent, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { type Routes, useAppNavigation } from '#/core/navigation/navigationRef';
import { alerterPermissionRefusee } from '#/ui/dialogs/alerterPermissionRefusee';
import { showAlert } from '#/ui/dialogs/showAlert';
import { callService } from './sharedCallService';
import type { Call } from './useCall';

/** How long the server may take to say that it rings, or why not. */
const WATCHDOG_MS = 10_000;

const codeOf = (failure: unknown) => (failure as { code?: unknown } | undefined)?.code;

export function tellCallFailure(t: TFunction, failure?: unknown) {
  const code = codeOf(failure);
  if (code === 'MICRO_REFUSE' || code === 'MICRO_BLOQUE') {
    return alerterPermissionRefusee(t, 'microAppel', code === 'MICRO_REFUSE');
  }
  const why = code === 'SOCKET_DECONNECTE' ? 'voiceCall.noConnection' : 'voiceCall.couldNotStart';
  showAlert(t('voiceCall.couldNotStartTitle'), t(why));
}

/** Starts an outgoing call, closes the screen when its call is over, and ends the call when the screen closes. */
export function useCallScreenLife(call: Call, { calleeId, incoming }: Routes['VoiceCallScreen']) {
  const { t } = useTranslation();
  const navigation = useAppNavigation();
  const atRest = call.callState === 'IDLE';
  const [started, setStarted] = useState(false);
  const [leftRest, setLeftRest] = useState(!atRest);
  if (!atRest && !leftRest) setLeftRest(true);

  const giveUp = useEffectEvent((failure?: unknown) => {
    tellCallFailure(t, failure);
    navigation.goBack();
  });
  const start = useEffectEvent(() => (incoming || !calleeId ? undefined : call.initiateCall(calleeId)));
  const end = useEffectEvent(() => callService.terminerSiEnCours(call.callState));

  useEffect(() => {
    let isShown = true;
    let isOfOther = false;
    start()?.then(
      () => setStarted(true),
      (failure) => {
        isOfOther = codeOf(failure) === 'DEJA_EN_APPEL';
        if (isShown) giveUp(failure);
      },
    );
    return () => {
      isShown = false;
      // The call under way belongs to another screen.
      if (!isOfOther) end();
    };
  }, []);

  useEffect(() => {
    if (!started || leftRest) return;
    const timer = setTimeout(() => giveUp(), WATCHDOG_MS);
    return () => clearTimeout(timer);
  }, [started, leftRest]);

  const isOver = atRest && (leftRest || Boolean(incoming));
  useEffect(() => {
    if (isOver) navigation.goBack();
  }, [isOver, navigation]);

  return { isOver };
}

/** Whatever would take the screen away from a call under way is held until the member has said so. */
export function useLeaveGuard({ callState, accepting, hangup }: Call, name: string) {
  const { t } = useTranslation();
  const navigation = useAppNavigation();
  const [held, hold] = useState<{ action: NavigationAction; confirmed: boolean } | null>(null);
  const guarded = callState === 'ACTIVE' || callState === 'OUTGOING' || (callState === 'INCOMING' && accepting);
  usePreventRemove(guarded, ({ data: { action } }) => {
    if (navigation.isFocused()) return hold({ action, confirmed: false });
    // Frozen under other pages, this one draws no dialog, and may not know that the call is over.
    if (!callService.currentCallId) return navigation.dispatch(action);
    const leave = () => {
      hangup();
      navigation.dispatch(action);
    };
    showAlert(t('voiceCall.quitterTitre'), t('voiceCall.quitterPhrase', { name }), [
      { text: t('voiceCall.rester'), style: 'cancel' },
      { text: t('voiceCall.hangup'), style: 'destructive', onPress: leave },
    ]);
  });
  if (!guarded && held && !held.confirmed) hold(null);

  useEffect(() => {
    if (held?.confirmed && !guarded) navigation.dispatch(held.action);
  }, [held, guarded, navigation]);

  return {
    visible: held !== null && !held.confirmed,
    onAnnuler: () => hold(null),
    onConfirmer: () => {
      hold(held && { ...held, confirmed: true });
      hangup();
    },
  };
}
