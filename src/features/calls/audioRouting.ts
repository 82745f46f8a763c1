import { i18n } from '#/i18n/i18n';
import { callAudio } from '#/platform/callAudio';
import { monitoring } from '#/platform/monitoring';
import { soundIsFree } from '#/platform/sound/owner';
import { VIBRATION_APPEL_ENTRANT } from '#/ui/touch/vibrer';

const RINGS_FOR_SECONDS = 40;

let modeOn = false;
let ringing = false;
let ringback = false;

/** A call goes on without its tones. Answers whether the phone did as it was asked. */
function attempt(operation: string, act: (audio: NonNullable<typeof callAudio>) => void) {
  if (!callAudio) return false;
  try {
    act(callAudio);
    return true;
  } catch (error) {
    const data = { message: (error as Error).message };
    monitoring.breadcrumb({ category: 'routageAudioAppel', level: 'warning', message: `${operation} a échoué`, data });
    return false;
  }
}

export const routageAudioDisponible = () => callAudio !== null;

/** Whoever had the microphone gives it back first, and Android 12 lets a call use a headset only if the member says so. */
export async function prepareCallAudio() {
  await soundIsFree();
  await callAudio?.askForHeadset().catch(() => {});
}

const startMode = (audio: NonNullable<typeof callAudio>) => audio.start(i18n.t('voiceCall.connecte'));

/** The mode would silence a phone that rings: it then begins once that is over. */
export function demarrerAudioAppel() {
  if (!modeOn) modeOn = ringing || attempt('start', startMode);
}

export function arreterAudioAppel() {
  if (!modeOn) return;
  modeOn = false;
  attempt('stop', (audio) => {
    audio.forceLoudspeaker(false);
    audio.stop();
  });
}

export function sonnerAppelEntrant() {
  if (ringing) return;
  attempt('sonnerie', (audio) => {
    audio.startRingtone(VIBRATION_APPEL_ENTRANT, RINGS_FOR_SECONDS);
    ringing = true;
    audio.keepScreenOn(true);
  });
}

export function arreterSonnerie() {
  if (!ringing) return;
  ringing = false;
  attempt('sonnerie', (audio) => {
    audio.stopRingtone();
    // The ringtone has ended the mode of the member's own call: the talk would come out of the loudspeaker.
    if (modeOn) startMode(audio);
    else audio.keepScreenOn(false);
  });
}

export function tonaliteDAttente(on: boolean) {
  if (on === ringback) return;
  ringback = on;
  attempt('attente', (audio) => (on ? audio.startRingback() : audio.stopRingback()));
}

export const reglerHautParleur = (on: boolean) => attempt('haut-parleur', (audio) => audio.forceLoudspeaker(on));
