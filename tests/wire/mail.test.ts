import '#engine/headless';

import { beforeEach, expect, test, vi } from 'vitest';
import { EEmailState } from '#frame/enums/shared';
import { RefLoader } from '#frame/tables/RefLoader';
import { UIUtil } from '#frame/ui/UIUtil';
import { EmailProxy } from '#social/email/EmailProxy';
import { EEmailType } from '#social/email/EmailVO';
import { allTables } from '../../content/tables/all';
import { item } from '../../content/tables/ids';
import { startLocalGame } from './LocalGame';

const dialog = vi.spyOn(UIUtil, 'showRewardGetTip');
beforeEach(() => void dialog.mockReset());

const start = async () => {
  const { client, game } = await startLocalGame({ proxies: [EmailProxy] });
  RefLoader.it.put(allTables());
  const { re } = EmailProxy;
  const write = async (argument: string) => {
    game.backend.command('addMail', argument);
    await client.pass(100);
  };
  return { client, game, write, finish: client.finish.bind(client), re };
};

test('letters of both kinds are read, emptied at once and thrown away', async () => {
  const { write, finish, re } = await start();
  await write(`1_${item('gold')}_500`);
  await write('两只螃蟹向你问好');
  const letters = () => [...re.getEmails(EEmailType.none), ...re.getEmails(EEmailType.special)];
  expect(letters().map(each => [each.type, each.needReward()])).toEqual([
    [EEmailType.none, false],
    [EEmailType.special, true],
    [EEmailType.special, true],
  ]);
  const [word] = letters();
  await finish(re.sendEmailRead(word.emailId));
  expect(word.needRP()).toBe(false);
  await finish(re.sendEmailReceive());
  expect(letters().map(({ state }) => state)).toEqual([EEmailState.Read, EEmailState.Received, EEmailState.Received]);
  expect(dialog.mock.calls[0][0]).toHaveLength(2);
  await expect(finish(re.sendEmailReceive())).rejects.toThrow();
  await finish(re.sendEmailDelete());
  expect(letters()).toEqual([]);
});

test('what holds something is not thrown away, and is gone when its time is over', async () => {
  const { client, game, write, finish, re } = await start();
  await write(`1_${item('gold')}_500`);
  await finish(re.sendEmailDelete());
  const letters = () => re.getEmails(EEmailType.special);
  expect(letters()).toHaveLength(2);
  game.backend.command('clock', 8 * 24 * 3_600_000);
  await client.pass(100);
  const [expired] = letters();
  await expect(finish(re.sendEmailReceive(expired.emailId))).rejects.toThrow();
  await finish(re.sendEmailList());
  expect(letters()).not.toContainEqual(expect.objectContaining({ emailId: expired.emailId }));
});
