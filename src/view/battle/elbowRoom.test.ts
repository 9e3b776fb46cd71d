import { expect, test } from 'vitest';
import type { Sprite } from '#combat/actor/Sprite';
import { ESpriteType } from '#combat/enums';
import { Node } from '#engine/Node';
import { giveRoom } from './elbowRoom';

test('heroes behind a boss are drawn before him, and where they stand once he has gone', () => {
  const stand = (type: ESpriteType, x: number, y: number, isBoss = false) => {
    const display = new Node();
    return { type, x, y, isBoss, display, isDead: () => false } as unknown as Sprite & { display: Node };
  };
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
