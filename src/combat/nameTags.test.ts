import { expect, test } from 'vitest';
import type { ActorSprite } from './actor/ActorSprite';
import { nameTagOf } from './nameTags';

test('while the player attacks nobody, no name stands over the pet, which belongs to nobody', () => {
  const pet = { playerId: 0, camp: 5, selfActor: true, scene: null, context: null };
  expect(nameTagOf(pet as unknown as ActorSprite)).toBeNull();
});
