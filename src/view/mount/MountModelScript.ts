import { Skeleton } from '#engine/animation/Skeleton';
import { AniMgr } from '#frame/animation/AniMgr';
import { animSit } from '#frame/settings/ClientConst';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { GeneralRefMgr } from '#frame/tables/GeneralRefMgr';
import { type SpineStyleRef, SpineStyleRefMgr } from '#frame/tables/SpineStyleRefMgr';
import { StrUtil } from '#frame/util/StrUtil';
import { SMediator } from '#frame/window/SMediator';
import { MountRefMgr } from '#hero/mount/MountRefMgr';

/** From back to front, with what each plays. */
const layers = { back: 'idle_hou', rider: animSit, front: 'idle_qian' } as const;
type Layer = keyof typeof layers;

/** Shows a mount in motion on the node that it is attached to, and somebody who sits between its two layers. */
export class MountModelScript extends SMediator {
  static override readonly NAME = '#MountModelScript';

  /** The number of the style's place to use; null for the figure's own size. */
  transform: 1 | 2 | 3 | 4 | null = null;
  private skeletons: Partial<Record<Layer, Skeleton>> = {};

  flush(mountId: number, generalId: number | null = null) {
    const { it } = SpineStyleRefMgr;
    const ref = MountRefMgr.it.getMountRef(mountId);
    const style = ref && it.getRef(ref.spineId);
    const rider = generalId ? it.getRef(GeneralRefMgr.it.getGeneralRef(generalId)?.ani ?? 0) : null;
    const files: Record<Layer, string> = {
      back: style ? getAsset(style.name) : '',
      rider: style && rider ? getAsset(rider.name) : '',
      front: style ? getAsset(style.name) : '',
    };
    for (const layer of Object.keys(layers) as Layer[]) this.setFile(layer, files[layer]);
    if (style) this.place(style, ref.ridePos);
  }

  private setFile(layer: Layer, file: string) {
    const known = this.skeletons[layer];
    if (known?.url === file) return;
    known?.destroy();
    delete this.skeletons[layer];
    if (!file) return;
    const skeleton = new Skeleton();
    skeleton.zOrder = Object.keys(layers).indexOf(layer);
    this.skeletons[layer] = this.owner.addChild(skeleton);
    AniMgr.it.changeSpine(skeleton, file, this.mediatorName, () => this.play());
  }

  /** All begin together, or the rider slips on his mount. */
  private play() {
    const shown = Object.entries(this.skeletons) as [Layer, Skeleton][];
    if (shown.every(([, { ready }]) => ready)) for (const [layer, skeleton] of shown) skeleton.play(layers[layer]);
  }

  private place(style: SpineStyleRef, ridePos: string) {
    const text = this.transform ? style[`transform${this.transform}`] : '';
    const [scale, x, y] = text ? StrUtil.split2Float(text, '_') : [1, 0, 0];
    const { back, rider, front } = this.skeletons;
    for (const layer of [back, front]) {
      layer?.scale.set(scale * style.scale, Math.abs(scale * style.scale)); // below 0 it looks the other way
      layer?.position.set(x, y);
    }
    if (!rider || !back) return;
    const [size, dx, dy] = StrUtil.split2Float(ridePos, '_');
    rider.scale.set(back.scaleX * size, back.scaleY * size);
    rider.position.set(back.x + dx * back.scaleX, back.y + dy * back.scaleY);
  }

  override onRemove() {
    for (const skeleton of Object.values(this.skeletons)) skeleton.destroy();
    this.skeletons = {};
    this.transform = null;
  }
}
