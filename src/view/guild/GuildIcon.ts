import { getAsset } from '#frame/tables/AssetsRefMgr';
import { EGuildIconType } from '#guild/guild/enums';
import { GuildRefMgr } from '#guild/guild/GuildRefMgr';
import { mui } from '#mui';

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
}
