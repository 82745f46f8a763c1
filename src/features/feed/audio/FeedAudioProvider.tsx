import { createContext, type Dispatch, type ReactNode, type SetStateAction, use, useState } from 'react';

type PlayerIds = ReadonlySet<string>;

export interface FeedAudio {
  currentPlayingId: string | null;
  setCurrentPlaying: Dispatch<SetStateAction<string | null>>;
  /** Empty while nothing is known of what is on screen. */
  visiblePostIds: PlayerIds;
  setVisiblePostIds: (playerIds: PlayerIds) => void;
}

const ALONE: FeedAudio = {
  currentPlayingId: null,
  setCurrentPlaying: () => {},
  visiblePostIds: new Set(),
  setVisiblePostIds: () => {},
};

const AudioContext = createContext(ALONE);
const ReportContext = createContext(ALONE.setVisiblePostIds);

/** The player of the post that this one quotes or reposts. */
export const originalPlayerId = (postId: string) => `${postId}-original`;

/** Every player that a post's card may hold. */
export const playerIdsOf = (postId: string) => [postId, originalPlayerId(postId)];

/** Lets the recordings of one screen take turns, and tells them whether they can be seen. */
export function FeedAudioProvider({ children }: { children?: ReactNode }) {
  const [currentPlayingId, setCurrentPlaying] = useState<string | null>(null);
  const [visiblePostIds, setVisiblePostIds] = useState(ALONE.visiblePostIds);
  return (
    <ReportContext value={setVisiblePostIds}>
      <AudioContext value={{ currentPlayingId, setCurrentPlaying, visiblePostIds, setVisiblePostIds }}>
        {children}
      </AudioContext>
    </ReportContext>
  );
}

export const useFeedAudio = () => use(AudioContext);

/** For a list, which must not be drawn again by its own reports. */
export const useSetVisiblePostIds = () => use(ReportContext);
