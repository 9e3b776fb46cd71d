import { expect, test } from 'vitest';
import { installFeatures } from '#frame/start/registry';
import type { ActorSprite } from './actor/ActorSprite';
import { EInsType } from './enums';
import { nameTagOf, tagOfCamp } from './nameTags';

test('while the player attacks nobody, no name stands over the pet, which belongs to nobody', () => {
  const pet = { playerId: 0, camp: 5, selfActor: true, scene: null, context: null };
  expect(nameTagOf(pet as unknown as ActorSprite)).toBeNull();
});

test('in a fight of many crews everybody has a name, in its full size the first of each crew who stands', () => {
  installFeatures([{ fights: { [EInsType.Test]: { judged: 'crew', nameTag: tagOfCamp } } }]);
  const scene = { actors: { values: [] as object[] } };
  const join = (playerId: number, id: number) => {
    const context = { insType: EInsType.Test };
    const hero = { playerId, scene: scene as object | null, context, selfActor: playerId === 1, getID: () => id };
    scene.actors.values.push(hero);
    return hero;
  };
  const heroes = [join(1, 13), join(2, 21), join(1, 11), join(1, 12), join(2, 22)];
  const tags = () => heroes.map(hero => nameTagOf(hero as unknown as ActorSprite));
  const leaders = () => heroes.filter((_, index) => tags()[index]?.isSmall === false).map(hero => hero.getID());
  expect(tags()).not.toContain(null);
  expect(leaders()).toEqual([21, 11]);
  const [fallen] = scene.actors.values.splice(2, 1);
  (fallen as (typeof heroes)[0]).scene = null;
  expect(leaders()).toEqual([21, 12]);
  expect(tags().indexOf(null)).toBe(2);
});
