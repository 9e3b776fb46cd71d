import type { Node } from '#engine/Node';
import { strongOut } from '#engine/tween/ease';
import { tween } from '#engine/tween/Tween';
import { TeamRefMgr } from '#guild/team/TeamRefMgr';
import { TeamIcon } from './item/TeamIcon';

const slots = 7;
/** The place of the chosen one. Four stand left of it, two right; the box shows two of each. */
const centre = 4;
const distance = 160;
const moving = 300;

/** Where a place is, beside the middle, and how large. */
function lookAt(place: number) {
  const away = place - centre;
  return { offset: distance * away * (Math.abs(away) > 1 ? 0.9 : 1), scale: 1 - 0.2 * Math.abs(away) };
}

/** Teams' signs that pass by in a box; the one in the middle is chosen. */
export class IconCarousel {
  /** From left to right. */
  private readonly icons: TeamIcon[] = [];
  private readonly count = TeamRefMgr.it.teamIconRefs.length;

  /** `position` is the chosen one's place in the table, from 0. */
  constructor(
    private readonly box: Node,
    private position: number,
  ) {
    for (let place = 0; place < Math.min(slots, this.count); place++) {
      const icon = box.addChild(new TeamIcon());
      icon.refId = position + place - 3;
      this.icons.push(icon);
      this.put(icon, place);
    }
    this.select();
  }

  get refId(): number | null {
    return this.icons[centre]?.refId ?? null;
  }

  get hasLeft(): boolean {
    return this.position > 0;
  }

  get hasRight(): boolean {
    return this.position < this.count - 1;
  }

  left() {
    if (!this.hasLeft) return;
    this.position--;
    const icon = this.icons.pop()!;
    icon.refId = this.position - 3;
    this.icons.unshift(icon);
    this.box.addChildAt(icon, 0);
    this.put(icon, 0);
    this.move();
  }

  right() {
    if (!this.hasRight) return;
    this.position++;
    const icon = this.icons.shift()!;
    icon.refId = this.position + 3;
    this.icons.push(icon);
    this.box.addChild(icon);
    this.put(icon, slots);
    this.move();
  }

  private put(icon: TeamIcon, place: number) {
    const { offset, scale } = lookAt(place);
    Object.assign(icon, { x: this.box.width / 2 + offset, y: this.box.height / 2, scaleX: scale, scaleY: scale });
  }

  private move() {
    this.icons.forEach((icon, place) => {
      const { offset, scale } = lookAt(place);
      const target = { x: this.box.width / 2 + offset, scaleX: scale, scaleY: scale };
      tween(icon, target, moving, { ease: strongOut, replace: true });
    });
    this.select();
  }

  private select() {
    this.icons.forEach((icon, place) => {
      icon.selected = place === centre;
    });
  }
}
