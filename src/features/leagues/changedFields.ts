/** Those fields of `after` that `before` has otherwise. */
export const changedFields = <Fields extends object>(before: Fields, after: Fields) =>
  Object.fromEntries(
    Object.entries(after).filter(([field, value]) => before[field as keyof Fields] !== value),
  ) as Partial<Fields>;
