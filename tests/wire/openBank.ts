import { onTestFinished, vi } from 'vitest';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { addViews, forgetFeatures } from '#frame/start/registry';
import { ViewMgr } from '#frame/window/ViewMgr';
import { LoginProxy } from '#login/account/LoginProxy';
import { ServersVO } from '#login/account/ServersVO';
import { http } from '#net/HttpClient';
import { type OrderToPay, PayProxy } from '#shop/pay/PayProxy';
import { SDKCmd } from '#shop/pay/SDKCmd';
import type { TestGame } from '../../backend/testing';

/** Lets the client pay, over a line that can lose a request or a reply. */
export async function openBank(game: TestGame) {
  const { resourcesUpdateConfigV3 } = await game.post('/infocenter/static3/x/upgrade/json/main/y.json');
  LoginProxy.re.allConfig = resourcesUpdateConfigV3;
  ServersVO.curServer = { getId: () => 1 } as never;
  AppFacade.it.registerCommand(NotifyName.SDK_Call_Recharge, SDKCmd);
  /** The bank's own book: what each order has cost its buyer, by player and order. */
  const bank = new Map<string, number>();
  const line = { loses: () => false };
  vi.spyOn(http, 'post').mockImplementation(async (url, body) => {
    if (line.loses()) throw new Error('the request is lost');
    const { text } = (await game.backend.http(new URL(url).pathname, body))!;
    const { custom, payAmount, playerId } = Object.fromEntries(new URLSearchParams(body));
    if (custom && JSON.parse(text).code === 1) bank.set(`${playerId} ${custom}`, Number(payAmount));
    if (line.loses()) throw new Error('the reply is lost');
    return text;
  });
  /** Orders for which the player has been asked how he pays. */
  const asked: Required<OrderToPay>[] = [];
  addViews({ windows: [{ NAME: 'PayToken' } as never] });
  onTestFinished(forgetFeatures);
  vi.spyOn(ViewMgr.it, 'push').mockImplementation((_window, order) => void asked.push(order as never));
  void PayProxy.re.requestPayProducts();
  return { bank, asked, line };
}
