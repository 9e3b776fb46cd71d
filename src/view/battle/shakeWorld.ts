import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import { MapFacade } from '#world/facade/MapFacade';

/** Of one swing, there and back, in ms. */
const swing = 50;

const shaking = { reach: 0, length: 0, begun: 0 };

/** The world trembles, what lies over it stays. A weaker shake does not end a stronger one. */
export function shakeWorld(reach: number, ms: number) {
  const { begun, length, reach: present } = shaking;
  if (clock.now < begun + length && reach < present) return;
  Object.assign(shaking, { reach, length: ms, begun: clock.now });
  clock.frameLoop(1, shaking, tremble);
}

function tremble() {
  const world = MapFacade.it.objLayer?.parent as Node | null | undefined;
  const passed = clock.now - shaking.begun;
  const isOver = passed >= shaking.length;
  if (isOver || !world) clock.clear(shaking, tremble);
  if (!world || world.destroyed) return;
  const reach = isOver ? 0 : shaking.reach * (1 - passed / shaking.length);
  const turn = (passed / swing) * Math.PI * 2;
  world.pivot.set(reach * Math.sin(turn), reach * 0.6 * Math.cos(turn * 1.3));
}
