/** A phone reads its screen by place. */
export const useReadingOrder = (_list: unknown) => {};
