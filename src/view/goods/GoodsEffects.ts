import type { FrameAnimation } from '#engine/animation/FrameAnimation';
import { Skeleton } from '#engine/animation/Skeleton';
import type { Node } from '#engine/Node';
import { AniMgr } from '#frame/animation/AniMgr';
import { EQualityAni } from '#frame/enums/client';
import { EQuality } from '#frame/enums/shared';
import { PathUtil } from '#frame/tables/PathUtil';

/** Under this name the files stay in memory for all cells. */
const owner = 'ui/goods/GoodsGridExt';
const halfFilm = 70;

/** What moves on a goods cell, around its frame's middle. Nothing is there before it is asked for. */
export class GoodsEffects {
  private quality: FrameAnimation | null = null;
  private sweep: Skeleton | null = null;
  private burst: Skeleton | null = null;
  private glow: Skeleton | null = null;
  private hasSwept = false;

  constructor(
    private readonly back: Node,
    private readonly front: Node,
  ) {}

  /** Light runs round what is purple or better; for anything less, all effects end. */
  setQuality(quality: number, kind: EQualityAni) {
    if (quality < EQuality.Purple || quality > EQuality.Color) return this.clear();
    const name = PathUtil.getQualityAni(quality, kind);
    if (this.quality?.name !== name) {
      this.dropQuality();
      this.quality = AniMgr.it.addAni(name, this.back, owner);
      this.quality.position.set(-halfFilm, -halfFilm);
    }
    this.quality.blendMode = kind === EQualityAni.Rare ? 'add' : 'normal';
  }

  /** Once for each use of the cell. */
  sweepFirst() {
    if (this.hasSwept) return;
    this.hasSwept = true;
    this.playSweep();
  }

  playSweep() {
    this.sweep ??= this.add(this.front, -10, 30);
    const load = (skeleton: Skeleton) => skeleton.play('ui_gxhd_djk', false, () => this.hideSweep());
    AniMgr.it.changeSpine(this.sweep, 'spine/goods/ui_gxhd_djk_saoguang.sk', owner, load, true);
  }

  hideSweep() {
    this.sweep?.destroy();
    this.sweep = null;
  }

  /** Once until the cell is emptied; a sweep of light follows. */
  playBurst() {
    this.burst ??= this.add(this.back, 0, 30, 0.7);
    const end = (skeleton: Skeleton) => {
      skeleton.visible = false;
      this.playSweep();
    };
    const load = (skeleton: Skeleton) => skeleton.play(0, false, () => end(skeleton));
    AniMgr.it.changeSpine(this.burst, 'spine/goods/ui_gxhd_djk_bao.sk', owner, load);
  }

  /** There is something to fetch. */
  setGlow(on: boolean) {
    if (on) {
      this.glow ??= this.add(this.back, 0, 0, 0.67, 0.52);
      AniMgr.it.changeSpine(this.glow, 'spine/daySignin/ui_mrqd.sk', owner);
    } else {
      this.glow?.destroy();
      this.glow = null;
    }
  }

  clear() {
    this.dropQuality();
    this.hideSweep();
    this.burst?.destroy();
    this.burst = null;
    this.setGlow(false);
  }

  /** The next sweep is the first again. */
  reset() {
    this.clear();
    this.hasSwept = false;
  }

  private dropQuality() {
    if (this.quality) AniMgr.it.recycleUiAni(this.quality);
    this.quality = null;
  }

  private add(parent: Node, x: number, y: number, scaleX = 1, scaleY = scaleX): Skeleton {
    return parent.addChild(Object.assign(new Skeleton(), { x, y, scaleX, scaleY }));
  }
}
