const PATIENCE_MS = 8000;

/** Fails when the video can't be read, or stays silent. */
export function reported(video: HTMLVideoElement, event: 'loadedmetadata' | 'seeked') {
  return new Promise<HTMLVideoElement>((resolve, reject) => {
    const fail = () => reject(new Error('The video cannot be read.'));
    video.onerror = fail;
    setTimeout(fail, PATIENCE_MS);
    video.addEventListener(event, () => resolve(video), { once: true });
  });
}

/** A browser's video that nobody sees, once its length and size are known. */
export function openVideo(uri: string) {
  const video = Object.assign(document.createElement('video'), { muted: true, playsInline: true, preload: 'auto' });
  video.src = uri;
  return reported(video, 'loadedmetadata');
}
