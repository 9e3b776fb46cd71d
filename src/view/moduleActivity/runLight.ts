import { clock } from '#engine/clock';
import { Image } from '#engine/controls/Image';
import type { Node } from '#engine/Node';
import { SoundMgr } from '#frame/sound/SoundMgr';

/** From one to the next, at first and at last; and how long it rests on the one where it stays; ms. */
const [fastest, slowest, rest] = [30, 130, 320];
const size = 190;

const wait = (ms: number) => new Promise<void>(resolve => void clock.after(ms, resolve));

/** A light runs once round whatever stands in a ring, slower and slower, and stays at one of them. */
export async function runLight(ring: Node, goal: Node) {
  const middle = { x: ring.width / 2, y: ring.height / 2 };
  const angle = ({ x, y, width, height }: Node) => Math.atan2(y + height / 2 - middle.y, x + width / 2 - middle.x);
  const places = ring.nodes.filter(({ visible }) => visible).sort((one, other) => angle(one) - angle(other));
  const way = [...places, ...places.slice(0, places.indexOf(goal) + 1)];
  const light = ring.addChildAt(new Image(), 0);
  Object.assign(light, { skin: 'ui/effect/burst.png', width: size, height: size, mouseEnabled: false });
  for (const [index, { x, y, width, height }] of way.entries()) {
    if (light.destroyed) return; // the window has been closed
    light.position.set(x + (width - size) / 2, y + (height - size) / 2);
    SoundMgr.it.playSound('ratchet');
    const late = Math.max(0, index - way.length + 6) / 6;
    await wait(fastest + (slowest - fastest) * late);
  }
  await wait(rest);
  if (!light.destroyed) light.destroy();
}
