import { expect, test } from 'vitest';
import { EPersonalityType } from '#frame/enums/shared';
import { CmdCode } from '#net/CmdCode';
import { allTables } from '../../content/tables/all';
import { item } from '../../content/tables/ids';
import { dayLength } from '../calendar';
import { captainNames } from '../captains/captains';
import { ErrorCode } from '../ErrorCode';
import { TestGame, type TestPlayer } from '../testing';
import { profile } from './player';

const gm = (player: TestPlayer, command: string, arg: string) => player.ask(CmdCode.GmCommand, { command, arg });
const experience = 106;

test('experience raises the level, and opens functions', async () => {
  const player = await new TestGame().enter();
  const endOf = (level: number) => Number(allTables().PlayerLevelRef![level - 1].exp.split('_')[2]);
  gm(player, 'addItem', `1_${experience}_${endOf(1) - 1}`);
  expect(player.heard(CmdCode.PlayerInfoBc)).toEqual([]);
  gm(player, 'addItem', `1_${experience}_${endOf(5) + 10}`);
  const [info] = player.heard(CmdCode.PlayerInfoBc);
  expect(info.attrs).toMatchObject([{ key: 'level', int64Value: 6 }]);
  expect(player.heard(CmdCode.FuncOpenBc).flatMap(({ refIds }) => refIds)).toContain(2600);
  gm(player, 'level', '3');
  gm(player, 'addItem', `1_${experience}_1`);
  expect(player.heard(CmdCode.PlayerInfoBc).map(each => each.attrs[0].int64Value)).toEqual([6, 3]);
});

test('experience for which a title has no room waits for the next one, whatever opens on the way there', async () => {
  const player = await new TestGame().enter();
  const full = Number(allTables().PlayerLevelRef![29].exp.split('_')[2]);
  const held = () => player.ask(CmdCode.ItemCount, { refId: experience }).item.count;
  gm(player, 'addItem', `1_${experience}_${full + 20_000}`);
  expect(held()).toBe(full - 1);
  gm(player, 'doVoyage', '');
  for (const { refId } of player.ask(CmdCode.VoyageInfo).tasks)
    player.ask(CmdCode.VoyageTaskReward, { taskRefId: refId });
  player.ask(CmdCode.VoyageLevelUp);
  expect(held()).toBe(full + 20_000);
});

test('looks are worn when they are owned, and end when their time has come', async () => {
  const game = new TestGame();
  const player = await game.enter();
  const rows = allTables().PersonalityRef!;
  const [type, frames] = [EPersonalityType.AvatarFrame, rows.filter(row => row.type === EPersonalityType.AvatarFrame)];
  const { refId, cost } = frames.find(row => row.effectSecond && row.cost)!;
  expect(player.refusal(CmdCode.PersonalityUse, { type, refId })).toBe(ErrorCode.NotAllowed);
  expect(player.refusal(CmdCode.PersonalityActive, { refId })).toBe(ErrorCode.NotEnoughItems);
  gm(player, 'addItem', cost);
  expect(player.ask(CmdCode.PersonalityActive, { refId }).info.endTime).toBeGreaterThan(game.time);
  player.ask(CmdCode.PersonalityUse, { type, refId });
  game.skip(31 * 24 * 3_600_000);
  const [change] = player.heard(CmdCode.PersonalityChangeBc);
  expect(change).toMatchObject({ info: { refId, activeFlag: false } });
  expect(frames.find(row => row.refId === change.chooseInfo!.avatarFrameRefId)!.init).toBe(1);
});

test('looks that ask for a deed come by mail once it is done, only once, and wait there for whoever is away', async () => {
  const game = new TestGame();
  const player = await game.enter();
  const refId = item('look/title-captain');
  const letters = () => player.ask(CmdCode.EmailList).email.filter(({ attachment }) => attachment === `1_${refId}_1`);
  const sent = ['89', '90', '91'].map(level => {
    gm(player, 'level', level);
    return letters().length;
  });
  expect(sent).toEqual([0, 1, 1]);
  game.skip(60 * dayLength);
  player.ask(CmdCode.EmailReceive, { emailId: letters()[0].emailId });
  expect(player.ask(CmdCode.PersonalityActive, { refId }).info.activeFlag).toBe(true);
});

test('a new name is free once and nobody else has it; gift codes count once', async () => {
  const game = new TestGame();
  const player = await game.enter();
  const rename = (name: string) => player.refusal(CmdCode.PlayerChangeName, { name });
  expect([rename('a'), rename(' 海鸥'), rename('海'.repeat(13))]).toEqual(Array(3).fill(ErrorCode.BadName));
  for (const name of ['\u200b\u200b\u200b', '海\u202e鸥', '海\n鸥', '\u3164\u2800'])
    expect(rename(name), JSON.stringify(name)).toBe(ErrorCode.Explained); // nobody could read it
  expect(rename('灯塔阿婆')).toBe(ErrorCode.NameTaken);
  expect([rename('海鸥'), rename('信天翁')]).toEqual([undefined, ErrorCode.NotEnoughDiamonds]);
  expect(player.ask(CmdCode.PlayerUseCdKey, { code: ' orange' }).reward).toHaveLength(2);
  expect(player.refusal(CmdCode.PlayerUseCdKey, { code: 'ORANGE' })).toBe(ErrorCode.Explained);
  expect(player.refusal(CmdCode.PlayerUseCdKey, { code: 'constructor' })).toBe(ErrorCode.Explained);
  player.ask(CmdCode.PlayerWriteOff);
  expect((await game.enter()).playerId).not.toBe(player.playerId);
});

test('who gives no name gets one of his own, without a number while there are any', async () => {
  const game = new TestGame();
  for (let number = 1; number <= 30; number++) await game.enter(`sailor${number}`);
  const names = game.backend.world.everybody().map(player => profile(player).nickname);
  expect(new Set(names).size).toBe(30);
  expect(names.filter(name => captainNames.has(name) || /\d/.test(name))).toEqual([]);
});
