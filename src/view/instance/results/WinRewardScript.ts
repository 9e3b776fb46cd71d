import { clock } from '#engine/clock';
import type { List } from '#engine/controls/List';
import type { Node } from '#engine/Node';
import { backOut } from '#engine/tween/ease';
import { tween } from '#engine/tween/Tween';
import { SMediator } from '#frame/window/SMediator';
import { ViewMgr } from '#frame/window/ViewMgr';
import type { BattleResult } from '../FightMode';
import { cheeringCrew } from './cheeringCrew';

type Page = Node & { list: List };

const victory = 'BattleResultWin';
const between = 110;
/** Where the crew stands on the parchment. */
const feet = { x: 340, y: 528 };

/** The rewards land one after the other, in the middle if they don't fill a row. After a victory the crew celebrates below them, if there is room. */
export class WinRewardScript<V extends Page = Page> extends SMediator<V> {
  static override readonly NAME: string = '#WinRewardScript';
  protected room = 0;

  override onRegister() {
    const { list } = this.view;
    this.room = list.height;
    list.alpha = 0;
    clock.frameOnce(3, this, this.land);
  }

  flush(_result: BattleResult) {}

  override onRemove() {
    clock.clear(this, this.land);
  }

  protected land() {
    const { list } = this.view;
    const columns = Math.max(1, Math.min(list.repeatX, list.length));
    const cell = list.width / list.repeatX;
    const rows = Math.ceil(list.length / list.repeatX);
    if (rows < 2) list.x += ((list.repeatX - columns) * cell) / 2;
    if (rows < 2 && ViewMgr.it.has(victory)) this.view.addChildAt(Object.assign(cheeringCrew(victory), feet), 0);
    list.height = Math.min(this.room, list.height);
    list.alpha = 1;
    list.cells.forEach((each, index) => {
      const { y } = each;
      Object.assign(each, { alpha: 0, y: y - 60 });
      tween(each, { alpha: 1, y }, 260, { delay: index * between, ease: backOut });
    });
  }
}
