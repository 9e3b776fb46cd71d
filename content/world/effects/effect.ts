import type { Figure, PartSheet } from '../figure/Figure';
import type { Part } from '../figure/Part';
import { thing } from '../things/thing';
import type { Layer } from './layers';

/** Made of layers, the rearmost first. A piece named "gold" is taken from the light sheet, "own/x" from `parts`. */
export interface Effect {
  duration: number;
  layers: (Layer | Layer[])[];
  parts?: Record<string, Part>;
  /** Its only animation; what is played by number needs no name. */
  name?: string;
  /** Half the width, and the height above the feet. */
  size?: [number, number];
}

export function effectFigure(
  { duration, layers, parts = {}, name = 'play', size: [side, height] = [70, 140] }: Effect,
  path: string,
  light: PartSheet,
): Figure {
  const all = layers.flat();
  const figure = thing({
    path,
    parts,
    pieces: Object.fromEntries(
      all.map(({ steps: _, part, ...piece }, index) => [
        `${index}`,
        { ...piece, part: parts[part] ? part : `light/${part}` },
      ]),
    ),
    animations: { [name]: [duration, Object.fromEntries(all.map(({ steps }, index) => [`${index}`, steps]))] },
    bounds: { x: -side, y: -height, width: 2 * side, height },
  });
  return { ...figure, borrows: [light] };
}
