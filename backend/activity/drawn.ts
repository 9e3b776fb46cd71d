/** One of these by weight. */
export function drawn<T>(context: { random(): number }, rows: readonly T[], weightOf: (row: T) => number): T {
  let left = context.random() * rows.reduce((sum, row) => sum + weightOf(row), 0);
  return rows.find(row => (left -= weightOf(row)) < 0) ?? rows.findLast(row => weightOf(row) > 0)!;
}
