import type { Post } from '#/features/feed/post';
import type { FeedActionOption } from '#/ui/sheets/FeedActionSheet';
import type { Traduction } from './translation/useTraductionPost';

/** What a screen lets its cards do. Without an action, its control is absent or off. */
export interface ActionsDeCarte {
  onParier?: (eventId: string, issue: string) => void;
  onReact?: (emoji: string) => void;
  onComment?: () => void;
  onEventPress?: () => void;
  onUserPress?: (userId: string) => void;
  onUserPressIn?: (userId: string) => void;
  onPostPress?: () => void;
  /** Opens the post that this one quotes. */
  onQuotePress?: () => void;
  onBookmark?: () => void;
  onHide?: () => void;
  /** Opens the composer on the event. An empty post id quotes nothing. */
  onRepost?: (eventId: string, quotedPostId: string) => void;
  /** Reposts without a word, or takes the repost back. */
  onRepostPost?: () => void;
  onDelete?: () => void;
  onReport?: () => void;
  onFollowAuthor?: () => void;
}

export interface FeedPostCardProps extends ActionsDeCarte {
  post: Post;
  /** In place of the one of its kind. */
  testID?: string;
  /** The current look; without it, the first design. */
  v2?: boolean;
  currentUserId?: string | null;
  /** The whole text and no best comment, as on the post's own page. */
  expanded?: boolean;
  /** The screen's minute clock. */
  maintenant?: number;
  isFollowingAuthor?: boolean;
}

/** Whether a long text is folded. */
export interface PliDuTexte {
  expanded?: boolean;
  contentExpanded: boolean;
  contentTruncated: boolean;
  setContentExpanded: (expanded: boolean) => void;
  /** Hears whether the fold hides any of the text. */
  onContentLayout: (hidesText: boolean) => void;
}

/** What every body of a card is given. */
export interface EntreesDeCarte extends Omit<FeedPostCardProps, 'v2'>, PliDuTexte {
  maintenant: number;
  traduction: Traduction;
  isOwnPost: boolean;
  canRepost: boolean;
  handleRepost: () => void;
  /** Opens the composer on what the card shows. Absent where nobody can publish on it. */
  onQuote?: (() => void) | undefined;
  menuVisible: boolean;
  openMenu: () => void;
  closeMenu: () => void;
  menuOptions: readonly FeedActionOption[];
  repostMenuVisible: boolean;
  setRepostMenuVisible: (visible: boolean) => void;
  onShare: () => void;
}
