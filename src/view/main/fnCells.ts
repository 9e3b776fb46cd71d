import type { Node } from '#engine/Node';
import { UIUtil } from '#frame/ui/UIUtil';
import type { FnVO } from '#player/fn/FnVO';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { FnCell } from '../fn/FnCell';
import { FnCellScript } from '../fn/FnCellScript';

/** A function's button for the main screen, in a box that has let its former buttons go. */
export function addFnCell(box: Node, fn: FnVO): FnCell {
  const cell = FnCell.createFromObjPool();
  fn.mainRt = true;
  cell.dataSource = fn;
  box.addChild(cell);
  UIUtil.regScriptFlush(cell, FnCellScript)?.setDefaultEvent();
  return cell;
}

export function clearCells(box: Node) {
  for (const cell of box.nodes) cell.destroy();
}

/** Lets the red points of these functions go, wherever they are shown. */
export function removePoints(fns: readonly FnVO[]) {
  for (const { fnId } of fns) RPMgr.removeNode(RPPathMgr.prePath(fnId), false);
}
