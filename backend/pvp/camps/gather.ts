import { EAttrType } from '#frame/enums/EAttrType';
import { campBattle } from '../../../content/balance/sharedBosses';
import type { Context } from '../../Context';
import { type Captain, captainsOf } from '../../captains/captains';
import { crewOfPlayer, teamOf } from '../../hero/crew';
import type { Player } from '../../Player';
import type { Member } from './CampBattle';

/** Of so many who are as strong, some are free. */
const choice = 2;

interface Sailor extends Omit<Member, 'camp'> {
  power: number;
}

/** Players with the teams that they have chosen, other captains for whoever is missing, and both camps equally strong. */
export function gather(context: Context, players: readonly Player[], chosen: (player: Player) => readonly number[]) {
  const sailors = players.map((player): Sailor => {
    const heroes = teamOf(context.for(player), chosen(player));
    const power = heroes.reduce((sum, id) => sum + (crewOfPlayer(player).heroes[id].attrs[EAttrType.power] ?? 0), 0);
    return { player, heroes, power };
  });
  const power = sailors.reduce((sum, each) => sum + each.power, 0) / sailors.length;
  const missing = 2 * campBattle.players - sailors.length;
  const captains = pickSome(context, captainsOf(context.world).near({ power }, missing * choice), missing);
  const members = share(context, [...sailors, ...captains.map(captain => ({ captain, power: captain.power }))]);
  // Blue is one's own colour: where one player is alone he sails for the blue camp.
  const isRed = members.find(({ player }) => player)?.side === 1;
  return isRed ? members.map(member => ({ ...member, side: (1 - member.side) as 0 | 1 })) : members;
}

function pickSome(context: Context, captains: readonly Captain[], count: number): Captain[] {
  const left = [...captains];
  return Array.from({ length: count }, () => left.splice(Math.floor(context.random() * left.length), 1)[0]);
}

/** The strongest first, each to the camp that is weaker so far. */
function share(context: Context, sailors: readonly Sailor[]): (Omit<Member, 'camp'> & { side: 0 | 1 })[] {
  const sides = [0, 1].map(() => ({ count: 0, power: 0 }));
  const first = context.random() < 0.5 ? 0 : 1;
  return [...sailors]
    .sort((one, other) => other.power - one.power)
    .map(({ power, ...who }) => {
      const [one, other] = [sides[first], sides[1 - first]];
      const isFirst = other.count >= campBattle.players || (one.count < campBattle.players && one.power <= other.power);
      const side = isFirst ? first : 1 - first;
      sides[side].count++;
      sides[side].power += power;
      return { ...who, side: side as 0 | 1 };
    });
}
