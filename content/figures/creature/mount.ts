// Mounts carry a rider between two layers: the animal behind, and in front the saddle cloth that hides the legs.
import type { AnimationData } from '../../../src/engine/load/formats';
import { clay, line, shape } from '../figure/clay';
import { type Colour, colours, darker } from '../figure/colours';
import type { Figure, PartSheet } from '../figure/Figure';
import { type Creature, creature } from './creature';

export interface Mount extends Creature {
  /** Where the rider sits, in the emoji. */
  seat: [x: number, y: number];
  cloth: Colour;
}

/** How high the hip of a rider is above his origin. */
const hip = 30;

const place = ({ size, seat: [x, y], feet: [left, top] = [128, 238] }: Mount) => ({
  x: ((x - left) * size) / 256,
  y: ((y - top) * size) / 256,
});

/** "scale_x_y": where the rider's feet are put, as the table of mounts wants it. */
export function ridePosition(mount: Mount): string {
  const { x, y } = place(mount);
  return `1_${Math.round(x)}_${Math.round(y + hip)}`;
}

export async function mountFigure(mount: Mount, options: { path: string; tools: PartSheet }): Promise<Figure> {
  const figure = await creature(mount, { ...options, peaceful: true });
  const cloth = colours[mount.cloth];
  const animal = figure.slots.map(({ part, name = part }) => name);
  figure.parts.saddle = {
    box: [-50, -20, 100, 90],
    shapes:
      clay(4, shape('M-29 -8Q0 4 29 -8Q38 6 37 26Q24 44 0 45Q-24 44 -37 26Q-38 6 -29 -8Z', cloth)) +
      clay(1, line('M-36 25Q-24 41 0 42Q24 41 36 25', colours.gold, 4.5)) +
      clay(2, shape('M-31 -12Q0 0 31 -12Q35 -3 28 -1Q0 11 -28 -1Q-35 -3 -31 -12Z', darker(cloth, 0.4))) +
      clay(1, shape('M0 13L8 22L0 31L-8 22Z', colours.gold)),
  };
  figure.slots.push({ part: 'saddle', bone: 'body', ...place(mount) });
  const [idle, move] = figure.animations;
  figure.animations = [
    idle,
    move,
    ...[idle, move].flatMap(whole => [without(whole, 'hou', ['saddle']), without(whole, 'qian', animal)]),
  ];
  return figure;
}

const without = (whole: AnimationData, layer: string, hidden: string[]): AnimationData => ({
  ...whole,
  name: `${whole.name}_${layer}`,
  slots: Object.fromEntries(hidden.map(slot => [slot, { alpha: [[0, 0]] }])),
});
