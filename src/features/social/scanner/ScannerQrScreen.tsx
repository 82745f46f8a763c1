import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ModeRefonte, useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ForcedDarkTheme } from '#/design/theme/subThemes';
import { MESURES_V2 } from '#/design/tokens/layout';
import { CodeCamera } from '#/platform/camera';
import { links } from '#/platform/links';
import { ScreenStatusBar } from '#/ui/navigation/ScreenStatusBar';
import { EchelleEtendue } from '#/ui/text/textScale';
import { EtatSansCamera, textesSansCamera } from './EtatSansCamera';
import { ScannerBottomBar, ScannerTopBar } from './ScannerBars';
import { useCameraPermission } from './useCameraPermission';
import { useCodeHandling } from './useCodeHandling';
import { Viewfinder } from './Viewfinder';
import { bottomDistance, reservedAtBottom } from './viewfinderGeometry';

function Viseur() {
  const { t } = useTranslation();
  const { page } = useRefonteV2();
  const { top, bottom } = useSafeAreaInsets();
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const { permission, ask, askOrOpenSettings } = useCameraPermission();
  const { refusal, handle, readPhoto } = useCodeHandling();
  const [isTorchOn, setTorchOn] = useState(false);
  const [hasFailed, setFailed] = useState(false);
  const [size, setSize] = useState({ width: 0, height: 0 });
  const [barHeight, setBarHeight] = useState(0);

  const close = () => navigation.goBack();
  const room = { ...size, headerBottom: top + MESURES_V2.entete, reserved: reservedAtBottom(bottom, barHeight) };
  const isGranted = permission?.status === 'granted';
  const hasCamera = isGranted && !hasFailed;
  const blocked = links.hasSettings ? 'bloque' : 'navigateur';
  const refused = permission?.canAskAgain ? 'aDemander' : blocked;
  const obstacle = isGranted ? 'panne' : refused;
  const { titre, phrase, libelle } = textesSansCamera(obstacle);
  const remedies = {
    panne: () => setFailed(false),
    bloque: askOrOpenSettings,
    navigateur: ask,
    aDemander: ask,
  };

  return (
    <View
      onAccessibilityEscape={close}
      onLayout={({ nativeEvent: { layout } }) =>
        setSize({ width: Math.ceil(layout.width), height: Math.ceil(layout.height) })
      }
      style={[styles.screen, { backgroundColor: page }]}
      testID="scanner-qr"
    >
      {/* Android gives the camera back only when its view goes. */}
      {hasCamera && isFocused ? (
        <CodeCamera onCode={handle} onFailure={() => setFailed(true)} torch={isTorchOn} />
      ) : null}
      {hasCamera && size.width > 0 ? <Viewfinder refusal={refusal} room={room} /> : null}
      {permission && !hasCamera ? (
        <EtatSansCamera
          basReserve={room.reserved}
          hautEntete={room.headerBottom}
          libelle={t(libelle)}
          onPress={remedies[obstacle]}
          phrase={t(phrase)}
          refus={refusal?.message}
          titre={t(titre)}
        />
      ) : null}
      <ScannerTopBar
        onClose={close}
        top={top}
        torch={hasCamera ? { isOn: isTorchOn, onPress: () => setTorchOn(!isTorchOn) } : null}
      />
      {permission ? (
        <ScannerBottomBar bottom={bottomDistance(bottom)} onHeight={setBarHeight} onPhoto={readPhoto} />
      ) : null}
    </View>
  );
}

export const ScannerQrScreen = () => (
  <ForcedDarkTheme>
    <ScreenStatusBar style="light" />
    <ModeRefonte mode="sombre">
      <EchelleEtendue>
        <Viseur />
      </EchelleEtendue>
    </ModeRefonte>
  </ForcedDarkTheme>
);

const styles = StyleSheet.create({ screen: { flex: 1, overflow: 'hidden' } });
