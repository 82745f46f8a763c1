import type { TFunction } from 'i18next';
import { createContext } from 'react';
import type { AccessibilityActionEvent } from 'react-native';
import type { Message } from '#/features/chat/messages/message';
import type { MessageItem } from '#/features/chat/thread/model/chatListItem';
import { withoutDirectionOverrides } from '#/ui/links/linkSegments';
import { resumeCitation } from './messagePreview';

/** What a screen reader can do with any message of a list, in place of a gesture. */
export interface ActionsBulleA11y {
  onReply?: (message: Message) => void;
}

export const ContexteActionsBulleA11y = createContext<ActionsBulleA11y | null>(null);

const LABELS = {
  longpress: 'chat.bulle.actions',
  reply: 'chat.bulle.repondre',
  quote: 'chat.bulle.voirCitation',
} as const;

type Name = keyof typeof LABELS;

/** An address in the words of a bubble, which a screen reader can't reach by itself. */
export interface BubbleLink {
  value: string;
  open: () => void;
}

/** The props that offer the given actions, and none that is absent. */
export function actionsA11y(
  t: TFunction,
  actions: Partial<Record<Name, (() => void) | undefined>>,
  links: readonly BubbleLink[] = [],
) {
  const names = (Object.keys(LABELS) as Name[]).filter((name) => actions[name]);
  return {
    accessibilityActions: [
      ...names.map((name) => ({ name, label: t(LABELS[name]) })),
      ...links.map(({ value }, place) => ({
        name: `link-${place}`,
        label: t('chat.bulle.ouvrirLien', { lien: value }),
      })),
    ],
    onAccessibilityAction: ({ nativeEvent: { actionName } }: AccessibilityActionEvent) => {
      const link = links.find((_link, place) => actionName === `link-${place}`);
      (link?.open ?? actions[actionName as Name])?.();
    },
  };
}

/** Opens the menu of the message that a card belongs to. */
export const ContexteAppuiLong = createContext<(() => void) | undefined>(undefined);

/** As a screen reader names who wrote a message. */
export const nameOf = ({ isOwn, display }: Pick<MessageItem, 'isOwn' | 'display'>, t: TFunction) =>
  isOwn ? t('chat.quotedSelf') : display.senderName;

/** A screen reader meets a bubble as one thing: who says what, when, and how far it has come. */
export function lectureDeBulle(item: MessageItem, t: TFunction): string {
  const { message, display } = item;
  const { content, isDeleted, replyTo } = message;
  const said = [
    replyTo && t('chat.bulle.enReponse', { texte: resumeCitation(replyTo, t) }),
    display.isStatusReply && t('chatPreview.statusReply'),
    withoutDirectionOverrides(content ?? '').trim(),
  ];
  return [
    nameOf(item, t),
    ...(isDeleted ? [t('chatPreview.messageSupprime')] : said),
    display.formattedTime,
    display.deliveryStatus && t(`chat.delivery.${display.deliveryStatus}`),
  ]
    .filter(Boolean)
    .join(', ');
}
