import { MarketProxy } from '#activity/market/MarketProxy';
import type { Node } from '#engine/Node';
import { strongOut } from '#engine/tween/ease';
import { tween } from '#engine/tween/Tween';
import { EFnId } from '#frame/enums/EFnId';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { RPMgr } from '#player/redpoint/RPMgr';
import { countDown } from '../common/countDown';
import { MarketItem } from './MarketItem';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    MarketMain: undefined;
  }
}

/** The stalls stand in two columns, and the way winds from one to the other. */
const columns = [4, 300];
const pitch = 230;

/** The market: from stall to stall, page by page. */
export class MarketMain extends BaseMediator<mui.ui.market.MarketMainUI> {
  static readonly NAME = 'MarketMain';
  static readonly fnId = EFnId.Market;
  private page = 0;
  private stalls: MarketItem[] = [];

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.market.MarketMainUI();
  }

  protected override reactions(): Reactions {
    const update = () => this.update();
    return {
      [CmdCode.MarketInfo]: () => this.open(),
      [CmdCode.MarketGain]: update,
      [CmdCode.MarketPayBc]: update,
      [CmdCode.MarketTaskUpdateBc]: update,
    };
  }

  onInitUI() {
    const { btnLeft, btnRight, lblTime, list } = this.view;
    btnLeft.on('click', () => this.turn(-1));
    btnRight.on('click', () => this.turn(1));
    list.renderHandler = (cell: Node) => {
      (cell.getNodeByName('img') as { skin?: string }).skin =
        `ui/gg/gg_46_0${cell.dataSource === this.page ? 2 : 1}.png`;
    };
    const activity = MarketProxy.re.getActivity();
    if (activity) countDown(lblTime, activity.endTime, { text: '剩余时间:{0}' });
    this.open();
  }

  /** On the first page where something is left. */
  private open() {
    const { re } = MarketProxy;
    const { pageList } = re;
    const { list, btnLeft, btnRight } = this.view;
    const hasPages = pageList.length > 1;
    list.visible = btnLeft.visible = btnRight.visible = hasPages;
    if (!pageList.length) return;
    this.page = pageList.find(page => !re.pageRefsFinish(page)) ?? pageList[0];
    list.repeatX = pageList.length;
    this.layOut();
  }

  private turn(step: number) {
    const { pageList } = MarketProxy.re;
    const page = pageList[pageList.indexOf(this.page) + step];
    if (!page) return;
    this.page = page;
    this.layOut();
  }

  private layOut() {
    const { re } = MarketProxy;
    const { box, img, list } = this.view;
    for (const stall of this.stalls) stall.destroy();
    const rows = re.getRefsByPage(this.page);
    this.stalls = rows.map((row, place) => {
      const line = Math.ceil((place + 1) / 2);
      const stall = Object.assign(new MarketItem(), { row, name: `MarketItem${row.refId}`, zOrder: -place });
      stall.position.set(columns[(line + place) % 2 ? 0 : 1], (line - 1) * pitch);
      box.addChild(stall);
      box.height = stall.y + stall.height + 50;
      return stall;
    });
    const picture = rows.find(row => row.img)?.img;
    if (picture) img.skin = picture;
    list.array = re.pageList;
    this.update();
  }

  private update() {
    const { re } = MarketProxy;
    const activityId = re.getActivity()?.activityId ?? '';
    for (const [place, stall] of this.stalls.entries()) {
      stall.updateItem(activityId);
      stall.setLine(
        place,
        this.stalls.some(({ row }) => row.refId === stall.row.nextId),
      );
    }
    this.showArrows();
    this.lookAtCurrent();
  }

  private showArrows() {
    const { re } = MarketProxy;
    const { btnLeft, btnRight } = this.view;
    const place = re.pageList.indexOf(this.page);
    btnLeft.visible = place > 0;
    btnRight.visible = place < re.pageList.length - 1;
    RPMgr.setIcon(
      re.pageList.slice(0, place).some(page => re.pageRefHasRp(page)),
      btnLeft,
    );
    RPMgr.setIcon(
      re.pageList.slice(place + 1).some(page => re.pageRefHasRp(page)),
      btnRight,
    );
  }

  private lookAtCurrent() {
    const current = MarketProxy.re.getCurId(this.page);
    const stall = this.stalls.find(({ row }) => row.refId === current);
    const bar = this.view.panelItem.vScrollBar;
    const value = (stall?.y ?? 0) - this.view.panelItem.height / 2;
    if (stall && bar) tween(bar, { value }, 400, { ease: strongOut, replace: true });
  }
}
