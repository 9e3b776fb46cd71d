export function arraySwap<T>(list: T[], one: number, other: number) {
  [list[one], list[other]] = [list[other], list[one]];
}

/** Puts a value into a sorted list, behind its equals. */
export function sortedInsert<T>(list: T[], value: T, compare: (one: T, other: T) => number): T[] {
  const place = list.findIndex(entry => compare(entry, value) > 0);
  list.splice(place < 0 ? list.length : place, 0, value);
  return list;
}
