import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { monitoring } from '#/platform/monitoring';
import { whenAdmitted } from '#/ui/sheets/heldWindows';
import { withoutWindows } from '#/ui/sheets/openWindows';

const EVERY_MS = 50;
const TRIES = 30;

/** A link may come before there is a screen to put it on. Dropped when none appears in time. */
export function navigateWhenReady(navigation: { isReady: () => boolean }, go: () => void, tries = TRIES) {
  if (navigation.isReady()) {
    const session = generationDeSession();
    // Under the app lock a chat would count as read, and a status would play out loud.
    whenAdmitted(() => withoutWindows(() => sessionToujours(session) && go()));
    return;
  }
  if (tries > 0) {
    setTimeout(() => navigateWhenReady(navigation, go, tries - 1), EVERY_MS);
    return;
  }
  monitoring.breadcrumb({
    category: 'deeplink',
    level: 'warning',
    message: 'NavigationRef never ready (1500ms timeout), deep link dropped',
  });
}
