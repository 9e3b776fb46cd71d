import { single } from '#mvc/instances';

/** The guild's tables. */
export class GuildRefMgr {
  static get it(): GuildRefMgr {
    return single(GuildRefMgr);
  }

  getGuildConfigRef(): { insId: number } | null {
    return null;
  }
}
