import { StyleSheet } from 'react-native';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { PostAudioPlayer } from '#/features/feed/audio/PostAudioPlayer';
import type { Post } from '#/features/feed/post';

interface Props {
  playerId: string;
  post: Pick<Post, 'audioUrl' | 'audioDuration'>;
  variant?: 'default' | 'compact' | 'v2';
}

/** A post's recording, if it has one. */
export function NoteDePublication({ playerId, post: { audioUrl, audioDuration }, variant = 'v2' }: Props) {
  if (!audioUrl || !audioDuration) return null;
  return (
    <PostAudioPlayer
      audioUrl={audioUrl}
      duration={audioDuration}
      postId={playerId}
      style={styles.note}
      variant={variant}
    />
  );
}

const styles = StyleSheet.create({ note: { marginTop: ESPACES_V2.ml } });
