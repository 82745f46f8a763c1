import type { Post } from '#/features/feed/post';

/** Cards of one type have the same tree, and are recycled into each other. */
export const postRowType = ({ type, imageUrl, audioUrl }: Post) =>
  `${type}${imageUrl ? '-image' : ''}${audioUrl ? '-audio' : ''}`;
