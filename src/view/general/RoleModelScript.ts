import { Skeleton } from '#engine/animation/Skeleton';
import { AniMgr } from '#frame/animation/AniMgr';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { GeneralRefMgr } from '#frame/tables/GeneralRefMgr';
import { type SpineStyleRef, SpineStyleRefMgr } from '#frame/tables/SpineStyleRefMgr';
import { StrUtil } from '#frame/util/StrUtil';
import { SMediator } from '#frame/window/SMediator';

/** Shows a hero in motion on the node that it is attached to. Set `generalId` first, then `flush`. */
export class RoleModelScript extends SMediator {
  static override readonly NAME = '#RoleModelScript';

  generalId = 0;
  /** The number of the style's place to use; null for the figure's own size. */
  transform: 1 | 2 | 3 | 4 | null = null;
  /** Runs when the figure is there. */
  handler: (() => void) | null = null;
  private skeleton: Skeleton | null = null;
  private isLoaded = false;

  flush() {
    if (!this.skeleton) this.owner.addChild((this.skeleton = new Skeleton()));
    const style = SpineStyleRefMgr.it.getRef(GeneralRefMgr.it.getGeneralRef(this.generalId)?.ani ?? 0);
    if (!this.generalId || !style) return;
    this.isLoaded = false;
    this.place(style);
    AniMgr.it.changeSpine(this.skeleton, getAsset(style.name), this.mediatorName, () => this.onLoaded(), true);
  }

  private place(style: SpineStyleRef) {
    const text = this.transform ? style[`transform${this.transform}`] : '';
    const [scale, x, y] = text ? StrUtil.split2Float(text, '_') : [1, 0, 0];
    this.skeleton!.scale.set(scale * style.scale);
    this.skeleton!.position.set(x, y);
  }

  private onLoaded() {
    this.isLoaded = true;
    this.playAction('idle');
    this.handler?.();
  }

  playAction(name: string, loop = true) {
    if (this.isLoaded) this.skeleton?.play(name, loop);
  }

  override onRemove() {
    this.skeleton?.destroy();
    this.skeleton = null;
    this.generalId = 0;
    this.transform = null;
  }
}
