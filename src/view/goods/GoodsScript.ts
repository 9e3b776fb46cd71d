import type { PointerEvent } from '#engine/Pointer';
import { Script } from '#engine/Script';
import { QualityColor } from '#frame/settings/colors';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { showGoodsTip } from '#items/item/goodsTips';
import type { ItemVO } from '#items/item/ItemVO';
import type { GoodsGrid } from './GoodsGrid';

type Click = (event: PointerEvent) => void;

/** Draws a record in a goods cell: what all goods have. Each kind adds its own in the `onMy` hooks. */
export class GoodsScript extends Script {
  get cell(): GoodsGrid {
    return this.node as GoodsGrid;
  }

  get ctor(): unknown {
    return this.constructor;
  }

  // ---- called by the host

  onEnter(data: ItemVO) {
    this.flushByData(data);
    this.onMyEnter(this.cell, data);
  }

  onFlush(data: ItemVO) {
    this.flushByData(data);
  }

  onExit() {
    this.cell.setIcon('').setQuality(0).setName('');
    this.onMyExit(this.cell);
  }

  protected onMyEnter(_cell: GoodsGrid, _data: ItemVO) {}
  protected onMyFlush(_cell: GoodsGrid, _data: ItemVO) {}
  protected onMyExit(_cell: GoodsGrid) {}

  flush() {
    const { dataSource } = this.cell;
    if (dataSource) this.flushByData(dataSource);
    else this.onExit();
  }

  flushByData(data: ItemVO) {
    const quality = data.getQuality();
    this.cell.setIcon(data.getIcon()).setQuality(quality).setName(data.getName());
    this.cell.setNameStyle(22, QualityColor[quality]);
    this.onMyFlush(this.cell, data);
  }

  // ---- taps

  setEvent(caller: unknown, handler: Click) {
    this.removeEvent();
    this.cell.on('click', handler, caller);
  }

  removeEvent() {
    this.cell.offAll('click');
  }

  setDefaultEvent() {
    this.setEvent(this, this.openGoodsTip);
  }

  openGoodsTip(event: PointerEvent) {
    const { propagation, isOpenGoods, dataSource } = this.cell;
    if (!propagation) event.stopPropagation();
    if (isOpenGoods) showGoodsTip(dataSource);
  }

  // ---- how much

  setCountReward() {
    this.cell.setCount(this.cell.dataSource?.getBriefCount() ?? '');
  }

  setCountConsume() {
    const { cell } = this;
    GoodsUtils.setCountConsume(cell.dataSource, (_held, _need, _color, _enough, have, need) => {
      cell.setCount('');
      cell.showProg(true, have, need);
    });
  }

  setScale(scale: number) {
    this.cell.setScale(scale);
  }
}
