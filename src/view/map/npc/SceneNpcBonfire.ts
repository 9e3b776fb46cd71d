import type { Skeleton } from '#engine/animation/Skeleton';
import { clock } from '#engine/clock';
import { stopTweens } from '#engine/tween/registry';
import { tween } from '#engine/tween/Tween';
import { AppFacade } from '#frame/AppFacade';
import { AniMgr } from '#frame/animation/AniMgr';
import { NotifyName } from '#frame/names/NotifyName';
import { MapFacade } from '#world/facade/MapFacade';
import { SceneRefMgr } from '#world/scene/SceneRefMgr';
import type { SceneRegionRef } from '#world/scene/sceneRefs';
import { battleOwner } from '../../battle/battleOwner';
import { SceneNpc } from './SceneNpc';

const fogPath = 'spine/miwu.sk';
/** In ms after it was lit: the fog sets in and draws apart; the fire burns down; the land clears in any case. */
const [fogStart, burnTime, longest] = [500, 2000, 3000];
const fadeTime = 250;

/** A camp fire at the edge of the fog. Once it burns, the land behind it lies open. */
export class SceneNpcBonfire extends SceneNpc {
  private fog: Skeleton | null = null;
  private regions: readonly SceneRegionRef[] = [];

  protected override get hasDetail(): boolean {
    return !!this.ref.activeTips;
  }

  override onClickTask() {
    void this.light();
  }

  private async light() {
    if (!(await this.sendNpcUnlock())) return;
    this.ske?.play(1);
    this.regions = SceneRefMgr.it.getSceneRegionRefsByNpc(this.refId);
    if (!this.regions.length) return;
    clock.once(longest, this, this.clearLand);
    if (this.ske) {
      this.visible = this.playing = true;
      clock.once(burnTime, this, this.burnDown);
    }
    clock.once(fogStart, this, this.showFog);
  }

  private burnDown() {
    const { ske } = this;
    if (!ske) return;
    tween(ske, { alpha: 0 }, fadeTime, {
      done: () => {
        this.visible = this.playing = false;
      },
    });
  }

  private showFog() {
    const { topLayer, mapWindow } = MapFacade.it;
    if (!topLayer || !mapWindow) return;
    const x = (mapWindow.hScrollBar?.value ?? 0) + mapWindow.width / 2;
    const y = (mapWindow.vScrollBar?.value ?? 0) + mapWindow.height / 2;
    const fog = AniMgr.it.addSpine(fogPath, topLayer, x, y, battleOwner, () => {
      fog.play(0, false, () => fog.destroy());
      clock.once(100, this, this.clearLand);
    });
    fog.scale.set(Math.max(mapWindow.width / 720, mapWindow.height / 1280));
    fog.zOrder = this.y + 10_000;
    this.fog = fog;
  }

  /** With the fog's picture or without it. */
  private clearLand() {
    clock.clear(this, this.clearLand);
    clock.clear(this, this.showFog);
    if (this.fog && !this.fog.destroyed && !this.fog.ready) this.fog.destroy();
    const { regions } = this;
    this.regions = [];
    if (regions.length) AppFacade.it.eventAll(NotifyName.MapRegionUnlock, [...regions]);
  }

  protected override onDestroy() {
    if (this.ske) stopTweens(this.ske);
    this.regions = [];
    super.onDestroy();
  }
}
