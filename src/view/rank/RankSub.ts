import { TweenUtil } from '#frame/animation/TweenUtil';
import { EFnId } from '#frame/enums/EFnId';
import { type ERankShowType, FunctionId } from '#frame/enums/shared';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { UIUtil } from '#frame/ui/UIUtil';
import { openWindow } from '#frame/window/openWindow';
import { SubMediator } from '#frame/window/SubMediator';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { RemoteProxy } from '#net/RemoteProxy';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { net } from '#protocol';
import { RankProxy } from '#social/rank/RankProxy';
import { RankRefMgr } from '#social/rank/RankRefMgr';
import type { RankVO } from '#social/rank/RankVO';
import type { RankTypeRef } from '#social/rank/rankRefs';
import { JoinServerScript } from '../common/JoinServerScript';
import { type Page, PagedList } from '../common/PagedList';
import { RankItem } from './RankItem';

const { rank_power, rank_tower } = net.CmdRankType;
/** So many have steps of their own; the list begins below them. */
const onSteps = 3;
/** What the button for rewards takes from the page's lower end. */
const buttonRoom = 100;

/** Where a list shines in the rank window. */
export const ranksOf = ({ type, remote }: RankTypeRef) =>
  RPPathMgr.p2(RPPathMgr.prePath(EFnId.Rank), RankProxy.getRpPath(type, !!remote));

const rewardsOf = (ref: RankTypeRef) => RPPathMgr.p2(ranksOf(ref), RPPathMgr.ComBtn);

/** A list of ranks. One page serves all tabs, and each begins anew. */
export class RankSub extends SubMediator<mui.ui.rank.RankSubUI, ERankShowType> {
  static readonly NAME = 'RankSub';
  private ref: RankTypeRef | null = null;
  private hasFadedIn = false;
  private places!: PagedList<net.CmdRankDataVO, Page<net.CmdRankDataVO>>;

  init() {
    this.viewComponent = new mui.ui.rank.RankSubUI();
  }

  protected override reactions(): Reactions {
    return {
      [CmdCode.RankChangeBc]: type => type === this.ref?.type && !this.ref.remote && this.places.restart(),
    };
  }

  onInitUI() {
    const { listRank, btnReward } = this.view;
    listRank.itemRender = RankItem;
    listRank.renderHandler = (cell: RankItem, index) => {
      Object.assign(cell, { rankType: this.ref!.type, isKf: !!this.ref!.remote });
      cell.setData(listRank.getItem(index), index + onSteps);
    };
    this.places = new PagedList(
      listRank,
      page => this.ask(page),
      () => this.show(),
    );
    btnReward.on('click', () => {
      const { type } = this.ref!;
      if (type === rank_power || type === rank_tower) openWindow('RankFirstPassReward', type);
    });
  }

  override byTabChanged(index: number) {
    const ref = RankRefMgr.it.getRankTypeRefs(this._args)[index];
    if (!ref) return;
    this.unbind();
    this.ref = ref;
    this.hasFadedIn = false;
    this.showHead(ref);
    this.showSteps(null);
    RPMgr.setNode(this.view.btnReward, rewardsOf(ref));
    this.places.restart();
  }

  private get ranks(): RankVO {
    return RankProxy.re.getRankVo(this.ref!.type, !!this.ref!.remote)!;
  }

  private async ask(page: number): Promise<Page<net.CmdRankDataVO>> {
    const { type, remote } = this.ref!;
    const { ranks } = this;
    if (page === 1) ranks.clearInfo();
    await (remote ? RankProxy.re.sendRemoteSystemRankInfo(type, page) : RankProxy.re.sendRankInfo(type, page));
    return { rows: ranks.rankInfos.slice(onSteps), total: Math.max(0, ranks.totalSize - onSteps) };
  }

  private showHead({ title, btnDesc, desc, remote }: RankTypeRef) {
    const { imgTitle, boxBtn, btnReward, imgBg, listRank, uiMyRank, html, joinServer } = this.view;
    imgTitle.skin = getAsset(title);
    boxBtn.visible = !!btnDesc;
    btnReward.label = btnDesc;
    const lift = btnDesc ? buttonRoom : 0;
    imgBg.bottom = 10 + lift;
    listRank.bottom = 140 + lift;
    uiMyRank.bottom = 26 + lift;
    html.innerHTML = remote ? '' : desc;
    const servers = remote ? RemoteProxy.re.getGroupServerIds(FunctionId.kfRank) : [];
    UIUtil.regScript(joinServer, JoinServerScript)?.flush(servers);
  }

  private show() {
    const { listRank } = this.view;
    this.showSteps(this.ranks);
    if (this.hasFadedIn) return;
    this.hasFadedIn = true;
    TweenUtil.listFadeIn(this, listRank);
  }

  private showSteps(ranks: RankVO | null) {
    const { uiTop1, uiTop2, uiTop3, uiMyRank } = this.view;
    const about = { rankType: this.ref!.type, isKf: !!this.ref!.remote };
    [uiTop1, uiTop2, uiTop3].forEach((step, index) => {
      Object.assign(step, about).setData(ranks?.rankInfos[index], index);
    });
    Object.assign(uiMyRank, about).setMydata(ranks?.myRank ?? null);
  }

  private unbind() {
    if (this.ref) RPMgr.removeNode(rewardsOf(this.ref), false, this.view.btnReward);
  }

  override onClose() {
    this.unbind();
    for (const { type, remote } of RankRefMgr.it.getRankTypeRefs(this._args))
      RankProxy.re.clearInfoByType(type, !!remote);
  }
}
