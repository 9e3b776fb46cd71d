import { EAttrType } from '#frame/enums/EAttrType';
import { EPersonalityType } from '#frame/enums/shared';
import { net } from '#protocol';
import { bonus, crewSize, starFor, topLevel, topStar, type Way, worldLevel } from '../../content/balance/balance';
import { dayLength, dayOf, hourLength, midnightOf } from '../calendar';
import { addUp, type Hero } from '../hero/crew';
import { openTimeOf } from '../login/servers';
import type { World } from '../World';
import { chance } from './chance';
import { type Berth, berthOf, companionCount, companionId, companionNames, levelOf } from './companions';
import { known, names, sayings } from './names';

/**
 * Somebody whom the back end plays itself. Nothing of him is stored: his number and the servers' clock say all. He is
 * described, ranked and fought like a player; see `describeCaptain`, `rankRow` and `heroesOf`.
 */
export interface Captain {
  readonly id: number;
  readonly serverId: number;
  readonly nickname: string;
  readonly desc: string;
  readonly gender: net.CmdGenderEnum;
  readonly vipLevel: number;
  readonly personality: Readonly<net.CmdPersonalityVO>;
  readonly level: number;
  readonly power: number;
  /** His line-up, the strongest first. */
  readonly heroes: Readonly<Record<number, Hero>>;
  readonly generals: readonly number[];
  readonly isOnline: boolean;
  /** When he was last here. */
  readonly offlineTime: number;
}

const firstId = 800_001;
const count = 200;
/** They come and go at the same moments, and get on by the hour. */
const watch = 1_800_000;
const grownAt = (moment: number) => Math.floor((moment * watch) / hourLength) * hourLength;
const ways: readonly Way[] = [
  'talent',
  'pet',
  'guild',
  'mount',
  'voyage',
  'equip',
  'gem',
  'suit',
  'treasure',
  'poster',
];

/** What a seed decides. */
enum Trait {
  Server,
  Diligence,
  Gender,
  Vip,
  Avatar,
  Frame,
  Title,
  Saying,
  Habit,
  Hour,
  Strength,
  Crew,
}

export class Captains {
  private seenAt = Number.NaN;
  private list: readonly Captain[] = [];
  private index: ReadonlyMap<number, Captain> = new Map();
  private readonly crews = new Map<number, Pick<Captain, 'level' | 'heroes' | 'generals' | 'power'>>();

  constructor(private readonly world: World) {}

  /** Takes its time once a watch, and none after that. */
  refresh() {
    const moment = Math.floor(this.world.now() / watch);
    if (moment === this.seenAt) return;
    this.seenAt = moment;
    this.list = this.at(this.world.now());
    this.index = new Map(this.list.map(captain => [captain.id, captain]));
  }

  /** As they are now. */
  get all(): readonly Captain[] {
    this.refresh();
    return this.list;
  }

  /** As they were, or will be. */
  at(time: number): Captain[] {
    return Array.from({ length: count }, (_, number) => this.meet(number, Math.floor(time / watch)));
  }

  byId(id: number): Captain | undefined {
    const berth = berthOf(id);
    if (berth) return this.companion(berth);
    this.refresh();
    return this.index.get(id);
  }

  /** Those who set sail on a server on the day of that time, the most diligent first; as they are now, or were. */
  companions(serverId: number, time: number, at = this.world.now()): readonly Captain[] {
    const day = dayOf(time);
    return Array.from({ length: companionCount }, (_, place) => this.companion({ place, serverId, day }, at));
  }

  private companion(berth: Berth, at = this.world.now()): Captain {
    const id = companionId(berth);
    const moment = Math.floor(at / watch);
    const days = (grownAt(moment) - midnightOf(berth.day)) / dayLength;
    const who = { nickname: companionNames[berth.place], desc: sayings[pick(id, Trait.Saying, sayings.length)] };
    return this.person(id, { ...who, serverId: berth.serverId }, levelOf(berth, days), moment);
  }

  /** Those whose level or power comes closest, the closest first. */
  near(to: { level: number } | { power: number }, most = 10): Captain[] {
    const distance = (captain: Captain) =>
      'level' in to ? Math.abs(captain.level - to.level) : Math.abs(captain.power - to.power);
    return [...this.all].sort((one, other) => distance(one) - distance(other)).slice(0, most);
  }

  /** Who is online now, of one server or of all. */
  here(serverId?: number): Captain[] {
    return this.all.filter(each => each.isOnline && (!serverId || each.serverId === serverId));
  }

  private meet(number: number, moment: number): Captain {
    const id = firstId + number;
    const who = whoIs(number);
    return this.person(id, who, this.levelOf(id, who.serverId, moment), moment);
  }

  private person(
    id: number,
    { gender = pick(id, Trait.Gender, 2) ? 2 : 1, ...who }: Who,
    level: number,
    moment: number,
  ) {
    return {
      id,
      ...who,
      gender,
      vipLevel: Math.floor(11 * chance(id, Trait.Vip) ** 3),
      personality: {
        avatarRefId: this.look(id, EPersonalityType.Avatar, Trait.Avatar, 1),
        avatarFrameRefId: this.look(id, EPersonalityType.AvatarFrame, Trait.Frame, 0.5),
        title: this.look(id, EPersonalityType.Title, Trait.Title, 0.4),
      },
      ...this.crew(id, level),
      ...presence(id, moment),
    };
  }

  /** Some wear what is rare; the others what everybody has from the start, which is no title. */
  private look(id: number, type: EPersonalityType, trait: Trait, share: number): number {
    const rows = this.world.tables.PersonalityRef?.filter(row => row.type === type) ?? [];
    if (chance(id, trait, 1) < share) return rows[pick(id, trait, rows.length)]?.refId ?? 0;
    return type === EPersonalityType.Title ? 0 : (rows.find(({ init }) => init)?.refId ?? 0);
  }

  /** The more diligent he is, the closer he follows the world's level. */
  private levelOf(id: number, serverId: number, moment: number): number {
    const days = Math.max(0, grownAt(moment) - openTimeOf(this.world, serverId)) / dayLength;
    const diligence = 0.06 + 1.02 * chance(id, Trait.Diligence) ** 0.8;
    return Math.min(topLevel, Math.max(1, Math.round(worldLevel(days) * diligence)));
  }

  private crew(id: number, level: number) {
    let crew = this.crews.get(id);
    if (crew?.level !== level) this.crews.set(id, (crew = crewAt(this.world, id, level)));
    return crew;
  }
}

const worlds = new WeakMap<World, Captains>();

export function captainsOf(world: World): Captains {
  let captains = worlds.get(world);
  if (!captains) worlds.set(world, (captains = new Captains(world)));
  return captains;
}

const pick = (id: number, trait: Trait, choices: number) => Math.floor(chance(id, trait) * choices);

type Who = Pick<Captain, 'nickname' | 'desc' | 'serverId'> & { gender?: 1 | 2 };

function whoIs(number: number): Who {
  const [nickname, desc, gender, serverId] = known[number] ?? [];
  if (nickname) return { nickname, desc: desc!, gender, serverId: serverId! };
  const id = firstId + number;
  return {
    nickname: names[number - known.length],
    desc: sayings[pick(id, Trait.Saying, sayings.length)],
    serverId: [1, 1, 1, 1, 1, 1, 2, 2, 2, 3][pick(id, Trait.Server, 10)],
  };
}

/** Names that no player can have. */
export const captainNames: ReadonlySet<string> = new Set([
  ...Array.from({ length: count }, (_, number) => whoIs(number).nickname),
  ...companionNames,
]);

/** Most look in now and then, some are always here, and a few have stayed away for weeks. */
function presence(id: number, moment: number): Pick<Captain, 'isOnline' | 'offlineTime'> {
  const habit = [0.001, 0.03, 0.06, 0.06, 0.12, 0.12, 0.12, 0.2, 0.3, 0.5][pick(id, Trait.Habit, 10)];
  const longest = 1000;
  let ago = 0;
  while (ago < longest && chance(id, Trait.Hour, moment - ago) >= habit) ago++;
  return { isOnline: !ago, offlineTime: (moment - Math.max(0, ago - 1)) * watch };
}

/** Who sails with him, as strong as the crew of a player who has come so far: some more, some less. */
function crewAt(world: World, id: number, level: number) {
  const { GeneralRef = [], GeneralLvRef = [], GeneralStarRef = [] } = world.tables;
  const care = 0.4 + 0.8 * chance(id, Trait.Strength);
  const more = ways.map(way => bonus(way, level));
  const sum = (key: 'attack' | 'hp') => Math.round(care * more.reduce((all, each) => all + each[key], 0));
  const order = (refId: number) => chance(id, Trait.Crew, refId);
  const members = [...GeneralRef].sort((one, other) => order(one.refId) - order(other.refId)).slice(0, crewSize(level));
  const heroes = members.map(({ refId }, place): [number, Hero] => {
    const lv = Math.max(1, level - Math.floor(place / 2));
    const star = Math.min(topStar, starFor(lv) + Number(order(refId) < 0.2));
    const grown = GeneralLvRef.find(row => row.generalId === refId && row.lv === lv);
    const attrs = addUp(world, [
      `${EAttrType.attack}_${(grown?.attack ?? 0) + sum('attack')}#${EAttrType.hp}_${(grown?.hp ?? 0) + sum('hp')}`,
      GeneralStarRef.find(row => row.generalId === refId && row.star === star)?.attrs ?? '',
    ]);
    return [refId, { level: lv, star, isSelect: true, devilFruit: 0, equipType: net.CmdEquipType.TYPE_PVE, attrs }];
  });
  const powerOf = ([, { attrs }]: [number, Hero]) => attrs[EAttrType.power];
  const ranked = [...heroes].sort((one, other) => powerOf(other) - powerOf(one));
  return {
    level,
    heroes: Object.fromEntries(heroes),
    generals: ranked.map(([refId]) => refId),
    power: heroes.reduce((all, each) => all + powerOf(each), 0),
  };
}
