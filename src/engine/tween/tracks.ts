/** One number on its way from a value to another. */
export interface Track {
  holder: Record<string, number>;
  name: string;
  from: number;
  to: number;
}

/** What is to be reached, by property. `scale` stands for both directions. */
export type Values = Record<string, number>;

export function tracksOf(target: object, values: Values): Track[] {
  const tracks: Track[] = [];
  const add = (holder: object, name: string, to: number) =>
    tracks.push({ holder: holder as Record<string, number>, name, from: to, to });
  for (const name in values) {
    const present = (target as Record<string, unknown>)[name];
    if (name !== 'scale' || typeof present !== 'object' || !present) add(target, name, values[name]);
    else if ('scaleX' in target) {
      add(target, 'scaleX', values.scale); // a node's own setters place it anew
      add(target, 'scaleY', values.scale);
    } else {
      add(present, 'x', values.scale);
      add(present, 'y', values.scale);
    }
  }
  return tracks;
}

/** Starts where the target is now. An unset edge (not a number) has no way to go: it takes its end value at once. */
export function begin(track: Track) {
  const present = track.holder[track.name];
  track.from = Number.isFinite(present) ? present : track.to;
}

/** `share` is eased; at the end the exact value is set. */
export function move(track: Track, share: number, atEnd: boolean) {
  track.holder[track.name] = atEnd ? track.to : track.from + (track.to - track.from) * share;
}
