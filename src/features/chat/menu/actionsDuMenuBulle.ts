export interface EtatDuMenuBulle {
  isFailed: boolean;
  /** It has a text that can be copied. */
  isTextMessage: boolean;
  isVoiceMessage: boolean;
  hasTranscription: boolean;
  canPin: boolean;
  isOwnMessage: boolean;
}

type Gesture = (() => void) | undefined;

/** What the chat can do with the raised message: a gesture that is left out isn't offered. */
export interface GestesDuMenuBulle {
  onRetry?: Gesture;
  onDiscard?: Gesture;
  onVoirSticker?: Gesture;
  onTranscribe?: Gesture;
  onStar?: Gesture;
  onPin?: Gesture;
  onHide?: Gesture;
  onDelete?: Gesture;
  onReport?: Gesture;
  onReply?: Gesture;
  onCopy?: Gesture;
  onReact?: ((emoji: string) => void) | undefined;
  onAutreReaction?: Gesture;
}

/** The gesture and the icon of each action. */
export const MESSAGE_ACTIONS = {
  retry: ['onRetry', 'refresh'],
  discard: ['onDiscard', 'trash'],
  reply: ['onReply', 'arrow-undo'],
  sticker: ['onVoirSticker', 'musical-notes'],
  copy: ['onCopy', 'copy'],
  transcribe: ['onTranscribe', 'document-text'],
  star: ['onStar', 'star'],
  pin: ['onPin', 'pin'],
  hide: ['onHide', 'eye-off'],
  delete: ['onDelete', 'trash'],
  report: ['onReport', 'flag'],
} as const;

export type MessageAction = keyof typeof MESSAGE_ACTIONS;

export const ACTIONS_DESTRUCTIVES: ReadonlySet<MessageAction> = new Set(['discard', 'delete', 'report']);

export function actionsDuMenuBulle(etat: EtatDuMenuBulle, gestes: GestesDuMenuBulle): MessageAction[] {
  const offered: Partial<Record<MessageAction, unknown>> = etat.isFailed
    ? { retry: gestes.onRetry, discard: gestes.onDiscard }
    : {
        reply: true,
        sticker: gestes.onVoirSticker,
        copy: etat.isTextMessage,
        transcribe: etat.isVoiceMessage && !etat.hasTranscription && gestes.onTranscribe,
        star: gestes.onStar,
        pin: etat.canPin && gestes.onPin,
        hide: gestes.onHide,
        delete: etat.isOwnMessage && gestes.onDelete,
        report: !etat.isOwnMessage && gestes.onReport,
      };
  return (Object.keys(offered) as MessageAction[]).filter((action) => offered[action]);
}

export const pastilleOfferte = ({ isFailed }: EtatDuMenuBulle, reacts: boolean) => reacts && !isFailed;
