import { useTranslation } from 'react-i18next';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { routageAudioDisponible } from './audioRouting';
import { BoutonAppel } from './BoutonAppel';
import { RangeeEnCours } from './RangeeEnCours';
import type { Call } from './useCall';
import { tellCallFailure } from './useCallScreenLife';

/** The buttons that fit the moment. `onGiveUp` leaves before anything rings. */
export function CallActions({ call, onGiveUp }: { call: Call; onGiveUp: () => void }) {
  const { t } = useTranslation();
  const couleurs = useRefonteV2();
  const { callState } = call;
  const cancel = { libelle: t('voiceCall.cancel'), testID: 'appel-annuler' };
  const hangUp = { libelle: t('voiceCall.hangup'), testID: 'appel-raccrocher' };
  const red = { couleurs, forme: 'fin', icone: 'call-end' } as const;

  if (callState === 'ENDED') return null;
  if (callState === 'IDLE') return <BoutonAppel {...red} {...cancel} onPress={onGiveUp} />;
  if (callState === 'INCOMING' && call.accepting) return <BoutonAppel {...red} {...hangUp} onPress={call.hangup} />;
  if (callState === 'INCOMING') {
    return (
      <>
        <BoutonAppel
          couleurs={couleurs}
          icone="close"
          libelle={t('voiceCall.reject')}
          onPress={call.rejectCall}
          testID="appel-refuser"
        />
        <BoutonAppel
          couleurs={couleurs}
          forme="encre"
          icone="call-outline"
          libelle={t('voiceCall.accept')}
          onPress={() => call.acceptCall().catch((failure) => tellCallFailure(t, failure))}
          testID="appel-accepter"
        />
      </>
    );
  }
  const { libelle, testID } = callState === 'OUTGOING' ? cancel : hangUp;
  return (
    <RangeeEnCours
      couleurs={couleurs}
      hautParleur={call.hautParleur}
      hautParleurDisponible={routageAudioDisponible()}
      isMuted={call.isMuted}
      libelleFin={libelle}
      onFin={call.hangup}
      onHautParleur={call.basculerHautParleur}
      onMuet={call.toggleMute}
      testIDFin={testID}
    />
  );
}
