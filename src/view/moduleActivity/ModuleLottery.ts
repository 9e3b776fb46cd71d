import type { ModuleConsumeRankRefMgr } from '#activity/moduleConsumeRank/ModuleConsumeRankRefMgr';
import type { Image } from '#engine/controls/Image';
import type { Node } from '#engine/Node';
import { tween } from '#engine/tween/Tween';
import { showGoodsTip } from '#items/item/goodsTips';
import { ItemFactory } from '#items/item/ItemFactory';
import type { ItemVO } from '#items/item/ItemVO';
import { mui } from '#mui';
import { ModuleConsumeRank } from './ModuleConsumeRank';
import { runLight } from './runLight';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    /** The function of the wishes. */
    ModuleLottery: number;
  }
}

/** Prizes rise and sink, each a little later than the one before. */
const wave = { reach: 8, ms: 900, delay: 170 };

/** The wishes of a festival, with what they may bring around the wonder that grants them. */
export class ModuleLottery extends ModuleConsumeRank {
  static override readonly NAME = 'ModuleLottery';
  /** By the item that they are. */
  private readonly prizes = new Map<number, Node>();

  init() {
    this.fnId = this._args;
    this.toDialog();
    this._atlasNames = ['res/atlas/ui/moduleActivity.atlas'];
    this.viewComponent = new mui.ui.moduleActivity.ModuleLotteryUI();
  }

  /** Of a single wish one sees how it is granted. */
  protected override async reveal(won: readonly ItemVO[]) {
    const prize = won.length === 1 && this.prizes.get(won[0].refId);
    if (prize) await runLight(this.view.box, prize);
  }

  protected showPrizes(refMgr: ModuleConsumeRankRefMgr) {
    const rows = refMgr.getRewardShowRefsByShow();
    this.view.box.nodes.forEach((cell, index) => {
      const item = ItemFactory.it.key2Item(rows[index]?.reward);
      cell.visible = !!item;
      if (!item) return;
      this.prizes.set(item.refId, cell);
      (cell.getNodeByName('imgIcon') as Image).skin = item.getIcon();
      (cell.getNodeByName('imgBig') as Image).visible = rows[index].type === 1;
      (cell.getNodeByName('img') as Image).skin = `ui/moduleActivity/sjhd_06_0${item.getQuality() + 1}.png`;
      cell.on('click', () => showGoodsTip(item));
      float(cell, index * wave.delay);
    });
  }
}

function float(node: Node, delay: number) {
  const { y } = node;
  const move = (to: number, next: () => void) => tween(node, { y: to }, wave.ms, { done: next });
  const rise = (): unknown => move(y - wave.reach, () => move(y + wave.reach / 2, rise));
  tween(node, { y }, 1 + delay, { done: rise });
}
