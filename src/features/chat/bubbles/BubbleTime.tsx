import { View } from 'react-native';
import { INSECABLE } from '#/core/format/dates';
import { onPhoto } from '#/design/palette/onPhoto';
import { TYPO_V2 } from '#/design/tokens/textRoles';
import type { MessageItem } from '#/features/chat/thread/model/chatListItem';
import { Text } from '#/ui/text/Text';
import { useAgrandissement } from '#/ui/text/textScale';
import { BULLE_V2, type BubbleInks } from './bubbleTokens';
import { DeliveryStatus } from './DeliveryStatus';
import { readsFromRight, timeGoesUnder } from './timePlace';
import type { BubbleLook } from './useBubbleLook';

interface BubbleTimeProps {
  item: MessageItem;
  look: BubbleLook;
  place: 'floating' | 'onPhoto' | 'inside' | 'below';
  /** Of the bubble that it floats in, where they aren't the look's. */
  inks?: BubbleInks;
}

function placed({ item, look, place, inks = look }: BubbleTimeProps) {
  const { styles } = look;
  if (place === 'onPhoto') return { style: styles.heureSurPhoto, ink: onPhoto.text, failed: onPhoto.text };
  if (place === 'below') return { style: [styles.heureDessous, item.isOwn && styles.aDroite], ink: look.encreDehors };
  const floating = look.v2 ? styles.heureFlottanteV2 : styles.heureFlottante;
  const style = place === 'inside' ? [styles.heureDessous, styles.aDroite] : floating;
  return { style, ink: inks.encreHeure, failed: inks.encre };
}

/** The time of a message, with the ticks of the member's own. */
export function BubbleTime(props: BubbleTimeProps) {
  const { styles } = props.look;
  const { formattedTime, deliveryStatus } = props.item.display;
  const { style, ink, failed } = placed(props);
  return (
    <View style={[styles.ligneHeure, style]}>
      <Text color={ink} style={styles.heure} variant="captionSmall">
        {formattedTime}
      </Text>
      {deliveryStatus ? <DeliveryStatus encre={ink} encreEchec={failed} status={deliveryStatus} /> : null}
    </View>
  );
}

const BLANKS = { time: 12, withTicks: 19 };
const BLANK_WIDTH = 3;
const LINE = BULLE_V2.largeurMax - 2 * BULLE_V2.rembourrageH;

interface RoomForTimeProps extends Pick<BubbleTimeProps, 'item' | 'look'> {
  /** What it follows, where the bubble takes its width from that. */
  after?: string | null;
}

/** Ends a text with as much blank as the floating time covers. Where the last line is full, it opens another. */
export function RoomForTime({ item, look, after }: RoomForTimeProps) {
  const scale = useAgrandissement();
  const blanks = item.display.deliveryStatus ? BLANKS.withTicks : BLANKS.time;
  const widths = { fontSize: TYPO_V2.corps.fontSize * scale, time: (blanks + 1) * BLANK_WIDTH * scale, line: LINE };
  const isUnder = readsFromRight(item.message.content) || (look.v2 && after && timeGoesUnder(after, widths));
  return (
    <Text style={look.styles.heure} variant="inherit">
      {(isUnder ? '\n' : ' ') + INSECABLE.repeat(blanks)}
    </Text>
  );
}
