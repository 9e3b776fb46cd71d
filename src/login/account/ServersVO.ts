import { Lang } from '#frame/texts/Lang';
import type { RoleRecord } from './GameConfig';
import { type ServerRecord, ServerVO } from './ServerVO';

const rising = <T extends { sort: number }>(list: T[]) => list.sort((one, other) => one.sort - other.sort);

/**
 * A named group of servers. The class keeps all groups, from a login check to the next logout, and the current server:
 * the one that the player is on or about to enter.
 */
export class ServersVO {
  static curServer: ServerVO | null = null;
  static serversGroup: ServersVO[] | null = null;

  readonly list: ServerVO[] = [];

  constructor(private readonly name: string) {}

  getName(): string {
    return this.name;
  }

  add(server: ServerVO) {
    this.list.push(server);
  }

  get count(): number {
    return this.list.length;
  }

  /** Does nothing while there are groups. `lastId` is the server that was entered last on this device. */
  static init(servers: ServerRecord[], roles: readonly RoleRecord[], lastId: number) {
    if (ServersVO.serversGroup) return;
    const recommended = new ServersVO(Lang.a3);
    const played = new ServersVO(Lang.a4);
    const others = new ServersVO(Lang.a2);
    const areas = new Map<string, ServersVO>();
    let last: ServerVO | null = null;
    for (const record of servers) {
      const server = new ServerVO(record);
      if (record.commend > 0) recommended.add(server);
      if (takeRole(server, roles)) played.add(server);
      if (record.area && !areas.has(record.area)) areas.set(record.area, new ServersVO(record.area));
      (areas.get(record.area) ?? others).add(server);
      if (lastId > 0 && record.id === lastId) last = server;
    }
    ServersVO.serversGroup = [recommended, played, ...(others.count ? [others] : []), ...areas.values()];
    rising(played.list);
    ServersVO.curServer = played.list[0] ?? last ?? recommended.list[0] ?? null;
    if (!ServersVO.curServer && servers.length) ServersVO.curServer = new ServerVO(rising(servers)[0]);
  }

  static clear() {
    ServersVO.curServer = null;
    ServersVO.serversGroup = null;
  }

  // ---- names of servers

  static getServerVO(serverId: number): ServerVO | null {
    for (const { list } of ServersVO.serversGroup ?? [])
      for (const server of list) if (server.getId() === serverId) return server;
    return null;
  }

  static getServerName1(serverId: number, current = false): string {
    if (current && ServersVO.curServer) return ServersVO.curServer.getName();
    if (!serverId) return '';
    return ServersVO.getServerVO(serverId)?.getName() ?? String(serverId);
  }

  static getServerName(serverId: number, current = false): string {
    return `【${ServersVO.getServerName1(serverId, current)}】`;
  }

  static getServerName2(serverId: number, current = false): string {
    return `[${ServersVO.getServerName1(serverId, current)}]`;
  }

  static getServerName3(serverId: number, current = false): string {
    return `(${ServersVO.getServerName1(serverId, current)})`;
  }
}

/** False when the player has no role on that server. */
function takeRole(server: ServerVO, roles: readonly RoleRecord[]): boolean {
  const index = roles.findIndex(role => role.serverId === server.getId());
  if (index < 0) return false;
  const { playerName, level, vipLevel } = roles[index];
  Object.assign(server, { playerId: playerName, playerName, level, vipLevel, sort: index });
  return true;
}
