import type { GestureResponderEvent, Insets, ViewStyle } from 'react-native';
import { motion } from '#/design/motion/motion';
import type { ZoneDeDefilement } from './scrollArea';

/** The waiting time before a press counts, under the name that this platform's pressable gives it. */
export const attenteDeLAppui = (ms: number) => ({ unstable_pressDelay: ms });

/** How long the feedback of this press has to wait, so that a finger that starts to scroll lights up nothing. */
export const delaiDuRetour = (zone: ZoneDeDefilement, _event?: GestureResponderEvent) =>
  zone ? motion.appui.retourDiffere : 0;

/** Only browsers leave this key to the app. */
export const BARRE_D_ESPACE = {};

export const styleTactile: ViewStyle | undefined = undefined;

/** The phone widens a touch area by itself. */
export function ZoneElargie(_: { marge: number | Insets }) {
  return null;
}
