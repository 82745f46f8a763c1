import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRefonte } from '#/design/theme/ModeRefonte';
import { ESPACES } from '#/design/tokens/layout';
import { actionsDe } from '#/features/feed/cards/bodies/frame';
import type { EntreesDeCarte } from '#/features/feed/cards/cardProps';
import { PublishingOverlay } from '#/features/feed/cards/parts/PublishingOverlay';
import { FeuillesDePublication } from '#/features/feed/cards/sheets/FeuillesDePublication';
import { EngagementBar } from './EngagementBar';
import { RepostMenuSheet } from './RepostMenuSheet';
import { TopCommentsPreview } from './TopCommentsPreview';

interface Props extends EntreesDeCarte {
  testID: string;
  children: ReactNode;
}

/** What the three bodies of the first design share: margins, the bar, the top comment and the sheets. */
export function FirstDesignFrame({ testID, children, ...entrees }: Props) {
  const { post, expanded, onComment } = entrees;
  const { page } = useRefonte();
  return (
    <>
      <View style={[styles.frame, { backgroundColor: page }]} testID={testID}>
        {post.__isPending ? <PublishingOverlay /> : null}
        {children}
        <EngagementBar {...actionsDe(entrees)} viewCount={post.viewCount} />
        {onComment && !expanded ? (
          <TopCommentsPreview commentCount={post.commentCount} onOpenComments={onComment} postId={post.id} />
        ) : null}
      </View>
      <FeuillesDePublication {...entrees} Choix={RepostMenuSheet} />
    </>
  );
}

const styles = StyleSheet.create({
  frame: { paddingTop: ESPACES.lx, paddingHorizontal: ESPACES.l, paddingBottom: ESPACES.xs },
});
