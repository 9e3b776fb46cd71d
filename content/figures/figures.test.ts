import { expect, test } from 'vitest';
import { skeletonOf } from './figure/Figure';
import { figures } from './figures';

const fight = ['idle', 'move', 'attack', 'skill1', 'skill2', 'dead'];

// The game plays these by name, and what stands on the map also by number.
test.each([
  ['hero/beilu', [...fight, 'zuoqi', '1baoxiang', '2kanshu', '3wakuang']],
  ['monster/kulou', fight],
  ['monster/xie', fight],
  ['pet/yingwu', ['idle', 'move']],
  ['mount/liehu', ['idle', 'move', 'idle_hou', 'idle_qian', 'move_hou', 'move_qian']],
  ['npc/cunzhang', ['idle', 'greet', 'wait', 'move']],
  ['npc/shangdian', ['idle', 'open', 'locked']],
  ['chuansong', ['chu', 'ru']],
  ['map/baoxiang', ['idle', 'open', 'opened']],
])('%s has the animations that the game plays, and all that they move', async (path, names) => {
  const { animations, bones, slots } = skeletonOf(await figures[path]());
  expect(animations.map(({ name }) => name)).toEqual(names);
  const boneNames = bones.map(({ name }) => name);
  bones.forEach(({ parent }, index) => {
    if (parent) expect(boneNames.slice(0, index)).toContain(parent);
  });
  for (const { name, duration, events = [], ...moved } of animations) {
    expect(boneNames).toEqual(expect.arrayContaining(Object.keys(moved.bones ?? {})));
    expect(slots.map(slot => slot.name)).toEqual(expect.arrayContaining(Object.keys(moved.slots ?? {})));
    for (const tracks of Object.values(moved.bones ?? {}))
      for (const keys of Object.values(tracks)) expect(keys).toEqual([...keys].sort(([a], [b]) => a - b));
    if (/attack|skill/.test(name)) expect(events).toEqual([[expect.any(Number), 'hit']]);
    for (const [time] of events) expect(time).toBeLessThan(duration);
  }
});
