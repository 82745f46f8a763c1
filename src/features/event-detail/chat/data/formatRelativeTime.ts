import { serverNow } from '#/core/serverClock';

/** How long ago, in as few characters as possible. */
export function formatRelativeTime(iso: string): string {
  const seconds = Math.floor((serverNow() - Date.parse(iso)) / 1000);
  if (seconds < 60) return "À l'instant";
  const minutes = Math.floor(seconds / 60);
  if (minutes < 60) return `${minutes}min`;
  const hours = Math.floor(minutes / 60);
  return hours < 24 ? `${hours}h` : `${Math.floor(hours / 24)}j`;
}
