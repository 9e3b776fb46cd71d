import { expect, test } from 'vitest';
import type { ActorSprite } from './actor/ActorSprite';
import { isLeader, nameTagOf } from './nameTags';

test('while the player attacks nobody, no name stands over the pet, which belongs to nobody', () => {
  const pet = { playerId: 0, camp: 5, selfActor: true, scene: null, context: null };
  expect(nameTagOf(pet as unknown as ActorSprite)).toBeNull();
});

test('of each crew the first who stands has the name, and nobody who has fallen', () => {
  const scene = { actors: { values: [] as object[] } };
  const join = (playerId: number, id: number) => {
    const hero = { playerId, scene: scene as object | null, getID: () => id };
    scene.actors.values.push(hero);
    return hero;
  };
  const heroes = [join(1, 13), join(2, 21), join(1, 11), join(1, 12), join(2, 22)];
  const leaders = () => heroes.filter(hero => isLeader(hero as unknown as ActorSprite)).map(hero => hero.getID());
  expect(leaders()).toEqual([21, 11]);
  const [fallen] = scene.actors.values.splice(2, 1);
  (fallen as (typeof heroes)[0]).scene = null;
  expect(leaders()).toEqual([21, 12]);
});
