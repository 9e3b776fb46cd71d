import { Image } from '#engine/controls/Image';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { TeamRefMgr } from '#guild/team/TeamRefMgr';

/** A team's sign, as a row of `TeamIconRef`. */
export class TeamIcon extends Image {
  private frame: Image | null = null;
  private known: number | null = null;

  constructor() {
    super();
    Object.assign(this, { width: 156, height: 202, anchorX: 0.5, anchorY: 0.5 });
  }

  /** Null for none. */
  get refId(): number | null {
    return this.known;
  }

  set refId(refId: number | null) {
    const row = refId === null ? null : TeamRefMgr.it.getTeamIconRef(refId);
    this.known = row ? refId : null;
    this.skin = row ? getAsset(row.icon) : '';
  }

  set selected(isSelected: boolean) {
    if (isSelected)
      this.frame ??= this.addChild(Object.assign(new Image(), { skin: 'ui/team/zd_03.png', x: -7, y: -8 }));
    if (this.frame) this.frame.visible = isSelected;
  }
}
