import type { AuctionItemVO } from '#activity/auction/AuctionItemVO';
import { AuctionProxy } from '#activity/auction/AuctionProxy';
import { EAuctionState } from '#activity/auction/auctionRefs';
import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import { Timeline } from '#engine/tween/Timeline';
import { tween } from '#engine/tween/Tween';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { UIUtil } from '#frame/ui/UIUtil';
import { CommonProxy } from '#frame/values/CommonProxy';
import { BaseMediator } from '#frame/window/BaseMediator';
import { openWindow } from '#frame/window/openWindow';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { BeMgr } from '#login/behaviour/BeMgr';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { net } from '#protocol';
import { countDown } from '../common/countDown';
import { AuctionItem } from './AuctionItem';
import { AuctionRecordItem, heightOf } from './AuctionRecordItem';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    AuctionMain: undefined;
  }
}

const openItemKey = 'AuctionOpenItem';
const before = 2;

/** The auction house: one lot after the other, and whoever bids last has it. */
export class AuctionMain extends BaseMediator<mui.ui.auction.AuctionMainUI> {
  static readonly NAME = 'AuctionMain';
  static readonly fnId = EFnId.Auction;
  private chosen = 0;
  private readonly light = new Timeline();

  init() {
    this.viewComponent = new mui.ui.auction.AuctionMainUI();
  }

  protected override reactions(): Reactions {
    const show = () => this.showLot();
    return {
      [CmdCode.AuctionInfo]: () => this.choose(),
      [CmdCode.AuctionBid]: show,
      [CmdCode.AuctionRedemption]: show,
      [CmdCode.AuctionItemUpdateBc]: show,
      [NotifyName.DActivityUpdate]: ({ type }) => type === net.CmdEnumActivityType.Auction && this.destroy(),
    };
  }

  private get lots(): AuctionItemVO[] {
    return AuctionProxy.re.getAcutionItemVOs().sort((one, other) => one.refId - other.refId);
  }

  private get lot(): AuctionItemVO | undefined {
    return this.lots[this.chosen];
  }

  onInitUI() {
    const { view } = this;
    const { list, listRecord, imgTween } = view;
    list.itemRender = AuctionItem;
    list.renderHandler = (cell: AuctionItem, index) => {
      cell.setData(list.getItem(index), index);
      cell.selected = index === this.chosen;
    };
    list.mouseHandler = (event, index) => {
      if (event.type !== 'click') return;
      this.chosen = index;
      this.showLot();
    };
    listRecord.itemRender = AuctionRecordItem;
    listRecord.itemSize = record => (this.lot ? heightOf(record as net.CmdAuctionRecordVO, this.lot) : 34);
    listRecord.renderHandler = (cell: AuctionRecordItem, index) => {
      if (this.lot) cell.setData(listRecord.getItem(index), this.lot);
    };
    view.btnAdd1.on('click', () => this.bid(view.btnAdd1, 'add1'));
    view.btnAdd2.on('click', () => this.bid(view.btnAdd2, 'add2'));
    view.btnCustom.on('click', () => this.ask(lot => openWindow('AuctionBiddingDialog', lot)));
    view.btnPayBack.on('click', () => this.takeBack());
    view.lbMore.on('click', () => this.lot && openWindow('AuctionRecordDialog', this.lot));
    const { re } = AuctionProxy;
    if (re.vo) countDown(view.lbTime, re.vo.closeTime, { text: '活动剩余时间:{0}', ended: '活动剩余时间:00:00:00' });
    this.light.to(imgTween, { alpha: 0.55 }, 700).to(imgTween, { alpha: 1 }, 700).play(true);
    this.choose();
    this.tellOpen();
    clock.loop(1000, this, this.showTimes);
  }

  /** Which lot was under the hammer when he looked in. */
  private tellOpen() {
    const { re } = AuctionProxy;
    const { Bidding, Overtime } = EAuctionState;
    const running = this.lots.find(({ state }) => state === Bidding || state === Overtime);
    if (!re.vo || !running) return;
    void CommonProxy.re.sendPlayerAppendInfoSave(openItemKey, `${re.vo.activityId}&${running.refId}`);
    re.setInfo();
  }

  /** The lot that is on, else the next one. */
  private choose() {
    const { lots } = this;
    this.chosen = Math.max(
      0,
      lots.findIndex(lot => lot.isOn || lot.isWaiting),
    );
    this.view.list.array = lots;
    this.view.list.scrollTo(Math.max(0, this.chosen - before));
    this.showLot();
  }

  private showLot() {
    const { view, lot } = this;
    view.list.refresh();
    if (!lot?.ref) return;
    view.lbName.text = lot.ref.name;
    view.lbGoodsName.text = lot.isOver ? '拍卖已完成:' : '物品起始拍卖价:';
    view.boxStart.visible = !lot.isOver;
    view.lbNotStart.visible = lot.isOver;
    GoodsUtils.regVOCtrlScript(view.goods, lot.goods);
    view.goods.setSKReward(lot.isOn);
    view.imgTween.visible = lot.isOn;
    view.listRecord.array = [...lot.records].reverse();
    view.lblNone.visible = !lot.records.length;
    view.imgAuction.scale.set(0);
    tween(view.imgAuction, { scaleX: 1, scaleY: 1 }, 200, { replace: true });
    this.showTimes();
  }

  private showTimes() {
    const { view, lot } = this;
    if (!lot?.ref) return;
    view.imgRemain.visible = !lot.isOver;
    view.lbRemainTips.text = lot.isOver ? '' : lot.isOn ? '距离拍卖结束:' : '距离拍卖开始:';
    view.lbRemain.text = lot.isOver ? '' : lot.isOn ? lot.remainTimeStr : lot.countdownTimeStr;
    view.boxAdd1.visible = view.boxAdd2.visible = lot.isOn;
    for (const button of [view.btnAdd1, view.btnAdd2, view.btnCustom]) button.gray = !lot.isOn;
    view.lbAdd1.text = String(lot.add1);
    view.lbAdd2.text = String(lot.add2);
    view.lbAuction.text = String(lot.ref.upsetPrice);
    const isRunning = lot.state === EAuctionState.Bidding || lot.state === EAuctionState.Overtime;
    view.lbBack.text = String(isRunning ? lot.myBiding : 0);
  }

  // ---- bids

  /** Whoever leads already is asked first. */
  private ask(act: (lot: AuctionItemVO) => void) {
    const { lot } = this;
    if (!lot?.isOn) return UIUtil.showTips('拍卖未开始');
    if (!lot.isSelfBidding) return act(lot);
    const content = '当前最高出价正是您，是否继续出价？';
    UIUtil.showGameTips({ title: '提示', content, confirmCb: () => act(lot) });
  }

  private bid(button: Node, raise: 'add1' | 'add2') {
    this.ask(lot => {
      const { re } = AuctionProxy;
      const value = lot[raise];
      const handler = () => {
        const activityId = re.vo?.activityId;
        if (activityId) void spend(button, () => re.sendAuctionBid(activityId, lot.refId, value));
      };
      BeMgr.it.bindCode(button, CmdCode.AuctionBid);
      if (re.biddingConfirm) handler();
      else openWindow('AuctionBiddingConfirmDialog', { value, handler });
    });
  }

  private takeBack() {
    const { lot, view } = this;
    const { re } = AuctionProxy;
    if (!lot?.isOn || !re.vo) return UIUtil.showTips('拍卖未开始');
    if (!lot.curValue) return UIUtil.showTips('当前无可取回竞价金');
    const { activityId } = re.vo;
    BeMgr.it.bindCode(view.btnPayBack, CmdCode.AuctionRedemption);
    void spend(view.btnPayBack, () => re.sendAuctionRedemption(activityId, lot.refId));
  }

  override onClose() {
    this.light.stop();
    clock.clear(this, this.showTimes);
  }
}
