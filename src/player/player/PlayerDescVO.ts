import type { net } from '#protocol';

export interface PlayerDescVO extends net.CmdPlayerDescVO {}

/** What may be known of another player. */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: made from the server's record alone
export class PlayerDescVO {
  static create(info: net.CmdPlayerDescVO): PlayerDescVO {
    return Object.assign(new PlayerDescVO(), info);
  }
}
