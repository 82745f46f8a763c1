import { fieldsOf, isRow, listOf, numberOf, type Row, withTexts } from '#/core/api/servedRows';
import { readEvent, withOutcomeFigures } from '#/features/events/readEvent';
import { isKlash } from '#/features/wall/api/wallAnswers';
import type { Status, StatusArchiveItem, StatusTrayEntry } from './status';

const SHOWN = ['type', 'content', 'createdAt', 'expiresAt', 'imageUrl', 'imageBlurhash', 'audioUrl', 'transcription'];

const authorOf = (served: unknown) => withTexts(fieldsOf(served), ['username', 'avatarUrl', 'avatarBlurhash']);

/** What is broken of a status counts as absent, so that the rest of it still shows. */
export function readStatus(served: Row): Status {
  const { author, event, feedPost, wallBet, originalStatus, sonicSticker, poll, bet, challenge, waveform } = served;
  return {
    ...withTexts(served, SHOWN),
    author: isRow(author) ? authorOf(author) : undefined,
    event: readEvent(event),
    wallBet: isKlash(wallBet) ? wallBet : null,
    feedPost: isRow(feedPost)
      ? { ...withTexts(feedPost, ['content', 'imageUrl']), author: authorOf(feedPost.author) }
      : null,
    originalStatus: isRow(originalStatus) ? readStatus(originalStatus) : null,
    sonicSticker: isRow(sonicSticker)
      ? withTexts(sonicSticker, ['name', 'visualUrl', 'thumbnailUrl', 'audioUrl'])
      : null,
    poll: isRow(poll) ? withOutcomeFigures(poll) : null,
    bet: isRow(bet) ? withTexts(bet, ['issue', 'status']) : null,
    challenge: isRow(challenge) ? withTexts(challenge, ['issue', 'status']) : null,
    waveform: listOf(waveform).filter(Number.isFinite),
  } as Status;
}

export function readTrayLine(served: Row): StatusTrayEntry {
  const { author, latestPreview } = served;
  return {
    ...withTexts(served, ['latestAt', 'latestType', 'latestPreviewUrl']),
    author: authorOf(author),
    latestPreview: isRow(latestPreview) ? withTexts(latestPreview, ['type', 'thumbUrl', 'caption', 'title']) : null,
  } as unknown as StatusTrayEntry;
}

export function readMemory(served: Row): StatusArchiveItem {
  const { event, viewCount, reactionCount, votesA, votesB } = served;
  return {
    ...withTexts(withOutcomeFigures(served), SHOWN),
    event: withTexts(fieldsOf(event), ['title']),
    viewCount: numberOf(viewCount),
    reactionCount: numberOf(reactionCount),
    votesA: numberOf(votesA),
    votesB: numberOf(votesB),
  } as unknown as StatusArchiveItem;
}
