import { useBalanceSocket } from '#/core/live/useBalanceSocket';
import { useBetPlacedUpdates } from '#/core/live/useBetPlacedUpdates';
import { useBetPoolPhaseUpdates } from '#/core/live/useBetPoolPhaseUpdates';
import { useBetUpdates } from '#/core/live/useBetUpdates';
import { useEventResolutionSocket } from '#/core/live/useEventResolutionSocket';
import { useEventStatusSocket } from '#/core/live/useEventStatusSocket';
import { useGroupMembershipSocket } from '#/core/live/useGroupMembershipSocket';
import { useNewEventsSocket } from '#/core/live/useNewEventsSocket';
import { useNotificationSocket } from '#/core/live/useNotificationSocket';
import { useXPSocket } from '#/core/live/useXPSocket';
import { useNetworkStatusSync } from '#/core/network/useNetworkStatusSync';
import { useSnapshotSync } from '#/core/sync/useSnapshotSync';
import { usePrefetchAfterLogin } from '#/features/discussions/usePrefetchAfterLogin';
import { useFeedRealtime } from '#/features/feed/live/useFeedRealtime';
import { useStatusRealtime } from '#/features/status/useStatusRealtime';
import { useClientCapabilities } from './useClientCapabilities';

// Duties that live as long as the app and draw nothing.

export function NetworkSyncBridge() {
  useNetworkStatusSync();
  return null;
}

export function SocketCelebrationBridge() {
  useBetUpdates();
  useBetPlacedUpdates();
  useBetPoolPhaseUpdates();
  useXPSocket();
  useBalanceSocket();
  useNotificationSocket();
  useEventResolutionSocket();
  useEventStatusSocket();
  useGroupMembershipSocket();
  useNewEventsSocket();
  useFeedRealtime();
  useStatusRealtime();
  useSnapshotSync();
  useClientCapabilities();
  usePrefetchAfterLogin();
  return null;
}
