import { Skeleton } from '#engine/animation/Skeleton';
import { AniMgr } from '#frame/animation/AniMgr';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { MonsterRefMgr } from '#frame/tables/MonsterRefMgr';
import { SpineStyleRefMgr } from '#frame/tables/SpineStyleRefMgr';
import { SMediator } from '#frame/window/SMediator';

/** A monster as it lives, on a screen. */
export class MonsterModelScript extends SMediator {
  static override readonly NAME = '#MonsterModelScript';
  private monsterId = 0;
  private figure: Skeleton | null = null;

  /** `owner` is the window that keeps its file; `transform` says which of its places on screens is meant. */
  flush(owner: string, monsterId: number, transform: 1 | 2 | 3 | 4 = 1) {
    if (monsterId === this.monsterId) return;
    this.monsterId = monsterId;
    this.figure?.destroy();
    this.figure = null;
    const style = SpineStyleRefMgr.it.getRef(MonsterRefMgr.it.getMonsterRef(monsterId)?.model ?? 0);
    if (!style?.name) return;
    const figure = this.view.addChild(new Skeleton());
    this.figure = figure;
    figure.visible = false;
    const [scale = 1, x = 0, y = 0] = style[`transform${transform}`].split('_').filter(Boolean).map(Number);
    figure.scale.set(scale * style.scale);
    figure.position.set(x, y);
    AniMgr.it.changeSpine(figure, getAsset(style.name), owner, loaded => {
      loaded.play('idle');
      loaded.visible = true;
    });
  }
}
