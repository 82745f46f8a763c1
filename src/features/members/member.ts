import { type Row, textOf } from '#/core/api/servedRows';

/** A member as small as lists show them. */
export interface MemberCard {
  id: string;
  username: string;
  avatar?: string;
  avatarBlurhash?: string;
}

/** Members come with their picture under one of two names. */
export const pickAvatar = ({ avatarUrl, avatar }: Row) => textOf(avatarUrl) ?? textOf(avatar);

export const pickBlurhash = ({ avatarBlurhash }: Row) => textOf(avatarBlurhash);

export const picturesOf = (row: Row) => ({ avatar: pickAvatar(row), avatarBlurhash: pickBlurhash(row) });
