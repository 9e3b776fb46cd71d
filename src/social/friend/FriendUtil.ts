import type { net } from '#protocol';

type OnServer = Pick<net.CmdPlayerServerVO, 'playerId' | 'serverId'>;

/** Players as requests name them. */
export class FriendUtil {
  static toPlayerServerVO(playerId: number, serverId: number): net.CmdPlayerServerVO {
    return { playerId, serverId };
  }

  static toPlayerServer({ playerId, serverId }: OnServer): net.CmdPlayerServerVO {
    return { playerId, serverId };
  }

  static toPlayerServer2 = FriendUtil.toPlayerServer;
  static toPlayerServer3 = FriendUtil.toPlayerServer;
}
