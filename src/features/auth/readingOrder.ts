/** Each reading asks, once it is answered, whether it may still say how things are: not if a later one has done so. */
export function createReadingOrder() {
  let begun = 0;
  let taken = 0;
  return () => {
    begun += 1;
    const own = begun;
    return () => {
      taken = Math.max(taken, own);
      return own === taken;
    };
  };
}
