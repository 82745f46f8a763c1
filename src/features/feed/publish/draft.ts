import type { VoiceRecording } from '#/features/chat/recorder/useVoiceRecorder';
import type { PronosticBody } from '#/features/feed/api/postsApi';
import { uploadPostAudio, uploadPostImage } from '#/features/feed/api/uploadsApi';
import type { PickedImage } from '#/platform/imagePicker';

export const LONGEST_POST = 280;
export const LARGEST_PHOTO = 8 * 1024 * 1024;

export interface Draft {
  /** An outcome's code. */
  issue: string | null;
  text: string;
  audio: VoiceRecording | null;
  photo: PickedImage | null;
}

export const BLANK_DRAFT: Draft = { issue: null, text: '', audio: null, photo: null };

/** The text that says why a prediction can't be published yet. */
export function missingFromDraft({ issue, text, audio, photo }: Draft) {
  if (!issue) return 'feed.selectIssueHint';
  if (!text.trim() && !audio && !photo) return 'feed.contentRequiredHint';
  return text.length > LONGEST_POST ? 'feed.contentTooLongHint' : null;
}

/** Uploads the voice note, then the photo, and answers what a post says of the draft's content. */
export async function uploadDraft({
  text,
  audio,
  photo,
}: Draft): Promise<Omit<PronosticBody, 'eventId' | 'predictedIssue'>> {
  const content = text.trim();
  const sound = audio && (await uploadPostAudio(audio.uri));
  const image = photo && (await uploadPostImage(photo.uri));
  return {
    ...(content && { content }),
    ...(sound && { audioUrl: sound.url, audioDuration: audio.duration, waveform: audio.waveform }),
    ...(image && {
      imageUrl: image.url,
      imageWidth: image.width ?? photo.width,
      imageHeight: image.height ?? photo.height,
    }),
  };
}

/** Posts that the app has made up, of a hot event or of what is being published, have other ids. */
export const isUuid = (id: string) => /^[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}$/i.test(id);
