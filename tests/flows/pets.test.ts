import { expect, test } from 'vitest';
import { item } from '../../content/tables/ids';
import { openGame } from '../browser';
import { closeAll, enter } from './enter';

test('an egg for the pet house: the parrot is woken, walks along, grows, and teaches the crew its skill', async () => {
  const player = await openGame();
  await enter(player);
  await player.backend('crew');
  await player.backend('mainTask', '100365');
  await player.backend('unlockNpc', '8');
  await player.backend('addItem', `1_${item('pet/yingwu')}_2#1_${item('pet-feed')}_10`);
  await closeAll(player);
  await player.page.evaluate(async () => (await game.aids()).showWindow('PetMainView'));
  await player.tap('btnAct');
  await player.tap('btnStage');
  await player.tap('btnXd');
  await player.see('btnQx');
  expect((await player.find('uiCurPet'))?.text).toBe('0/1');
  await player.shot('pets');

  await player.tap('宠物图鉴');
  for (let stage = 0; stage < 2; stage++) await player.tap('btnLevel');
  expect((await player.find('lbStage'))?.text).toBe('2');
  await player.shot('pets-handbook');

  await player.tap('宠物技能');
  const skills = (await player.find('listSkill'))!;
  await player.page.mouse.click(skills.x + 50, skills.y + 50); // the parrot's comes first
  await player.tap('btnXq');
  await player.see('学舌 LV.1');
  await player.shot('pets-skill');
});
