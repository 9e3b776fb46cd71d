import { dayLength, dayStart } from '../calendar';
import { Feature } from '../Feature';
import type { World } from '../World';

/** The game servers that one can choose from. All of them are this back end. */
export const serversFeature = new Feature('servers');

export enum ServerState {
  WaitOpen = 0,
  Repair = 1,
  Good = 2,
  Full = 3,
  Close = 4,
  Test = 5,
}

/** `age` counts the days since a server opened when the first player of all came. */
const servers = [
  { id: 1, name: '橘子湾', state: ServerState.Good, newStatus: 1, commend: 1, area: '暖流海域', age: 1 },
  { id: 2, name: '月牙礁', state: ServerState.Good, newStatus: 3, commend: 1, area: '暖流海域', age: 0 },
  { id: 3, name: '风暴角', state: ServerState.Full, newStatus: 0, commend: 0, area: '寒潮海域', age: 60 },
  { id: 4, name: '雾笛湾', state: ServerState.Repair, newStatus: 0, commend: 0, area: '寒潮海域', age: 60 },
  { id: 5, name: '极光港', state: ServerState.WaitOpen, newStatus: 0, commend: 0, area: '寒潮海域', age: -7 },
];

export const serverIds = servers.map(({ id }) => id);
export const serverName = (serverId: number): string => servers.find(({ id }) => id === serverId)?.name ?? '';

const warnings: Partial<Record<ServerState, string>> = {
  [ServerState.Repair]: '船坞正在维修，请稍后再来',
  [ServerState.WaitOpen]: '新海域即将开放，敬请期待',
};

const data = serversFeature.worldData({ firstDay: 0 });

const firstDay = (world: World): number => (data(world).firstDay ||= dayStart(world.now()));

export const openTimeOf = (world: World, serverId: number): number =>
  firstDay(world) - (servers.find(({ id }) => id === serverId)?.age ?? 0) * dayLength;

export const isServerOpen = (serverId: number): boolean => {
  const state = servers.find(({ id }) => id === serverId)?.state;
  return state === ServerState.Good || state === ServerState.Full || state === ServerState.Test;
};

/** As the server list shows them. Game and web services share one address. */
export function listServers(world: World, origin: string) {
  const { hostname, port, protocol } = new URL(origin);
  return servers.map(({ age, ...server }, index) => ({
    ...server,
    openTime: openTimeOf(world, server.id),
    sort: index + 1,
    extend: '{}',
    address: hostname,
    port: Number(port) || (protocol === 'https:' ? 443 : 80),
    warning: warnings[server.state] ?? '',
  }));
}
