import { clock } from '#engine/clock';
import { Box } from '#engine/controls/Box';
import { stopTweens } from '#engine/tween/registry';
import { tween } from '#engine/tween/Tween';
import { AniMgr } from '#frame/animation/AniMgr';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { MonsterRefMgr } from '#frame/tables/MonsterRefMgr';
import { SpineStyleRefMgr } from '#frame/tables/SpineStyleRefMgr';
import { StrUtil } from '#frame/util/StrUtil';
import { openWindow } from '#frame/window/openWindow';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { mui } from '#mui';
import { RPMgr } from '#player/redpoint/RPMgr';
import { TowerProxy } from '#pvp/tower/TowerProxy';
import type { TowerLevelRef } from '#pvp/tower/TowerRefMgr';
import { towerTicket } from '#pvp/tower/towerTicket';
import { showRewards } from '../../common/showRewards';

const places: readonly [x: number, y: number][] = [
  [118, 433],
  [360, 433],
  [601, 433],
];
const middle = 1;
const sailHeight = 366;

/** One floor: open with all that waits there, or with its sail down. */
export class TowerMainItem extends mui.ui.tower.item.TowerMainItemUI {
  private ref: TowerLevelRef | null = null;

  constructor() {
    super();
    this.btnChallenge.on('click', () => this.challenge());
  }

  /** `passed`: the highest floor behind the player. */
  setData(ref: TowerLevelRef, passed = TowerProxy.re.getTowerVO().refId) {
    this.ref = ref;
    const isNext = ref.refId === passed + 1;
    const isFar = ref.refId > passed + 1;
    this.lbFloor.text = ref.name;
    showRewards(this.listReward, ref.passReward);
    this.imgSuc.visible = ref.refId <= passed;
    this.imgNot.visible = this.imgBg.disabled = isFar;
    this.lbFight.text = StrUtil.format('推荐战力:{0}', StrUtil.brief(ref.power));
    this.boxFight.visible = this.btnChallenge.visible = isNext;
    this.showTicket();
    this.showMonsters(ref);
  }

  private showTicket() {
    const ticket = towerTicket();
    this.imgItem.skin = ticket.getIcon();
    this.lbNum.text = `${ticket.getBagCount()}/1`;
    RPMgr.setIcon(ticket.isEnough(), this.btnChallenge);
  }

  private showMonsters({ monsterId }: TowerLevelRef) {
    this.clearBox();
    const ids = monsterId.split('#').map(Number);
    ids.slice(0, places.length).forEach((id, index) => {
      const style = SpineStyleRefMgr.it.getRef(MonsterRefMgr.it.getMonsterRef(id)?.model ?? 0);
      if (!style) return;
      const place = this.box.addChild(new Box());
      place.name = `box${index}`;
      place.position.set(...places[ids.length === 1 ? middle : index]);
      const figure = AniMgr.it.addSpine(getAsset(style.name), place, 0, 0, 'TowerMainItem', each => each.play('idle'));
      figure.scale.set(style.battleScale1);
    });
  }

  private challenge() {
    const { ref } = this;
    if (ref && GoodsUtils.goodsCheck(towerTicket())) openWindow('TowerLineupDialog', ref);
  }

  // ---- open, closed, won

  clearBox() {
    for (const place of [...this.box.nodes]) place.destroy();
  }

  showTweenCur() {
    this.endTweens();
    for (const part of [this.imgTitle, this.imgReward, this.boxFight, this.btnChallenge, this.box, this.imgBgXiao])
      part.visible = true;
    this.imgBgXiao.y = 0;
    this.imgWall.visible = this.lbTime.visible = false;
  }

  hideAssembly() {
    this.endTweens();
    const { imgTitle, imgReward, boxFight, imgNot, imgSuc, btnChallenge, box, lbTime } = this;
    for (const part of [imgTitle, imgReward, boxFight, imgNot, imgSuc, btnChallenge, box, lbTime]) part.visible = false;
    this.imgBgXiao.visible = this.imgWall.visible = true;
    this.imgBgXiao.y = 0;
  }

  /** The sail rises, and the stamp falls on what is left. */
  showTweenSuc(done: () => void) {
    this.hideAssembly();
    const { imgBgXiao, imgSuc } = this;
    tween(imgBgXiao, { y: -sailHeight }, 400, {
      done: () => {
        imgBgXiao.visible = false;
        clock.once(500, this, this.stamp, done);
      },
    });
    imgSuc.scale.set(1.5);
  }

  private stamp(done: () => void) {
    this.imgSuc.visible = true;
    tween(this.imgSuc, { scaleX: 1, scaleY: 1 }, 100, { done: () => clock.once(1000, this, done) });
  }

  private endTweens() {
    clock.clearAll(this);
    for (const part of [this.imgBgXiao, this.imgSuc]) stopTweens(part);
  }

  protected override onDestroy() {
    this.endTweens();
    super.onDestroy();
  }
}
