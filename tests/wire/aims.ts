import { randomInt, randomOf } from '#engine/random';
import type { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { guildOf, membersOf } from '../../backend/guild/guilds';
import { teamOf } from '../../backend/guild/team/teams';
import type { World } from '../../backend/World';
import { auction } from '../../content/balance/occasions';
import { allTables } from '../../content/tables/all';
import type { Values } from './Guest';

/** Who asks, and the other players. */
export interface Asker {
  world: World;
  id: number;
  others: number[];
}

const one = <T>(list: readonly T[] | undefined): T | undefined => (list?.length ? randomOf(list) : undefined);
const name = () => `海${randomInt(1, 99)}`;
const guildsOf = ({ world, others }: Asker) => others.flatMap(id => guildOf(world, id)?.id ?? []);
const teamsOf = ({ world, others }: Asker) => others.flatMap(id => teamOf(world, id)?.id ?? []);
const mate = ({ world, id }: Asker) => one(teamOf(world, id)?.members.filter(each => each !== id));
const icons = allTables().TeamIconRef!;

function fellow({ world, id }: Asker): number | undefined {
  const guild = guildOf(world, id);
  return guild && one(membersOf(world, guild).filter(each => each !== id));
}

/** What somebody would ask for who knows what he wants: of these requests chance alone hardly makes one that fits. */
export const aims: { readonly [Name in keyof typeof CmdCode]?: (asker: Asker) => Values } = {
  GuildCreate: () => ({
    name: name(),
    declaration: '',
    autoApply: randomOf([true, false]),
    badgeRefId: 1,
    baseMapRefId: 1,
  }),
  GuildApply: asker => ({ guildId: one(guildsOf(asker)) ?? 0 }),
  GuildProcessApply: ({ world, id }) => ({
    type: randomInt(1, 4),
    targetId: one(guildOf(world, id)?.applicants) ?? id,
  }),
  GuildKickMember: asker => ({ targetPlayerId: fellow(asker) ?? 0 }),
  GuildNominate: asker => ({ targetId: fellow(asker) ?? 0, type: randomOf(Object.values(net.CmdMemberType)) }),
  TeamCreate: () => ({ name: name(), avatarRefId: randomOf(icons).refId }),
  TeamApply: asker => ({ id: one(teamsOf(asker)) ?? 0 }),
  TeamApplyOpera: ({ world, id }) => ({ id: one(teamOf(world, id)?.applicants) ?? 0, opera: randomInt(1, 2) }),
  TeamSet: ({ world, id }) => ({
    ...{ id: teamOf(world, id)?.id ?? 0, name: name() },
    ...{ avatarRefId: randomOf(icons).refId, autoJoin: randomOf([true, false]) },
  }),
  TeamKickOut: asker => ({ targetId: mate(asker) ?? 0 }),
  TeamLeaderTransfer: asker => ({ newLeaderId: mate(asker) ?? 0 }),
  TeamBuildItem: () => ({ itemRefId: randomOf(allTables().TeamDonateRef!).itemId, num: randomInt(1, 3) }),
  AuctionBid: () => ({ activityId: 'Auction', refId: randomInt(1, auction.length), bidValue: 100 * randomInt(1, 40) }),
  AuctionRedemption: () => ({ activityId: 'Auction', refId: randomInt(1, auction.length) }),
};
