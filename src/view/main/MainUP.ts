import { clock } from '#engine/clock';
import { stage } from '#engine/Stage';
import { tween } from '#engine/tween/Tween';
import { AppFacade } from '#frame/AppFacade';
import { Lang } from '#frame/texts/Lang';
import { StrUtil } from '#frame/util/StrUtil';
import { WorldLvProxy } from '#hero/worldLv/WorldLvProxy';
import { ItemProxy } from '#items/item/ItemProxy';
import { mui } from '#mui';
import { CmdCode } from '#net/CmdCode';
import { C_Player } from '#player/player/PlayerVO';

const edge = 22;
const worldHeight = 76;

/** Tells what brings the player more experience: the world's level, and a book that he reads. */
export class MainUP extends mui.ui.main.widgets.MainUPUI {
  constructor() {
    super();
    Object.assign(this, { left: 0, right: 0, top: 0, bottom: 0 });
    Object.assign(this.html, { wordWrap: true, fontSize: 22, color: '#ffffff', width: 205, leading: 6 });
    Object.assign(this.html, { stroke: 4, strokeColor: '#000000' });
    for (const news of [CmdCode.WorldLvBc, CmdCode.ItemExpBookBc]) AppFacade.dsp.on(news, this, this.refresh);
  }

  /** Opens at the place of a tap. */
  update([x, y]: readonly [x: number, y: number]) {
    this.once('click', () => this.destroy());
    this.refresh();
    const { img } = this;
    img.position.set(Math.min(Math.max(0, x), stage.width - img.width) + 10, y);
    img.scale.set(0);
    tween(img, { scaleX: 1, scaleY: 1 }, 100);
  }

  private refresh() {
    this.showWorld();
    this.showBook();
    const heights = [this.boxWorld, this.boxExpBook].map(box => (box.visible ? box.height : 0));
    this.img.height = heights.reduce((sum, height) => sum + height, edge);
  }

  private showWorld() {
    const rate = WorldLvProxy.re.getExpRate();
    this.boxWorld.visible = rate > 0;
    this.boxWorld.height = rate > 0 ? worldHeight : 1;
    this.lblWorldLv.text = StrUtil.format(Lang.w127, WorldLvProxy.re.getWorldLv());
    this.lblLv.text = StrUtil.format(Lang.w127, C_Player.level);
    this.lblRate.text = `${StrUtil.toFixed(rate / 100, 2)}%`;
  }

  /** Its time runs down. */
  private showBook() {
    const book = ItemProxy.re.getItemExpBookVO();
    const isRead = !!book?.isShow();
    this.boxExpBook.visible = isRead;
    if (isRead) this.html.innerHTML = book!.getDesc();
    this.boxExpBook.height = isRead ? this.html.contextHeight : 1;
    if (isRead) clock.once(1000, this, this.refresh);
    else clock.clear(this, this.refresh);
  }

  protected override onDestroy() {
    clock.clearAll(this);
    AppFacade.dsp.offCaller(this);
    super.onDestroy();
  }
}
