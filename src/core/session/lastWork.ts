type Work = () => Promise<unknown>[];

const LONGEST_WAIT_MS = 2000;

const works = new Set<Work>();

/** Registers what a module holds back and must send while the member's token still holds. */
export const beforeSignOut = (work: Work) => void works.add(work);

/** Nothing when there is nothing to wait for. A silent server doesn't keep the member signed in. */
export function sendLastWork(): Promise<void> | undefined {
  const underWay = [...works].flatMap((work) => work());
  if (underWay.length === 0) return;
  return new Promise((resolve) => {
    const timer = setTimeout(resolve, LONGEST_WAIT_MS);
    void Promise.allSettled(underWay).then(() => {
      clearTimeout(timer);
      resolve();
    });
  });
}
