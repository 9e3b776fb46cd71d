import { backOut, quadIn } from '#engine/tween/ease';
import { tween } from '#engine/tween/Tween';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { EGuildIconType } from '#guild/guild/enums';
import { GuildRefMgr } from '#guild/guild/GuildRefMgr';
import { mui } from '#mui';

/** How far above its place a new flag is let go. */
const drop = 40;
const stamp = 1.4;

/** A guild's flag: a badge on a cloth. */
export class GuildIcon extends mui.ui.guild.GuildIconUI {
  setBaseMap(refId: number) {
    const row = GuildRefMgr.it.getGuildBadgeRef(EGuildIconType.BaseMap, refId);
    if (row) this.imgBaseMap.skin = getAsset(row.resources);
  }

  setBadge(refId: number) {
    const row = GuildRefMgr.it.getGuildBadgeRef(EGuildIconType.Badge, refId);
    if (row) this.imgBadge.skin = getAsset(row.resources);
  }

  show({ baseMapRefId, badgeRefId }: { baseMapRefId: number; badgeRefId: number }) {
    this.setBaseMap(baseMapRefId);
    this.setBadge(badgeRefId);
  }

  /** It has just been run up. */
  hoist() {
    this.pivot.y = drop;
    tween(this, { pivotY: 0 }, 260, { ease: backOut, replace: true });
  }

  /** Its badge has just been put on. */
  stampBadge() {
    const { imgBadge } = this;
    const aside = (length: number) => (length / 2) * (1 - 1 / stamp); // so that its middle stays
    imgBadge.scale.set(stamp);
    imgBadge.pivot.set(aside(imgBadge.width), aside(imgBadge.height));
    tween(imgBadge, { scaleX: 1, scaleY: 1, pivotX: 0, pivotY: 0 }, 180, { ease: quadIn, replace: true });
  }
}
