import { useState } from 'react';

/** Another number each time a page opens: as a key, it starts the page afresh and leaves it whole while it closes. */
export function useOpening(visible: boolean) {
  const [seen, setSeen] = useState({ visible, opening: 0 });
  if (seen.visible === visible) return seen.opening;
  const opening = seen.opening + Number(visible);
  setSeen({ visible, opening });
  return opening;
}
