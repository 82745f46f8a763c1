import { CameraView, Camera as Device, type PermissionResponse } from 'expo-camera';
import { StyleSheet } from 'react-native';
import type { DevicePermission } from '#/platform/permission/types';
import type { Camera, CodeCameraProps } from './types';

const QR_ONLY = { barcodeTypes: ['qr' as const] };

const told = ({ status, canAskAgain }: PermissionResponse): DevicePermission => ({ status, canAskAgain });

export const deviceCamera: Camera = {
  permission: async () => told(await Device.getCameraPermissionsAsync()),
  requestPermission: async () => told(await Device.requestCameraPermissionsAsync()),
  readCodes: async (uri) => (await Device.scanFromURLAsync(uri, QR_ONLY.barcodeTypes)).map(({ data }) => data ?? ''),
};

export const CodeCamera = ({ torch, onCode, onFailure }: CodeCameraProps) => (
  <CameraView
    barcodeScannerSettings={QR_ONLY}
    enableTorch={torch}
    facing="back"
    onBarcodeScanned={({ data }) => onCode(data ?? '')}
    onMountError={() => onFailure()}
    style={StyleSheet.absoluteFill}
  />
);
