import { clock } from '#engine/clock';
import type { Button } from '#engine/controls/Button';
import type { List } from '#engine/controls/List';
import type { Node } from '#engine/Node';
import type { Stage } from '#engine/Stage';
import type { Label } from '#engine/text/Label';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { ShopLimitMs } from '#frame/texts/captions';
import { HtmlUtil } from '#frame/ui/HtmlUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { hold } from '#items/item/testing';
import { mui } from '#mui';
import { net } from '#protocol';
import { countDown, longTimeLeft } from '#view/common/countDown';
import { FoldPanel } from '#view/common/FoldPanel';
import { PagedList } from '#view/common/PagedList';
import { pay } from '#view/common/pay';
import { showAttributes } from '#view/common/showAttributes';
import { showCost } from '#view/common/showCost';
import { showLimit } from '#view/common/showLimit';
import { type Price, showPrice } from '#view/common/showPrice';
import { type RewardState, showRewards } from '#view/common/showRewards';
import { showTaskButton } from '#view/common/showTaskButton';
import type { Entry } from '../bareStage';
import { fill } from '../openContent';
import { openGame } from '../sampleGame';

const { Diamond, Gold, Wood, Meat } = EItemRefId;
const goods = (refId: number, count: number) => `1_${refId}_${count}`;
const soon = () => new Promise<void>(resolve => void clock.after(800, resolve));

/** The pieces that many screens share. Taps on the upgrade and the prices work as in the game. */
export const shared: Entry = {
  name: 'shared pieces',
  async show(stage: Stage) {
    await openGame();
    hold(Gold, 5000);
    const view = fill(stage, new mui.ui.show.ShowSharedUI());
    showFacts(view);
    showButtons(view);
  },
};

type View = mui.ui.show.ShowSharedUI;

function showFacts(view: View) {
  const now = TimeUtil.serverTime;
  countDown(view.lblTime, now + 8000, { ended: '活动已结束' });
  countDown(view.lblLong, now + 45.2 * TimeUtil.oneDayMs, { format: longTimeLeft });
  showCost(view.uiCost, goods(Diamond, 300));
  showCost(view.boxCost, `${goods(Gold, 4430)}#${goods(Wood, 20)}`);
  const now1: [string, string, number][] = [
    ['攻击', '1285', 1],
    ['生命', '8640', 2],
    ['暴击', '12%', 3],
  ];
  showAttributes(view.listAttr, now1, [
    ['攻击', '1331', 1],
    ['生命', '8960', 2],
    ['暴击', '12.5%', 3],
    ['命中', '40', 5],
  ]);
  showLimit(view.lblSome, 3, 5, { caption: ShopLimitMs.dayLimit });
  showLimit(view.lblNone, 0, 5, { caption: ShopLimitMs.weekLimit, soldOut: view.imgNone });
  view.html.innerHTML = HtmlUtil.fill('<b>{0}</b> 获得了 {1}', "</b><font color='red'>红胡子&amp;", {
    markup: HtmlUtil.color('潮汐三叉戟', '#cf2026'),
  });
}

function showButtons(view: View) {
  const parts = view as unknown as Record<string, Node>;
  let level = 1;
  const step = () => showCost(view.uiItem, goods(Gold, level * 1000), view.btnStep);
  step();
  view.btnStep.label = '升级';
  view.btnStep.on('click', () =>
    pay(view.btnStep, goods(Gold, level * 1000), async () => {
      await soon();
      hold(Gold, 5000 - level++ * 1000);
      step();
    }),
  );
  const { UnAccepted, Accepted, Achieved, Finished } = net.TaskState;
  [Accepted, Achieved, Finished, UnAccepted].forEach((state, index) => {
    showTaskButton(parts[`btnTask${index}`] as Button, state, { done: parts[`imgDone${index}`] });
  });
  const prices: Price[] = [{ currency: '¥', price: 6 }, goods(Diamond, 120), goods(Diamond, 4800), '', { ad: true }];
  prices.forEach((price, index) => void showPrice(parts[`btnPrice${index}`] as Button, price));
  const states: RewardState[] = ['plain', 'ready', 'taken', 'locked'];
  states.forEach((state, index) => {
    showRewards(parts[`listReward${index}`] as List, `${goods(Diamond, 50)}#${goods(Meat, 2000)}`, state);
  });
}

interface Place {
  rank: number;
  name: string;
  score: number;
}

type PlaceRow = Node & Record<'lblRank' | 'lblName' | 'lblScore', Label>;

function showPlace(row: PlaceRow, { rank, name, score }: Place) {
  row.lblRank.text = rank;
  row.lblName.text = name;
  row.lblScore.text = score;
}

/** Ninety places come in pages of 20; the third page is refused at first. */
export const sharedLists: Entry = {
  name: 'shared lists',
  async show(stage: Stage) {
    await openGame();
    const view = fill(stage, new mui.ui.show.ShowSharedListsUI());
    const { list, uiMine, boxFold, boxArrow, imgArrow, imgDetail } = view;
    let isRefused = false;
    const places = new PagedList<Place>(
      list,
      async (page, rows) => {
        await soon();
        if (page === 3 && !isRefused) {
          isRefused = true;
          throw 7;
        }
        const more = Array.from({ length: Math.min(20, 90 - rows.length) }, (_, index) => {
          const rank = rows.length + index + 1;
          return { rank, name: `船长${rank}号`, score: 10_000 - rank * 97 };
        });
        return { rows: [...rows, ...more], total: 90 };
      },
      () => {
        uiMine.visible = true;
        showPlace(uiMine as unknown as PlaceRow, { rank: 57, name: '海风船长', score: 4471 });
      },
    );
    list.renderHandler = (row: PlaceRow, index) => showPlace(row, list.getItem(index));
    uiMine.visible = false;
    places.restart();
    new FoldPanel({ panel: boxFold, handle: boxArrow, arrow: imgArrow, detail: imgDetail });
  },
};
