import type { List } from '#engine/controls/List';
import { mui } from '#mui';

export interface Milestone {
  /** The level, or the star. */
  mark: number;
  desc: string;
}

const normal = '#5a2e0e';
const soft = '#94663a';

/** What a level or a star brings. */
export class MilestoneItem extends mui.ui.general.MilestoneItemUI {
  update({ mark, desc }: Milestone, isStar: boolean, reached: boolean) {
    this.imgStar.visible = isStar;
    this.lblMark.text = isStar ? `X${mark}` : `LV.${mark}`;
    this.lblDesc.text = desc;
    this.lblMark.color = this.lblDesc.color = reached ? normal : soft;
    this.imgBg.skin = `ui/jgg/${reached ? 'row-own' : 'row-dark'}.png`;
    this.imgDone.visible = reached;
    this.imgLock.visible = !reached;
  }
}

/** Shows what has been reached last on top, and below it what comes next. */
export function showMilestones(list: List, rows: readonly Milestone[], now: number, isStar = false) {
  list.itemRender = MilestoneItem;
  list.renderHandler = (item: MilestoneItem, index) => {
    const row: Milestone = list.getItem(index);
    item.update(row, isStar, row.mark <= now);
  };
  const told = rows.filter(({ desc }) => desc);
  list.array = told;
  const next = told.findIndex(({ mark }) => mark > now);
  list.scrollTo(Math.max(0, (next < 0 ? told.length - 1 : next) - 1));
}
