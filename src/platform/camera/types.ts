import type { DevicePermission } from '#/platform/permission/types';

export interface Camera {
  permission(): Promise<DevicePermission>;
  requestPermission(): Promise<DevicePermission>;
  /** The texts of the QR codes in a picture. It needs no permission. */
  readCodes(uri: string): Promise<string[]>;
}

/** The back camera, filling its parent. It needs the permission. */
export interface CodeCameraProps {
  torch: boolean;
  /** Called again and again while a QR code is in view. */
  onCode: (text: string) => void;
  onFailure: () => void;
}
