import { useDoor } from '#/core/navigation/doors';

/** The ways to the screens of statuses. */
export function useStatusDoors() {
  const viewer = useDoor('StatusViewer');
  const composer = useDoor('CreateStatus');
  const archive = useDoor('StatusArchiveScreen');
  const list = useDoor('StatusListScreen');
  return {
    onOpenViewer: (userId: string) => viewer({ userId }),
    onCreate: () => composer(),
    onOpenArchive: () => archive(),
    onOpenAll: () => list(),
  };
}
