export function arraySwap<T>(list: T[], one: number, other: number) {
  [list[one], list[other]] = [list[other], list[one]];
}

/** Puts a value into a sorted list, behind its equals. */
export function sortedInsert<T>(list: T[], value: T, compare: (one: T, other: T) => number): T[] {
  const place = list.findIndex(entry => compare(entry, value) > 0);
  list.splice(place < 0 ? list.length : place, 0, value);
  return list;
}

/** Rows by their group, the groups in ascending order. */
export function grouped<R>(rows: readonly R[], groupOf: (row: R) => number): Map<number, R[]> {
  const groups = new Map<number, R[]>();
  for (const row of rows) {
    const group = groups.get(groupOf(row));
    if (group) group.push(row);
    else groups.set(groupOf(row), [row]);
  }
  return new Map([...groups].sort(([one], [other]) => one - other));
}
