import { ZhanLingProxy } from '#activity/zhanLing/ZhanLingProxy';
import type { ZhanLingVO } from '#activity/zhanLing/ZhanLingVO';
import type { ZhanLingConfigRef, ZhanLingRef } from '#activity/zhanLing/zhanLingRefs';
import type { List } from '#engine/controls/List';
import { UIUtil } from '#frame/ui/UIUtil';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import { spend } from '#net/spend';
import type { ZhanLingGood } from './ZhanLingGood';

/** A level of a pass: what everybody gets, and what the second line adds. */
export class ZhanLingItem extends mui.ui.zhanLing.base.item.ZhanLingItemUI {
  private info: ZhanLingVO | null = null;
  private level: ZhanLingRef | null = null;

  constructor() {
    super();
    this.btnNormaReward.on('click', this.takeNormal, this);
    this.btnLuxuryReward.on('click', this.takeSenior, this);
  }

  setZhanLingVO(info: ZhanLingVO) {
    this.info = info;
  }

  /** The list ends with a row without a level, so that the last one can be scrolled clear of the edge. */
  setData(level: ZhanLingRef | null, config: ZhanLingConfigRef) {
    const { info } = this;
    this.level = level;
    this.visible = !!level;
    if (!level || !info) return;
    const { process, reward, superReward } = level;
    const isReached = info.curValue >= process;
    const isTaken = info.rewarded.includes(process);
    const isSeniorTaken = info.superRewarded.includes(process);
    if (config.listSkin) this.imgBg.skin = config.listSkin;
    if (config.listProgSkin) this.imgProg.skin = config.listProgSkin;
    this.lblProgress.text = process;
    this.prog.value = Number(isReached);
    this.imgUnlock.visible = !isReached;
    this.imgUnlockLuxury.visible = !info.superActive;
    this.boxNormaReward.visible = isTaken;
    this.boxLuxuryReward.visible = isSeniorTaken;
    this.btnNormaReward.mouseEnabled = isTaken || isReached;
    this.btnLuxuryReward.mouseEnabled = info.superActive && (isSeniorTaken || isReached);
    show(this.normalList, reward, false, isReached && !isTaken);
    show(this.luxuryList, superReward, !info.superActive, info.superActive && isReached && !isSeniorTaken);
  }

  private takeNormal() {
    this.take(this.btnNormaReward, this.info?.rewarded);
  }

  private takeSenior() {
    if (this.info?.superActive) this.take(this.btnLuxuryReward, this.info.superRewarded);
    else UIUtil.showTips('未解锁高级宝藏');
  }

  /** Either button brings all that is due on the level. */
  private take(button: object, taken: readonly number[] = []) {
    const { info, level } = this;
    if (!info || !level) return;
    const { process } = level;
    if (taken.includes(process)) UIUtil.showTips('奖励已经领取');
    else if (info.curValue < process) UIUtil.showTips('未解锁');
    else void spend([button, level], () => ZhanLingProxy.re.sendZhanLingGetReward(info.activityRefId, process));
  }
}

function show(list: List, goods: string, isLocked: boolean, isReady: boolean) {
  list.renderHandler = (cell: ZhanLingGood, index) => {
    cell.setData(list.getItem(index));
    cell.setIsLock(isLocked);
    cell.addAni(isReady);
  };
  list.array = ItemFactory.it.key2Items(goods);
  list.mouseEnabled = !isReady; // a tap takes it then, and tells about it otherwise
  const [cell] = list.cells;
  if (cell) list.width = (cell.width + list.spaceX) * list.array.length; // the scene holds them in the middle
}
