/**
 * Lists are paged by place: a row that moved while the next page was asked for comes twice. It keeps its first place,
 * and says what the later page said.
 */
export const eachOnceBy = <Row>(rows: readonly Row[], idOf: (row: Row) => string): Row[] => [
  ...new Map(rows.map((row) => [idOf(row), row])).values(),
];

export const eachOnce = <Row extends { id: string }>(rows: readonly Row[]) => eachOnceBy(rows, ({ id }) => id);
