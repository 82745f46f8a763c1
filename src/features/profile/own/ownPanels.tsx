import { Fragment, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { listOf } from '#/core/api/servedRows';
import { useDoor } from '#/core/navigation/doors';
import { useMaintenantMinute } from '#/core/useMaintenantMinute';
import { useAuPremierPlan } from '#/design/motion/useAuPremierPlan';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { filet } from '#/design/tokens/surfaceStyles';
import { PostCard } from '#/features/feed/actions/PostCard';
import { usePostHandlers } from '#/features/feed/actions/usePostHandlers';
import { FeedAudioProvider } from '#/features/feed/audio/FeedAudioProvider';
import type { useUserPosts } from '#/features/feed/queries/feedQueries';
import type { useMyProfile } from '#/features/members/ownProfile';
import type { Achievement } from '#/features/members/profileRecords';
import type { useMyPredictions } from '#/features/predictions/predictionQueries';
import type { Prediction } from '#/features/predictions/records';
import { publicationAffichable } from '#/features/profile/player/playerTabs';
import { RangeeSuccesV2 } from '#/features/progression/achievements/RangeeSuccesV2';
import { CarteKlashDuMurHabillee } from '#/features/wall/cards/CarteKlashDuMur';
import { klashsDesPages, type useWallList } from '#/features/wall/queries/wallQueries';
import { usePartageKlash } from '#/features/wall/share/usePartageKlash';
import { FiletPublications } from '#/ui/pages/FiletPublications';
import { RangeePronostic } from './RangeePronostic';
import { TabPanel } from './TabPanel';

const PREVIEW = 3;

function useEventsAction() {
  const { t } = useTranslation();
  const open = useDoor('PopularEvents');
  return { libelle: t('refonte.profil.onglets.voirEvenements'), onPress: () => open() };
}

function Group({ children }: { children: ReactNode }) {
  const { carte } = useRefonteV2();
  return <View style={[styles.group, { backgroundColor: carte }]}>{children}</View>;
}

export function PredictionsPanel({ query }: { query: ReturnType<typeof useMyPredictions> }) {
  const openEvent = useDoor('EventDetail');
  const openAll = useDoor('PredictionHistory');
  const emptyAction = useEventsAction();
  const maintenant = useMaintenantMinute(useAuPremierPlan());
  const predictions = query.data?.data.slice(0, PREVIEW) ?? [];
  const open = ({ event, eventId }: Prediction) => {
    const id = event?.id ?? eventId;
    if (id) openEvent({ eventId: id });
  };
  return (
    <TabPanel
      emptyAction={emptyAction}
      isEmpty={predictions.length === 0}
      onAll={() => openAll()}
      query={query}
      tab="pronostics"
    >
      <Group>
        {predictions.map((prediction, place) => (
          <RangeePronostic
            key={prediction.id}
            maintenant={maintenant}
            onPress={open}
            prediction={prediction}
            premiere={place === 0}
          />
        ))}
      </Group>
    </TabPanel>
  );
}

export function KlashsPanel({ query }: { query: ReturnType<typeof useWallList> }) {
  const { t } = useTranslation();
  const open = useDoor('WallBetDetail');
  const emptyAction = useEventsAction();
  const maintenant = useMaintenantMinute(useAuPremierPlan());
  const { partager, feuille } = usePartageKlash();
  const klashs = klashsDesPages(query.data);
  return (
    <>
      <TabPanel emptyAction={emptyAction} isEmpty={klashs.length === 0} query={query} tab="klashs">
        <View style={styles.klashs}>
          {klashs.map((klash) => (
            <CarteKlashDuMurHabillee
              action={
                partager && { libelle: t('refonte.klash.partager'), onPress: () => partager(klash), forte: false }
              }
              key={klash.id}
              klash={klash}
              maintenant={maintenant}
              onPress={() => open({ wallBetId: klash.id })}
            />
          ))}
        </View>
      </TabPanel>
      {feuille}
    </>
  );
}

interface PostsProps {
  query: ReturnType<typeof useUserPosts>;
  userId: string;
  username: string;
}

export function PostsPanel({ query, userId, username }: PostsProps) {
  const openAll = useDoor('UserPosts');
  const { handlers, maintenant, sheets } = usePostHandlers();
  const posts = (query.data?.pages ?? [])
    .flatMap(({ data }) => data)
    .filter(publicationAffichable)
    .slice(0, PREVIEW);
  return (
    <FeedAudioProvider>
      <TabPanel
        isEmpty={posts.length === 0}
        onAll={() => openAll({ userId, username })}
        query={query}
        tab="publications"
      >
        <View style={styles.posts}>
          {posts.map((post, place) => (
            <Fragment key={post.id}>
              {place > 0 ? <FiletPublications /> : null}
              {/* The author's name leads to where the member is already. */}
              <PostCard handlers={{ ...handlers, onUserPress: undefined }} maintenant={maintenant} post={post} />
            </Fragment>
          ))}
        </View>
      </TabPanel>
      {sheets}
    </FeedAudioProvider>
  );
}

export function AchievementsPanel({ query }: { query: ReturnType<typeof useMyProfile> }) {
  const { t } = useTranslation();
  const colors = useRefonteV2();
  const open = useDoor('AchievementsScreen');
  const openAll = () => open();
  const unlocked = listOf(query.data?.unlockedAchievements).slice(0, PREVIEW) as Achievement[];
  return (
    <TabPanel
      emptyAction={{ libelle: t('refonte.profil.onglets.voirSucces'), onPress: openAll }}
      isEmpty={unlocked.length === 0}
      onAll={openAll}
      query={query}
      tab="succes"
    >
      <Group>
        {unlocked.map((achievement, place) => (
          <View key={achievement.id} style={[styles.achievement, place > 0 && filet(colors.filet, 'haut')]}>
            <RangeeSuccesV2 onPress={() => open({ succesId: achievement.id })} succes={achievement} />
          </View>
        ))}
      </Group>
    </TabPanel>
  );
}

const styles = StyleSheet.create({
  group: { borderRadius: RAYONS_V2.groupe, borderCurve: 'continuous', overflow: 'hidden' },
  klashs: { gap: ESPACES_V2.lx, paddingTop: ESPACES_V2.xs },
  // A post brings its own margins.
  posts: { marginTop: -ESPACES_V2.l, marginHorizontal: -MESURES_V2.marge },
  achievement: { paddingHorizontal: ESPACES_V2.l },
});
