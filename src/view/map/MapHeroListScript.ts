import { ActorManager } from '#combat/ActorManager';
import type { PlayerSprite } from '#combat/actor/PlayerSprite';
import { heroesIn } from '#combat/fighters';
import { clock } from '#engine/clock';
import { tween } from '#engine/tween/Tween';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { GeneralRefMgr } from '#frame/tables/GeneralRefMgr';
import { TimeUtil } from '#frame/util/TimeUtil';
import { SMediator } from '#frame/window/SMediator';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import type { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { FnMgr } from '#player/fn/FnMgr';
import type { Scene } from '#world/scene/Scene';
import { colorOf, HeroHeadAnger } from './HeroHeadAnger';

const interval = 500;
const [slideTime, turnTime] = [200, 150];

/** The crew's faces at the side of the main screen or of a fight. The list slides away when the player has seen enough. */
export class MapHeroListScript extends SMediator<mui.ui.map.MapHeroListUI> {
  static override readonly NAME = '#MainHeroListScript';

  /** From which side the list comes. */
  isLeft = true;
  private isOpen = true;
  private scene: Scene | null = null;

  override onRegister() {
    const { list, btnOpen } = this.view;
    list.itemRender = HeroHeadAnger;
    clock.loop(interval, this, this.updateHeroes);
    btnOpen.on('click', this.onBtnOpen, this);
    this.resetHeroes();
    this.updateAdd();
  }

  protected override reactions(): Reactions {
    return {
      [NotifyName.MapHeroChange]: () => {
        if (!this.isOpen) return;
        this.resetHeroes();
        this.updateAdd();
      },
      [CmdCode.GeneralActiveFight]: () => this.updateAdd(),
    };
  }

  /** For a fight in a place of its own. */
  flush(scene: Scene | null) {
    this.scene = scene;
    this.view.visible = !!scene;
    if (!scene) return;
    this.resetHeroes();
    this.updateAdd();
    if (this.isLeft) return;
    this.isOpen = false;
    this.onBtnOpen();
  }

  private heroes(): PlayerSprite[] {
    const own = this.scene
      ? (heroesIn(this.scene).filter(({ selfActor }) => selfActor) as PlayerSprite[])
      : ActorManager.it.getCurPlayerSprites().filter(({ general }) => general?.isSelect);
    return own.sort((one, other) => colorOf(other) - colorOf(one) || other.id - one.id);
  }

  private resetHeroes() {
    const { list, btnOpen, imgAdd, panel } = this.view;
    list.array = this.heroes();
    btnOpen.visible = list.array.length > 0;
    const rows = Math.max(1, Math.ceil(list.array.length / list.repeatX));
    if (this.scene) this.showAll(rows);
    const rowHeight = ((list.cells[0]?.height ?? 0) + list.spaceY) * list.scaleY;
    // On the islands rows grow upwards from the map.
    list.y = this.scene ? 0 : Math.max(0, panel.height - rows * rowHeight);
    btnOpen.y = imgAdd.y = (this.scene ? rows * rowHeight : panel.height) - rowHeight / 2;
  }

  /** Whoever fights must be in sight: the faces of a large crew are smaller. */
  private showAll(rows: number) {
    const { list, panel } = this.view;
    const [cell] = list.cells;
    if (!cell) return;
    list.height = rows * (cell.height + list.spaceY) - list.spaceY;
    list.scaleX = list.scaleY = Math.min(1, panel.height / list.height);
  }

  /** As it is seen. */
  private get listWidth(): number {
    const { list } = this.view;
    const columns = Math.min(list.array.length, list.repeatX);
    const [cell] = list.cells;
    return columns ? (columns * (cell.width + list.spaceX) - list.spaceX) * list.scaleX : 0;
  }

  private updateHeroes() {
    const now = TimeUtil.serverTime;
    for (const cell of this.view.list.cells as HeroHeadAnger[]) cell.updateHero(now, this.scene ?? undefined);
  }

  private onBtnOpen() {
    const { list, btnOpen, imgAdd, panel } = this.view;
    clock.clear(this, this.updateHeroes);
    this.isOpen = !this.isOpen;
    const { isOpen, isLeft } = this;
    panel.clips = true;
    if (isOpen) {
      list.visible = true;
      this.resetHeroes();
    }
    const width = this.listWidth;
    const away = isLeft ? -width : panel.width + width;
    const home = isLeft ? 2 : panel.width - width;
    if (isOpen) list.x = away;
    tween(list, { x: isOpen ? home : away }, slideTime, { replace: true, done: () => this.settle() });
    tween(imgAdd, { x: isOpen ? this.addPlace : -imgAdd.width }, slideTime, { replace: true });
    tween(btnOpen, { angle: isOpen ? 0 : 180 }, turnTime, { replace: true });
  }

  private settle() {
    this.view.panel.clips = false; // only a list on its way reaches over the edge
    this.view.list.visible = this.isOpen;
    if (!this.isOpen) return;
    this.updateHeroes();
    clock.loop(interval, this, this.updateHeroes);
  }

  // ---- somebody else could come along

  private get addPlace(): number {
    return this.listWidth + this.view.imgAdd.width / 2 + 5;
  }

  private updateAdd() {
    const { imgAdd, btnOpen } = this.view;
    imgAdd.visible = false;
    imgAdd.offAll('click');
    btnOpen.x = this.addPlace;
    const count = GeneralProxy.re.getFightNum();
    if (this.scene || !FnMgr.it.isOpen(EFnId.GeneralMain) || count >= GeneralRefMgr.it.getAllFightNum()) return;
    imgAdd.x = this.addPlace;
    btnOpen.x += imgAdd.width + 8; // a finger needs room for either
    imgAdd.visible = true;
    imgAdd.on('click', () => {
      const isFree = GeneralProxy.re.getFightNum() < GeneralProxy.re.getActiveFights().length;
      this.facade.sendJumpByFnId(isFree ? EFnId.GeneralMain : EFnId.AchieveTask);
    });
  }
}
