import '#engine/headless';
import { beforeEach, expect, test, vi } from 'vitest';
import { pass, tap } from '#engine/testing';
import { services } from '#frame/services';
import { EGameTipType, GameTipArgs, type GameTipWindow } from '#frame/ui/GameTipArgs';
import { CommonProxy } from '#frame/values/CommonProxy';
import { openWindow } from '#frame/window/openWindow';
import { ViewMgr } from '#frame/window/ViewMgr';
import { opened, openViews } from '../testing';
import type { AgreementDialog } from './AgreementDialog';
import type { GameTipCom } from './GameTipCom';
import type { GameTipRule } from './GameTipRule';

beforeEach(() => openViews(CommonProxy));

async function ask<T>(window: GameTipWindow, fields: Partial<GameTipArgs>): Promise<T> {
  openWindow(window, GameTipArgs.create(fields));
  return opened<T>(window);
}

test('the answer is heard at once, the end when the dialog has gone', async () => {
  const heard: string[] = [];
  const fields = {
    content: '修好它吗？',
    hideCloseBtn: true,
    confirmCb: () => heard.push('yes'),
    cancelCb: () => heard.push('no'),
    closeCb: () => heard.push('closed'),
  };
  const { view } = await ask<GameTipCom>('GameTipCom', fields);
  expect([view.lblTitle.text, view.lblContent.text, view.btnCancel.label, view.btnConfirm.label]).toEqual([
    '温馨提示',
    '修好它吗？',
    '取消',
    '确认',
  ]);
  expect([view.btnClose.visible, view.cbTips.visible, view.btnCancel.left, view.btnConfirm.right]).toEqual([
    ...[false, false, 93, 93],
  ]);
  for (const button of [view.btnConfirm, view.btnConfirm, view.btnCancel]) tap(button);
  expect(heard).toEqual(['yes']);
  await pass(400);
  expect(heard).toEqual(['yes', 'closed']);
  expect(ViewMgr.it.names).toEqual([]);
});

test('an answer may ask the next question; each question has its own end', async () => {
  const heard: string[] = [];
  const question = (name: string, confirmCb = () => {}) =>
    GameTipArgs.create({ content: name, confirmCb, closeCb: () => heard.push(name) });
  openWindow(
    'GameTipCom',
    question('first', () => openWindow('GameTipCom', question('next'))),
  );
  const { view } = await opened<GameTipCom>('GameTipCom');
  tap(view.btnConfirm);
  await pass(400);
  expect([view.lblContent.text, heard]).toEqual(['next', ['first']]);
  tap(view.btnConfirm);
  await pass(400);
  expect([heard, ViewMgr.it.names]).toEqual([['first', 'next'], []]);
});

test('with one button it stands in the middle, and nothing beside it closes the dialog', async () => {
  const window = await ask<GameTipCom>('GameTipCom', { isSingleBtn: true, closeOnSide: true });
  const { btnConfirm, btnCancel } = window.view;
  expect([btnConfirm.centerX, btnCancel.visible, window.isCloseOnSide()]).toEqual([0, false, false]);
  openWindow('GameTipCom', GameTipArgs.create({ content: 'another' }));
  await pass(50);
  expect([window.view.lblContent.text, btnConfirm.right, window.isCloseOnSide()]).toEqual(['another', 93, true]);
});

test('who does not want to be asked again is remembered by the server', async () => {
  vi.spyOn(services.player, 'lastOfflineTime').mockReturnValue(123);
  const save = vi.spyOn(CommonProxy.re, 'sendPlayerAppendInfoSave').mockResolvedValue();
  const { view } = await ask<GameTipCom>('GameTipCom', { thisLoginTipType: 'sale' });
  expect([view.cbTips.visible, view.cbTips.selected]).toEqual([true, false]);
  tap(view.cbTips);
  tap(view.cbTips);
  expect(save.mock.calls).toEqual([
    ['sale', '123'],
    ['sale', '0'],
  ]);
  vi.restoreAllMocks();
});

test('long texts scroll', async () => {
  const content = '规则<br>'.repeat(60);
  const rule = await ask<GameTipRule>('GameTipRule', { type: EGameTipType.Rule, content, isSingleBtn: true });
  expect(rule.view.panel.vScrollBar!.max).toBe(rule.view.htmlContent.contextHeight - rule.view.panel.height);
  expect([rule.isCloseOnSide(), rule.view.btnClose.visible]).toEqual([true, true]);
  const agreement = await ask<AgreementDialog>('AgreementDialog', { title: '', closeOnSide: false });
  expect([agreement.view.lblTitle.text, agreement.isCloseOnSide()]).toEqual(['用户协议与隐私政策', false]);
});

test('a dialog is as high as its text, up to a page that scrolls; the next text finds the whole page again', async () => {
  const { view } = await ask<GameTipRule>('GameTipRule', { type: EGameTipType.Rule, content: '一行' });
  const [low, lowPage] = [view.height, view.panel.height];
  const long = Array.from({ length: 60 }, (_, line) => `第${line}条`).join('<br>');
  const heights: number[] = [];
  for (const content of [long, '一行', long]) {
    openWindow('GameTipRule', GameTipArgs.create({ type: EGameTipType.Rule, content }));
    await pass(50);
    heights.push(view.height);
  }
  expect(heights[0]).toBeGreaterThan(low + 300);
  expect(heights).toEqual([heights[0], low, heights[0]]);
  expect([lowPage < view.panel.height, view.panel.height < view.htmlContent.height]).toEqual([true, true]);
});
