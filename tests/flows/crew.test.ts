import { expect, test } from 'vitest';
import { item } from '../../content/tables/ids';
import { openGame, type Player } from '../browser';
import { enter } from './enter';
import { travel } from './travel';

const [level, star, equip, skill] = [202, 203, 204, 205];

/** The crew can be managed from now on, and the news of it has been read. */
async function openCrew(player: Player) {
  for (const fnId of [200, 201, level, star, equip, skill]) await player.backend('openTipShow', String(fnId));
  // The button is announced, and flies to its place.
  const open = async () => {
    await player.tap('fn#200');
    return player.windows();
  };
  await expect.poll(open, { interval: 1000 }).toEqual(['MainView', 'GeneralMain']);
}

/** Heroes who stand on the map, as the back end knows them. */
async function onMap(player: Player): Promise<number> {
  const { sprites } = (await player.backend('whereabouts')) as { sprites: { type: number }[] };
  return sprites.filter(({ type }) => type === 1).length;
}

test('a hero rises until he needs a star, wears the best there is and steps out of the line-up', async () => {
  const player = await openGame();
  await enter(player);
  await travel(player, 2);
  const [shards, gold] = [item('hero/beilu'), item('gold')];
  await player.backend('addItem', `1_${gold}_40#1_${item('meat')}_60#1_${item('hero/luosha')}_1`);
  await openCrew(player);
  await player.shot('crew');
  expect(await player.texts()).toEqual(expect.arrayContaining(['上阵船员', '(2/3)', '可上阵']));

  await player.tap(`hero#${shards}`);
  const { x, y, width, height } = await player.see('btnLevel');
  await player.page.mouse.click(x + width / 2, y + height / 2, { clickCount: 2 });
  await player.idle();
  expect(await player.texts()).toContain('LV.2'); // and not LV.3: the second tap came too early
  await player.shot('hero-level');
  await player.hear('金币不足', () => player.tap('btnLevel'));

  await player.backend('addItem', `1_${gold}_900000#1_${item('meat')}_900000`);
  while (await player.find('btnLevel')) await player.tap('btnLevel');
  expect(await player.texts()).toEqual(expect.arrayContaining(['LV.20', '2星后可升级']));
  await player.backend('addItem', `1_${shards}_10#1_${item('star-stone')}_2`);
  await player.tap(`fn#${star}`);
  await player.tap('btnStar');
  await player.shot('hero-star');
  await player.tap(`fn#${level}`);
  expect(await player.find('btnLevel')).not.toBeNull();

  await player.backend('generalMax');
  await player.backend('addEquip', '1_5030111_1#1_5030115_1#1_5040123_1');
  await player.tap(`fn#${equip}`);
  await player.tap('btnDress');
  expect(await player.texts()).not.toContain('武器');
  await player.shot('equipment');
  await player.hear('无可穿戴装备', () => player.tap('btnDress'));

  await player.tap('btnDown');
  await expect.poll(() => player.windows()).toEqual(['MainView', 'GeneralMain']);
  await expect.poll(() => onMap(player)).toBe(2); // of three

  await player.page.reload();
  await enter(player, 'anne', 'btnLogin');
  await player.tap('fn#200');
  expect(await player.texts()).toEqual(expect.arrayContaining(['(2/3)', 'LV.100']));
});
