import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useStore } from '#/core/createStore';
import { MAX_SEGMENT_DURATION } from '#/features/sonic-stickers/video/limits';
import { alerterPermissionRefusee } from '#/ui/dialogs/alerterPermissionRefusee';
import { createTakeRecorder, type TakeListeners } from './takeRecorder';

/** The sound of a sticker. Its owner cancels a take that still runs when it goes away. */
export function useAudioRecorderHook(listeners: TakeListeners = {}) {
  const { t } = useTranslation();
  const [{ state, listen, start, stopRecording, cancelRecording }] = useState(createTakeRecorder);
  useEffect(() => listen(listeners));
  return {
    ...useStore(state),
    maxDuration: MAX_SEGMENT_DURATION,
    startRecording: () => start((canAskAgain) => alerterPermissionRefusee(t, 'micro', canAskAgain)),
    stopRecording,
    cancelRecording,
  };
}
