import { apiClient } from '#/core/api/apiClient';
import { path } from '#/core/api/path';
import { type FollowCounts, type FollowListPage, type FollowStatus, normaliserListeDeSuivi } from './follow';

const PAGE = 20;

export async function followUser(userId: string): Promise<unknown> {
  return (await apiClient.post(path`/social/follow/${userId}`)).data;
}

export async function unfollowUser(userId: string): Promise<void> {
  await apiClient.delete(path`/social/follow/${userId}`);
}

async function getPage(address: string, cursor: string | undefined, limit: number): Promise<FollowListPage> {
  return normaliserListeDeSuivi((await apiClient.get(address, { params: { cursor, limit } })).data);
}

export const getFollowers = (userId: string, cursor?: string, limit = PAGE) =>
  getPage(path`/social/followers/${userId}`, cursor, limit);

export const getFollowing = (userId: string, cursor?: string, limit = PAGE) =>
  getPage(path`/social/following/${userId}`, cursor, limit);

export async function getFollowStatus(userId: string): Promise<FollowStatus> {
  const { data } = await apiClient.get(path`/social/follow/status/${userId}`);
  return { isFollowing: false, isFollowedBy: false, ...data };
}

export async function getFollowCounts(userId: string): Promise<FollowCounts> {
  const { data } = await apiClient.get(path`/social/follow/counts/${userId}`);
  return { followersCount: 0, followingCount: 0, ...data };
}
