import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useDoor } from '#/core/navigation/doors';
import { SOMBRE_V2 } from '#/design/tokens/colorSets';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { OBSIDIENNE, SUR_IMAGE_V2 } from '#/design/tokens/surfaceColors';
import { imagePicker } from '#/platform/imagePicker';
import { Icon, type IconName } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import { BOTTOM_BAR } from './viewfinderGeometry';

interface IconButtonProps {
  icon: IconName;
  label: string;
  onPress: () => void;
  /** Makes it a switch. */
  isOn?: boolean;
  style?: StyleProp<ViewStyle>;
  testID: string;
}

const IconButton = ({ icon, label, onPress, isOn, style, testID }: IconButtonProps) => (
  <Touchable
    {...(isOn !== undefined && { accessibilityRole: 'switch', accessibilityState: { checked: isOn } })}
    accessibilityLabel={label}
    flat
    onPress={() => onPress()}
    style={[styles.round, isOn && styles.lit, style]}
    testID={testID}
  >
    <Icon active={isOn} color={SUR_IMAGE_V2.texte} name={icon} size={22} />
  </Touchable>
);

interface TopBarProps {
  top: number;
  onClose: () => void;
  /** Only with the camera. */
  torch: { isOn: boolean; onPress: () => void } | null;
}

export function ScannerTopBar({ top, onClose, torch }: TopBarProps) {
  const { t } = useTranslation();
  return (
    <View style={[styles.bar, styles.top, { top }]}>
      <IconButton icon="close" label={t('common.close')} onPress={onClose} testID="scanner-fermer" />
      {torch ? <IconButton {...torch} icon="flashlight" label={t('scanner.torch')} testID="scanner-torche" /> : null}
    </View>
  );
}

interface BottomBarProps {
  bottom: number;
  onPhoto: () => void;
  onHeight: (height: number) => void;
}

export function ScannerBottomBar({ bottom, onPhoto, onHeight }: BottomBarProps) {
  const { t } = useTranslation();
  const openMyCode = useDoor('ProfileShare', 'revisit');
  return (
    <View
      onLayout={({ nativeEvent }) => onHeight(Math.ceil(nativeEvent.layout.height))}
      style={[styles.bar, { bottom }]}
    >
      {imagePicker.isAvailable ? (
        <IconButton
          icon="image"
          label={t('scanner.choisirPhoto')}
          onPress={onPhoto}
          style={styles.tile}
          testID="scanner-photo"
        />
      ) : null}
      <Touchable
        accessibilityLabel={t('scanner.myCode')}
        flat
        onPress={() => openMyCode({})}
        style={[styles.tile, styles.myCode]}
        testID="scanner-mon-code"
      >
        <Icon color={SUR_IMAGE_V2.texte} name="qr-code" size={18} />
        <TexteV2 couleur={SUR_IMAGE_V2.texte} typo="corpsSerreGras">
          {t('scanner.myCode')}
        </TexteV2>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: MESURES_V2.marge,
    right: MESURES_V2.marge,
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.m,
  },
  top: { height: MESURES_V2.entete, justifyContent: 'space-between' },
  round: {
    width: MESURES_V2.boutonEntete,
    height: MESURES_V2.boutonEntete,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RAYONS_V2.rond,
    backgroundColor: SUR_IMAGE_V2.boutonRond,
  },
  lit: { backgroundColor: OBSIDIENNE.translucideContraste },
  tile: { borderRadius: RAYONS_V2.boutonGrand, backgroundColor: SOMBRE_V2.secondaire },
  myCode: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: ESPACES_V2.m,
    minHeight: BOTTOM_BAR,
  },
});
