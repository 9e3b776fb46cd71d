import type { Figure, PartSheet } from '../figure/Figure';
import type { Part } from '../figure/Part';
import { type Steps, thing } from '../things/thing';
import type { Layer } from './layers';

type Layers = (Layer | Layer[])[];

/** An effect is made of layers, the rearmost first. Their pictures are its own parts, else those of the shared sheets. */
export interface Effect {
  duration: number;
  layers: Layers;
  parts?: Record<string, Part>;
  /** Half the width, and the height above the origin; 0 for what lies around it. */
  size?: [side: number, height: number];
}

/** An effect with several animations, in the order of their numbers. */
export interface Effects extends Omit<Effect, 'duration' | 'layers'> {
  animations: Record<string, [duration: number, layers: Layers]>;
}

const ownerOf = (part: string, sheets: PartSheet[]) => sheets.find(({ parts }) => parts[part])?.path;

const hidden: Steps = [[0, { alpha: 0 }]];

export function effectFigure(source: Effect | Effects, path: string, sheets: PartSheet[]): Figure {
  const { parts = {}, size: [side, height] = [70, 140] } = source;
  const animations =
    'animations' in source ? source.animations : { play: [source.duration, source.layers] as [number, Layers] };
  const layers = Object.entries(animations).flatMap(([animation, [, list]]) =>
    list.flat().map((layer, index) => ({ ...layer, animation, name: `${animation}${index}` })),
  );
  const figure = thing({
    path,
    parts,
    pieces: Object.fromEntries(
      layers.map(({ steps: _, animation: __, name, part, ...piece }) => [
        name,
        { ...piece, part: parts[part] ? part : `${ownerOf(part, sheets)}/${part}` },
      ]),
    ),
    animations: Object.fromEntries(
      Object.entries(animations).map(([animation, [duration]]) => [
        animation,
        [
          duration,
          Object.fromEntries(layers.map(layer => [layer.name, layer.animation === animation ? layer.steps : hidden])),
        ],
      ]),
    ),
    bounds: { x: -side, y: -(height || side), width: 2 * side, height: height || 2 * side },
  });
  const used = new Set(figure.slots.map(({ part }) => part.split('/')[0]));
  return { ...figure, borrows: sheets.filter(sheet => used.has(sheet.path)) };
}
