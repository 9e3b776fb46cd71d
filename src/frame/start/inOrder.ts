/** Those that have a place come first, in its order. The others follow by their names, whichever was there first. */
export function inOrder(places: readonly string[], names: readonly string[]): string[] {
  const others = names.filter(name => !places.includes(name)).sort();
  return [...places.filter(name => names.includes(name)), ...others];
}
