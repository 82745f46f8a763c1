import { PersistQueryClientProvider } from '@tanstack/react-query-persist-client';
import type { ReactNode } from 'react';
import { KeyboardProvider } from 'react-native-keyboard-controller';
import { isWorthSaving, PERSIST_MAX_AGE, persister } from '#/core/cache/persistence';
import { queryClient } from '#/core/cache/queryClient';
import { NetworkProvider } from '#/core/network/NetworkProvider';
import { SocketProvider } from '#/core/socket/SocketProvider';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { AuthProvider } from '#/features/auth/AuthProvider';
import { IncomingCallHandler } from '#/features/calls/IncomingCallHandler';
import { CelebrationProvider } from '#/features/ceremonies/CelebrationProvider';
import { CeremonyProvider } from '#/features/ceremonies/CeremonyProvider';
import { ActiveConversationProvider } from '#/features/chat/live/activeConversation';
import { DMSocketRouter } from '#/features/chat/live/DMSocketRouter';
import { TypingProvider } from '#/features/chat/live/typing';
import { FeedFreshnessProvider } from '#/features/feed/live/FeedFreshnessProvider';
import { GroupSocketRouter } from '#/features/leagues/chat/GroupSocketRouter';
import { NotificationsProvider } from '#/features/notifications/unreadCount';
import { ReferralProvider } from '#/features/progression/referral/ReferralProvider';
import { ParrainageEnAttente } from '#/features/progression/referral/referralWatcher';
import { appInfo } from '#/platform/appInfo';
import { lazyWithPreload } from '#/ui/lazy/lazyWithPreload';
import { withSuspense } from '#/ui/lazy/withSuspense';
import { ToastProvider } from '#/ui/toasts/ToastProvider';
import { NetworkSyncBridge, SocketCelebrationBridge } from './bridges';
import { SafeArea } from './SafeArea';

const persistOptions = {
  persister,
  maxAge: PERSIST_MAX_AGE,
  buster: appInfo.version,
  // Asked of every query at every change of the cache: what is never saved must not be copied each time.
  dehydrateOptions: { shouldDehydrateQuery: isWorthSaving },
  // Without a network nothing else can be shown, however late its page is opened.
  hydrateOptions: { defaultOptions: { queries: { gcTime: PERSIST_MAX_AGE } } },
};

const LazyBanner = withSuspense(
  lazyWithPreload(() => import('#/features/notifications/banner/BanniereNotification'), 'BanniereNotificationHote'),
  null,
);

interface Props {
  onRestored: () => void;
  /** Stands beside the screens, under the session and the theme. */
  splash: ReactNode;
  children: ReactNode;
}

/** Every provider around the app, in the one order that lets each read those above it. */
export function Providers({ onRestored, splash, children }: Props) {
  const restoredWell = () => {
    onRestored();
    queryClient.resumePausedMutations();
  };
  return (
    <PersistQueryClientProvider
      client={queryClient}
      persistOptions={persistOptions}
      onSuccess={restoredWell}
      onError={onRestored}
    >
      <NetworkSyncBridge />
      <SafeArea>
        <KeyboardProvider>
          <NetworkProvider>
            <ThemeProvider>
              <ReferralProvider>
                <AuthProvider>
                  <SocketProvider>
                    <TypingProvider>
                      <ActiveConversationProvider>
                        <DMSocketRouter />
                        <GroupSocketRouter />
                        <IncomingCallHandler />
                        <NotificationsProvider>
                          <ToastProvider>
                            <CeremonyProvider banner={<LazyBanner />} fetchBanner={LazyBanner.preload}>
                              <CelebrationProvider>
                                <FeedFreshnessProvider>
                                  <SocketCelebrationBridge />
                                  <ParrainageEnAttente />
                                  {children}
                                </FeedFreshnessProvider>
                              </CelebrationProvider>
                            </CeremonyProvider>
                          </ToastProvider>
                          {splash}
                        </NotificationsProvider>
                      </ActiveConversationProvider>
                    </TypingProvider>
                  </SocketProvider>
                </AuthProvider>
              </ReferralProvider>
            </ThemeProvider>
          </NetworkProvider>
        </KeyboardProvider>
      </SafeArea>
    </PersistQueryClientProvider>
  );
}
