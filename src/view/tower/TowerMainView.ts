import { clock } from '#engine/clock';
import { stopTweens } from '#engine/tween/registry';
import { tween } from '#engine/tween/Tween';
import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { StrUtil } from '#frame/util/StrUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { openWindow } from '#frame/window/openWindow';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { FnMgr } from '#player/fn/FnMgr';
import { C_Player } from '#player/player/PlayerVO';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { net } from '#protocol';
import { chestProgress, chestStep, claimableChest, previewedChest } from '#pvp/tower/chests';
import { TowerProxy } from '#pvp/tower/TowerProxy';
import { type TowerLevelRef, TowerRefMgr } from '#pvp/tower/TowerRefMgr';
import type { TowerVO } from '#pvp/tower/TowerVO';
import { RankProxy } from '#social/rank/RankProxy';
import { showRewards } from '../common/showRewards';
import type { TowerMainItem } from './item/TowerMainItem';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    TowerMainView: object | undefined;
  }
}

const { rank_tower } = net.CmdRankType;

/** So much of the floor above is in view. */
const above = 220;
/** Nothing keeps the player out for longer, whatever has become of the film; ms. */
const longestClimb = 5000;

/**
 * The tower with the next floor in its middle. The player cannot scroll it: the list climbs by itself when he comes back
 * from a victory. That also happens unseen when he goes straight on to another floor.
 */
export class TowerMainView extends BaseMediator<mui.ui.tower.TowerMainViewUI> {
  static readonly NAME = 'TowerMainView';
  static readonly fnId = EFnId.Tower;
  protected override _atlasNames = ['res/atlas/ui/tower.atlas'];

  /** As it was when the list was last drawn. */
  private record!: TowerVO;
  /** The next climb can be seen: nobody goes straight on to another floor. */
  private isPlayed = true;

  init() {
    this.viewComponent = new mui.ui.tower.TowerMainViewUI();
  }

  protected override reactions(): Reactions {
    return {
      [CmdCode.TowerInfo]: () => this.isClimbing || this.update(),
      [CmdCode.RankInfo]: () => this.showPlace(),
      [CmdCode.TowerProcessReward]: () => this.showChest(),
      [NotifyName.ItemRefresh]: () => this.isClimbing || this.view.list.refresh(),
      [NotifyName.TowerClose]: isBack => {
        this.isPlayed = isBack;
        this.askPlace();
      },
      [NotifyName.MapInsClose]: () => this.onFightClosed(),
      [CmdCode.PlayerAttrChangeBc]: () => this.showPower(),
    };
  }

  private get rankPath(): string {
    return RPPathMgr.p2(RPPathMgr.prePath(EFnId.Tower), 'Rank');
  }

  onInitUI() {
    const { list, boxFloor, btnRank, btnPrivilege, uiHead } = this.view;
    list.touchScroll = list.wheelScroll = false;
    list.renderHandler = (card: TowerMainItem, index) => this.showFloor(card, index);
    boxFloor.on('click', this.onChest, this);
    btnRank.on('click', () => openWindow('TowerLineupRankDialog'));
    btnPrivilege.visible = FnMgr.it.isShow(EFnId.Privilege);
    if (!btnPrivilege.visible) btnRank.x = (btnRank.x + btnPrivilege.x) / 2;
    btnPrivilege.on('click', () => AppFacade.it.sendJumpByFnId(EFnId.Privilege));
    uiHead.setThisData();
    RPMgr.setNode(btnRank, this.rankPath);
    this.showPlace();
    this.update();
    void TowerProxy.re.sendTowerInfo(); // the line-up may have changed since
    this.askPlace();
  }

  private update() {
    this.showFloors();
    this.showChest();
  }

  // ---- floors

  private showFloors() {
    const { list, lbCs } = this.view;
    this.record = TowerProxy.re.getTowerVO();
    lbCs.text = this.record.refId;
    this.showPower();
    const floors = [...TowerRefMgr.it.getTowerLevelRefs()].sort((one, other) => other.refId - one.refId);
    list.array = [null, ...floors, null];
    list.scrollTo(Math.max(0, this.indexOf(this.record.refId + 1)));
    const bar = list.scrollBar;
    if (bar) bar.value -= above;
  }

  private showPower() {
    this.view.lbFight.text = StrUtil.format('我的战力:{0}', StrUtil.brief(C_Player.getPower()));
  }

  private indexOf(floor: number): number {
    return (this.view.list.array as (TowerLevelRef | null)[]).findIndex(row => row?.refId === floor);
  }

  private showFloor(card: TowerMainItem, index: number) {
    const ref: TowerLevelRef | null = this.view.list.getItem(index);
    card.zOrder = 100 + index;
    if (ref?.refId === this.record.refId + 1) {
      card.showTweenCur();
      card.setData(ref, this.record.refId);
    } else {
      card.clearBox();
      card.hideAssembly();
    }
  }

  // ---- the climb

  private get isClimbing(): boolean {
    return this.view.btnMask.visible;
  }

  private onFightClosed() {
    if (TowerProxy.re.getTowerVO().refId > this.record.refId) clock.once(this.isPlayed ? 200 : 1, this, this.climb);
  }

  private climb() {
    const { list, btnMask } = this.view;
    const won = this.record.refId + 1;
    btnMask.visible = true;
    clock.once(longestClimb, this, this.arrive);
    const card: TowerMainItem | null = list.getCell(this.indexOf(won));
    if (card) card.showTweenSuc(() => this.goUp(won + 1));
    else this.arrive();
  }

  private goUp(floor: number) {
    const { list } = this.view;
    const index = this.indexOf(floor);
    const bar = list.scrollBar;
    if (index < 0 || !bar) return this.arrive();
    const [rise, settle] = this.isPlayed ? [800, 500] : [1, 1];
    list.tweenTo(index, rise, () => tween(bar, { value: bar.value - above }, settle, { done: () => this.arrive() }));
  }

  private arrive() {
    clock.clear(this, this.arrive);
    this.view.btnMask.visible = false;
    this.isPlayed = true;
    this.update();
  }

  // ---- the chest

  private showChest() {
    const { lbBxJd, lblChest, imgPro1, boxPro, boxFloor, imgBright } = this.view;
    const record = TowerProxy.re.getTowerVO();
    const { target, done } = chestProgress(record);
    const isOpen = !!claimableChest(record);
    lbBxJd.text = `${record.refId}/${target}`;
    lblChest.text = isOpen ? '宝箱可领取' : '宝箱进度';
    imgPro1.width = (boxPro.width * done) / chestStep;
    boxFloor.gray = !isOpen;
    imgBright.visible = isOpen;
    RPMgr.setIcon(isOpen, boxFloor);
  }

  private onChest() {
    const { imgItem, listItem, boxFloor } = this.view;
    const record = TowerProxy.re.getTowerVO();
    const chest = claimableChest(record);
    if (chest) {
      imgItem.visible = false;
      void spend(boxFloor, () => TowerProxy.re.sendTowerProcessReward(chest.refId));
      return;
    }
    imgItem.visible = !imgItem.visible;
    showRewards(listItem, previewedChest(record)?.reward ?? '');
  }

  // ---- the player's place

  private askPlace() {
    void RankProxy.re.sendRankInfo(rank_tower, 1);
  }

  private showPlace() {
    const { lbNotRank, hbRank, lbMc, lblRank, imgRank } = this.view;
    const place = RankProxy.re.getRankVo(rank_tower).myRank?.myRank ?? 0;
    imgRank.visible = true;
    lbNotRank.visible = place <= 0;
    hbRank.visible = place > 0;
    lbMc.text = place;
    lblRank.text = place > 0 ? StrUtil.format('第{0}名', place) : lbNotRank.text;
  }

  override onClose() {
    RPMgr.removeNode(this.rankPath, false, this.view.btnRank);
    const { list } = this.view;
    if (list.scrollBar) stopTweens(list.scrollBar);
  }
}
