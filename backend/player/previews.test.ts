import { expect, test } from 'vitest';
import { EFnId } from '#frame/enums/EFnId';
import { CmdCode } from '#net/CmdCode';
import { ErrorCode } from '../ErrorCode';
import { TestGame } from '../testing';

test('a preview pays when its function is open, and once', async () => {
  const player = await new TestGame().enter();
  const claim = (refId: number) => player.refusal(CmdCode.FuncPreview, { refId });
  expect([claim(EFnId.Bag), claim(EFnId.Recruit)]).toEqual([ErrorCode.NotFound, ErrorCode.NotAllowed]);
  player.ask(CmdCode.GmCommand, { command: 'openTipShow', arg: String(EFnId.Recruit) });
  const { rewards } = player.ask(CmdCode.FuncPreview, { refId: EFnId.Recruit });
  expect(rewards).toHaveLength(1);
  expect(claim(EFnId.Recruit)).toBe(ErrorCode.AlreadyTaken);
});
