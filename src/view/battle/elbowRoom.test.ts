import { expect, test } from 'vitest';
import type { Sprite } from '#combat/actor/Sprite';
import { ESpriteType } from '#combat/enums';
import { Node } from '#engine/Node';
import { pass } from '#engine/testing';
import { giveRoom } from './elbowRoom';

const stand = (type: ESpriteType, x: number, y: number, isBoss = false) => {
  const display = new Node();
  return { type, x, y, isBoss, display, isDead: () => false } as unknown as Sprite & {
    x: number;
    y: number;
    display: Node;
  };
};

test('heroes behind a boss are drawn before him, and where they stand once he has gone', () => {
  const boss = stand(ESpriteType.Monster, 500, 500, true);
  boss.display.zOrder = boss.y;
  const [far, near, beside] = [420, 460, 430].map((y, index) => stand(ESpriteType.Actor, [500, 560, 800][index], y));
  const orderOf = (...sprites: { display: Node }[]) => sprites.map(({ display }) => display.zOrder);
  giveRoom([far, near, beside, boss]);
  const [first, second, third, last] = orderOf(boss, far, near, beside);
  expect([first < second, second < third, last]).toEqual([true, true, beside.y]);
  giveRoom([far, near]);
  expect(orderOf(far, near)).toEqual([far.y, near.y]);
});

test('two heroes are seen beside each other also after one has walked past the other', async () => {
  const [stays, walks] = [stand(ESpriteType.Actor, 500, 500), stand(ESpriteType.Actor, 540, 530)];
  const look = async (frames: number) => {
    for (let frame = 0; frame < frames; frame++) {
      await pass();
      giveRoom([stays, walks]);
    }
  };
  await look(90);
  for (; walks.x > 435; walks.x -= 4, walks.y -= 3) await look(1);
  await look(90);
  const [one, other] = [stays, walks].map(({ x, y, display }) => ({ x: x - display.pivot.x, y: y - display.pivot.y }));
  expect(one.x - other.x).toBeGreaterThan(60);
  expect(Math.hypot(one.x - other.x, one.y - other.y)).toBeLessThan(100); // each is back at his own place
});
