import { logShareFailure } from '#/core/links/shareText';
import { type CaptureOptions, viewCapture } from '#/platform/capture';
import { fileShare } from '#/platform/fileShare';

/** The ref of a mounted view that has `collapsable={false}`. */
export interface ViewHandle {
  readonly current: object | null;
}

/** The address of a temporary picture of the view, or null when none can be made. */
export async function captureViewAsImage({ current: view }: ViewHandle, options: Partial<CaptureOptions> = {}) {
  if (!view) return null;
  try {
    return await viewCapture.toFile(view, { format: options.format || 'png', quality: options.quality || 1 });
  } catch (failure) {
    logShareFailure('[Share] Error capturing view:', failure);
    return null;
  }
}

async function shareAsFile(uri: string, dialogTitle: string) {
  try {
    if (!(await fileShare.isAvailable())) return false;
    await fileShare.open(uri, { mimeType: 'image/png', UTI: 'public.png', dialogTitle });
    return true;
  } catch (failure) {
    logShareFailure('[Share] Error sharing image:', failure);
    return false;
  }
}

/** Answers whether it was shared; a failure counts as a no. */
export const shareImage = (uri: string, title?: string) => shareAsFile(uri, title || 'Partager');

export async function shareViewAsImage(view: ViewHandle, title?: string) {
  const uri = await captureViewAsImage(view);
  return uri !== null && shareImage(uri, title);
}
