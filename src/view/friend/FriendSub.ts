import type { Node } from '#engine/Node';
import type { PointerEvent } from '#engine/Pointer';
import type { Label } from '#engine/text/Label';
import { TweenUtil } from '#frame/animation/TweenUtil';
import { EApplyOpera, EFriendOpera, FunctionId } from '#frame/enums/shared';
import { tran } from '#frame/texts/translate';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { SubMediator } from '#frame/window/SubMediator';
import { ServersVO } from '#login/account/ServersVO';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { RemoteProxy } from '#net/RemoteProxy';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import type { net } from '#protocol';
import { FriendProxy } from '#social/friend/FriendProxy';
import { FriendUtil } from '#social/friend/FriendUtil';
import { EFriendPage } from './EFriendPage';
import { FriendItem, giftsFull } from './FriendItem';

/** How much of the wood each page leaves free for its buttons. */
const feet: Readonly<Record<EFriendPage, number>> = {
  [EFriendPage.List]: 122,
  [EFriendPage.Friend]: 182,
  [EFriendPage.Apply]: 122,
  [EFriendPage.Black]: 6,
};
const nobody: Readonly<Record<EFriendPage, string>> = {
  [EFriendPage.List]: '海上还没有朋友，去“添加”看看',
  [EFriendPage.Friend]: '',
  [EFriendPage.Apply]: '暂时没有人敲门',
  [EFriendPage.Black]: '这里空着最好',
};
/** Who has been away for so long may be cleared out. */
const longAbsence = 3 * TimeUtil.oneDayMs;

/** The page of all four tabs: friends, new ones, who asks to be one, who is blocked. */
export class FriendSub extends SubMediator<mui.ui.friend.FriendSubUI> {
  static readonly NAME = 'FriendSub';

  private page = EFriendPage.List;
  /** Where names are looked for; 0 for the player's own server. */
  private serverId = 0;

  init() {
    this.viewComponent = new mui.ui.friend.FriendSubUI();
  }

  protected override reactions(): Reactions {
    const on = (page: EFriendPage, show: () => void) => () => {
      if (this.page === page) show();
    };
    const showFriends = on(EFriendPage.List, () => this.showPage());
    const showFound = on(EFriendPage.Friend, () => this.showFound());
    const showApplicants = on(EFriendPage.Apply, () => this.showRows());
    return {
      [CmdCode.FriendRecommendList]: showFound,
      [CmdCode.FriendFind]: showFound,
      [CmdCode.FriendApply]: showFound,
      [CmdCode.FriendApplyOpera]: showApplicants,
      [CmdCode.FriendApplyBc]: showApplicants,
      [CmdCode.FriendOpera]: type => {
        if (this.page !== EFriendPage.Friend) this.showPage();
        else if (type !== EFriendOpera.Remove) FriendProxy.re.sendFriendRecommendList();
      },
      [CmdCode.FriendDeleteBc]: showFriends,
      [CmdCode.FriendBecomeBc]: showFriends,
      [CmdCode.FriendRewardGift]: showFriends,
      [CmdCode.FriendSendGift]: showFriends,
      [CmdCode.FriendRewardGiftBc]: showFriends,
      [CmdCode.FriendList]: showFriends,
    };
  }

  onInitUI() {
    const { list, btnSendAll, btnGetAll, btnClean, btnSearch, btnChange, btnAddAll, btnAccept, btnReject } = this.view;
    const { re } = FriendProxy;
    list.itemRender = FriendItem;
    list.renderHandler = (cell: FriendItem, index) => cell.update(list.getItem(index), this.page);
    const does = (button: Node, act: () => Promise<void> | undefined) =>
      button.on('click', () => void spend(button, async () => act()));

    btnSendAll.on('click', () => {
      if (re.checkCanSend()) void spend(btnSendAll, () => re.sendFriendSendGift());
      else UIUtil.showTips('没有可送礼的好友');
    });
    btnGetAll.on('click', () => {
      if (re.checkCanGift()) void spend(btnGetAll, () => re.sendFriendRewardGift(2));
      else UIUtil.showTips(giftsFull);
    });
    btnClean.on('click', () => this.askToClean());
    does(btnSearch, () => re.sendFriendFind(this.view.inputName.text, this.serverId || undefined));
    does(btnChange, () => re.sendFriendRecommendList());
    does(btnAddAll, () => (re.getAllFriends().length ? re.sendFriendApply(re.getAllFriends()) : undefined));
    does(btnAccept, () => this.answerAll(EApplyOpera.AcceptAll, '全部同意'));
    does(btnReject, () => this.answerAll(EApplyOpera.RejectAll, '你一键清空了好友申请'));
    this.offerServers();
  }

  override byTabChanged(index: number) {
    this.page = index;
    this.showPage();
    this.view.list.scrollTo(0);
    TweenUtil.listFadeIn(this, this.view.list);
    if (index === EFriendPage.Friend) FriendProxy.re.sendFriendRecommendList();
  }

  // ---- what is shown

  private showPage() {
    const { view, page } = this;
    view.boxList.visible = page === EFriendPage.List;
    view.boxFriend.visible = page === EFriendPage.Friend;
    view.boxApply.visible = page === EFriendPage.Apply;
    view.imgBg.bottom = feet[page];
    view.list.bottom = feet[page] + 14;
    view.imgServer.visible = false;
    this.showCounts();
    this.showButtons();
    this.showRows();
  }

  private get rows(): net.CmdFriendBaseVO[] {
    const { re } = FriendProxy;
    if (this.page === EFriendPage.List) return re.getFriendList();
    if (this.page === EFriendPage.Friend) return re.getRecommendList();
    return this.page === EFriendPage.Apply ? re.getApplyList() : re.getBlackList();
  }

  private showRows() {
    const { rows, page } = this;
    this.view.list.array = rows;
    const { lblNone, btnAccept, btnReject } = this.view;
    btnAccept.gray = btnReject.gray = !rows.length;
    lblNone.visible = !rows.length && !!nobody[page];
    lblNone.text = nobody[page];
  }

  private showFound() {
    this.showRows();
    if (!this.rows.length) UIUtil.showTips('未搜索到符合条件的玩家');
  }

  private showCounts() {
    const { re } = FriendProxy;
    const { lblNum, lblNum1, lblGiftNum, lblGiftNum1 } = this.view;
    const write = (labels: Label[], text: string, now: number, most: number) => {
      for (const label of labels) label.text = StrUtil.format(text, now, most);
    };
    write([lblNum, lblNum1], '好友:{0}/{1}', re.getFriendList().length, re.getFriendLimit());
    write([lblGiftNum, lblGiftNum1], '收礼:{0}/{1}', re.rewardGiftCount, re.getGiftLimit());
  }

  private showButtons() {
    const { btnGetAll, btnSendAll, btnClean } = this.view;
    const { re } = FriendProxy;
    const canTake = re.checkHaveAward() && re.checkCanGift();
    btnGetAll.visible = canTake;
    btnSendAll.visible = !canTake;
    btnGetAll.gray = !re.checkCanGift();
    btnSendAll.gray = !re.checkCanSend();
    RPMgr.setIcon(canTake, btnGetAll);
    btnClean.visible = this.absent.length > 0;
    btnGetAll.centerX = btnSendAll.centerX = btnClean.visible ? 0 : 100;
  }

  // ---- friends who have not been here for days

  private get absent(): net.CmdFriendBaseVO[] {
    const since = TimeUtil.serverTime - longAbsence;
    return FriendProxy.re.getFriendList().filter(({ baseInfo }) => !baseInfo.online && baseInfo.offlineTime < since);
  }

  private askToClean() {
    const players = this.absent.map(({ baseInfo }) => FriendUtil.toPlayerServer(baseInfo));
    UIUtil.showGameTips({
      content: tran('是否一键清理3天以上未上线，清理后将会直接删除好友？'),
      confirmCb: async () => {
        await FriendProxy.re.sendFriendOpera(EFriendOpera.Remove, players);
        UIUtil.showTips('已自动清理3天未上线好友');
      },
    });
  }

  private async answerAll(answer: EApplyOpera, tip: string) {
    if (!this.rows.length) return;
    await FriendProxy.re.sendFriendApplyOpera(answer);
    UIUtil.showTips(tip);
  }

  // ---- on which server to look

  private offerServers() {
    const { imgSeverSelect, imgServer, listServer, lblServer } = this.view;
    const own = ServersVO.curServer?.getId() ?? 0;
    const others = RemoteProxy.re.getGroupServerIds(FunctionId.KuaFuChat).filter(id => id !== own);
    const ids = [own, ...others];
    listServer.renderHandler = (cell: Node, index) => {
      (cell.findNode('lblName') as Label).text = ServersVO.getServerName1(ids[index]);
      cell.findNode('imgSelect')!.visible = index === listServer.selectedIndex;
    };
    listServer.selectHandler = index => {
      if (index < 0) return;
      this.serverId = ids[index] === own ? 0 : ids[index];
      lblServer.text = ServersVO.getServerName1(ids[index]);
      imgServer.visible = false;
      listServer.renderItems();
    };
    listServer.array = ids;
    listServer.selectedIndex = 0;
    imgSeverSelect.on('click', (event: PointerEvent) => {
      event.stopPropagation();
      imgServer.visible = !imgServer.visible;
    });
    imgServer.on('click', (event: PointerEvent) => event.stopPropagation());
    this.view.on('click', () => (imgServer.visible = false));
  }

  override onClose() {
    TweenUtil.clearListFadeIn(this);
  }
}
