import { expect, test } from 'vitest';
import { tagColours } from '#combat/nameTags';
import { stage } from '#engine/Stage';
import { freshStage } from '#engine/testing';
import { Label } from '#engine/text/Label';
import { spaceNames, watchName } from './spaceNames';

test('of names that would lie on each other one is seen, the own before all others, and the one that was there before', () => {
  freshStage();
  const nameAt = (x: number, color: string = tagColours.ally) => {
    const name = stage.addChild(new Label());
    Object.assign(name, { text: '海盐糖', fontSize: 38, color });
    name.position.set(x, 300);
    watchName(name);
    return name;
  };
  const [first, second, far] = [nameAt(100), nameAt(150), nameAt(400)];
  const seen = () => {
    spaceNames();
    return [first, second, far].map(({ alpha }) => alpha);
  };
  expect(seen()).toEqual([1, 0, 1]);
  second.x = 260;
  expect(seen()).toEqual([1, 1, 1]);
  first.x = 240;
  expect(seen()).toEqual([1, 0, 1]);
  const own = nameAt(240, tagColours.own);
  expect([...seen(), own.alpha]).toEqual([0, 0, 1, 1]);
  own.destroy();
  expect(seen()).toEqual([1, 0, 1]);
});
