import { useEffect } from 'react';
import type { DevicePermission } from '#/platform/permission/types';
import type { Camera, CodeCameraProps } from './types';

export const lens = {
  permission: { status: 'granted', canAskAgain: true } as DevicePermission,
  /** What the member answers when asked. */
  answer: { status: 'granted', canAskAgain: true } as DevicePermission,
  timesAsked: 0,
  codesInPhoto: [] as string[],
  /** The camera that runs, if one does. */
  running: null as CodeCameraProps | null,
};

export const camera: Camera = {
  permission: async () => lens.permission,
  requestPermission: async () => {
    lens.timesAsked += 1;
    lens.permission = lens.answer;
    return lens.answer;
  },
  readCodes: async () => lens.codesInPhoto,
};

export function CodeCamera(props: CodeCameraProps) {
  useEffect(() => {
    lens.running = props;
    return () => {
      lens.running = null;
    };
  }, [props]);
  return null;
}
