import type { Node } from '#engine/Node';
import type { FnVO } from '#player/fn/FnVO';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { MainUpperRTScript } from './MainUpperRTScript';

/** The same functions on another screen. The main screen's red points stay when these go. */
export class MainOtherUpperRTScript extends MainUpperRTScript {
  static override readonly NAME = '#MainOtherUpperRTScript';

  protected override removeRPPath() {
    for (const cell of [...this.rightBox.nodes, ...this.leftBox.nodes] as (Node & { dataSource: FnVO })[])
      RPMgr.removeNode(RPPathMgr.prePath(cell.dataSource.fnId), false, cell);
  }
}
