import { EPersonalityType } from '#frame/enums/shared';
import { CmdCode } from '#net/CmdCode';
import { captainNames, captainsOf } from '../captains/captains';
import { describeAnybody, describeCaptain } from '../captains/describe';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import type { Player } from '../Player';
import type { World } from '../World';
import { describeOther, profile } from './player';

/** New players, and what the others learn of anybody. */
export const peopleFeature = new Feature('people');

interface Wishes {
  serverId: number;
  nickname: string;
  gender: number;
  avatarRefId: number;
}

const longestName = 12;
const manners = ['逐浪', '听潮', '追风', '望月', '破雾', '拾贝', '驭鲸', '揽星', '晒帆', '踏浪'];
const trades = ['水手', '舵手', '炮手', '厨师', '大副', '领航员', '瞭望员', '修帆匠'];
const ownNames = manners.flatMap(manner => trades.map(trade => manner + trade));

/** A name in one line, without what nobody sees or what turns letters round: others could not tell who he is. */
export const legible = (name: string): string =>
  name
    .replace(/[\p{Cc}\p{Z}]+/gu, ' ')
    .replace(/[\p{C}\p{DI}\u2800]/gu, '')
    .trim();

export function createPlayer(world: World, { serverId, nickname, gender, avatarRefId }: Wishes): Player {
  const name = freeName(world, legible(nickname.slice(0, longestName)));
  const player = world.addPlayer();
  const first = world.tables.GlobalRef?.[0];
  Object.assign(profile(player), {
    serverId,
    nickname: name,
    gender,
    desc: first?.initDeclaration ?? '',
    level: first?.initLevel ?? 1,
    personality: {
      avatarRefId: avatarRefId || firstAvatar(world),
      avatarFrameRefId: first?.initAvatarFrame ?? 0,
      title: 0,
    },
    createTime: world.now(),
    loginDays: 1,
  });
  world.act(player, context => world.registry.tell('created', context));
  return player;
}

/** The first of the faces that new players may have: that of the hero who stands on the beach with them. */
const firstAvatar = ({ tables }: World): number =>
  tables.PersonalityRef?.find(({ type, init }) => type === EPersonalityType.Avatar && init)?.refId ?? 0;

/** The wish, or else a name that nobody has; only when all are taken does it end in a number. */
function freeName(world: World, wish: string): string {
  const some = (words: string[]) => words[Math.floor(world.random() * words.length)];
  let name = wish || some(manners) + some(trades);
  const isFree = (each: string) => !isNameTaken(world, each);
  if (!wish) name = [name, ...ownNames].find(isFree) ?? name;
  for (let number = 2; !isFree(name); number++) name = `${name.replace(/\d+$/, '')}${number}`;
  return name;
}

/** Of a player or of a captain whom the back end plays. */
export const isNameTaken = (world: World, name: string): boolean =>
  captainNames.has(name) || world.everybody().some(player => profile(player).nickname === name);

peopleFeature.handle(CmdCode.OtherPlayerInfo, (_, { targetId }, context) => ({
  info: describeAnybody(context.world, targetId) ?? context.fail(ErrorCode.NotFound),
}));

peopleFeature.control('players', world => [
  ...captainsOf(world).all.map(describeCaptain),
  ...world.everybody().map(describeOther),
]);
