import type { SharedValue } from 'react-native-reanimated';
import type { SocialIntent } from '#/core/navigation/tabRequests';
import type { FeedActionOption } from '#/ui/sheets/FeedActionSheet';

/** The search field of the header. */
export interface RechercheExterne {
  ouverte: boolean;
  /** Trimmed; empty under two characters. */
  texte: string;
  onOuvrir: () => void;
  onFermer: () => void;
}

/** What the Social screen gives each of its scenes. */
export interface SceneProps {
  /** False while it can't be seen: its clocks and its requests rest then. */
  actif: boolean;
  /** The chrome floats over the scene, whose content begins below it. */
  chromeTopPadding: number;
  /** 0 while the chrome is shown, less as it slides away. */
  chromeTranslateY: SharedValue<number>;
  /** These two run on the UI thread, and move the tab bar as well. */
  onScrollWorklet: (y: number) => void;
  onScrollEndWorklet: () => void;
  /** In their place, for a list whose scrolling is heard on the script thread. */
  onScrollSignal: (y: number) => void;
  onChromePinChange: (pinned: boolean) => void;
  /** The height of a header of the scene's own, which leaves together with the chrome. */
  onHauteurChrome: (height: number) => void;
  /** What a tap on the scene's tab does while it is shown already. */
  onRegisterRefreshHandle: (handle: () => void) => void;
  /** For a scene with a field of its own: what the header's search button does instead of opening one. */
  onRegisterSearch: (search: () => void) => void;
  /** What the header's "new" button offers. */
  onRegisterActions: (actions: FeedActionOption[]) => void;
  /** Closed and empty while another scene is shown. */
  rechercheExterne: RechercheExterne;
  /** What another screen has asked of this scene: a new object each time. */
  demande: { intent: SocialIntent } | null;
}
