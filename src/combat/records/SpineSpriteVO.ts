import { getAsset } from '#frame/tables/AssetsRefMgr';
import { type SpineStyleRef, SpineStyleRefMgr } from '#frame/tables/SpineStyleRefMgr';
import type { ESpriteType } from '../enums';
import { SpriteVOBase } from './SpriteVOBase';

/** A record with a look. Kinds without one have neither path nor scale of their own. */
export abstract class SpineSpriteVO<Ref extends object = object> extends SpriteVOBase {
  abstract readonly type: ESpriteType;
  private style: SpineStyleRef | null | undefined;

  abstract getRef(): Ref | null;

  /** Row of `SpineStyleRef`. */
  protected styleId(): number {
    return 0;
  }

  get spineRef(): SpineStyleRef | null {
    if (this.style === undefined) this.style = SpineStyleRefMgr.it.getRef(this.styleId());
    return this.style;
  }

  getAniPath(): string {
    return this.spineRef ? getAsset(this.spineRef.name) : '';
  }

  getScale(): number {
    return this.spineRef?.battleScale || 1;
  }
}
