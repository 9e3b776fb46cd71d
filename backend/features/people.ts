import { EAttrType } from '#frame/enums/EAttrType';
import { EPersonalityType } from '#frame/enums/shared';
import { dayLength } from '../calendar';
import { Feature } from '../Feature';
import type { Player } from '../Player';
import type { World } from '../World';
import { describeOther, profile } from './player';
import { openTimeOf } from './servers';

/** New players, and those whom the back end brings itself, so that lists, ranks and chats are not empty. */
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

export function createPlayer(world: World, { serverId, nickname, gender, avatarRefId }: Wishes, id?: number): Player {
  const name = freeName(world, nickname.trim().slice(0, longestName));
  const player = world.addPlayer(id);
  const first = world.tables.GlobalRef?.[0];
  Object.assign(profile(player), {
    serverId,
    nickname: name,
    gender,
    desc: first?.initDeclaration ?? '',
    level: first?.initLevel ?? 1,
    personality: {
      avatarRefId: avatarRefId || someAvatar(world),
      avatarFrameRefId: first?.initAvatarFrame ?? 0,
      title: 0,
    },
    createTime: world.now(),
    loginDays: 1,
  });
  world.act(player, context => world.registry.tell('created', context));
  return player;
}

/** One of the faces that new players may have. */
function someAvatar({ tables, random }: World): number {
  const faces = tables.PersonalityRef?.filter(({ type, init }) => type === EPersonalityType.Avatar && init) ?? [];
  return faces[Math.floor(random() * faces.length)]?.refId ?? 0;
}

/** The wish, or else a name that nobody has. */
function freeName(world: World, wish: string): string {
  const taken = new Set(world.everybody().map(player => profile(player).nickname));
  const some = (words: string[]) => words[Math.floor(world.random() * words.length)];
  let name = wish || some(manners) + some(trades);
  for (let number = 2; taken.has(name); number++) name = `${name.replace(/\d+$/, '')}${number}`;
  return name;
}

/** Name, what he says of himself, gender, level, VIP level, server. */
const ownPeople: [string, string, number, number, number, number][] = [
  ['独眼老鲍', '左眼看海图，右眼看菜单', 1, 88, 9, 1],
  ['灯塔阿婆', '迷路了就往亮处走', 2, 76, 6, 1],
  ['铁钩小满', '握手请换另一只', 2, 71, 8, 1],
  ['柠檬一箱', '再来一箱就起锚', 1, 63, 3, 1],
  ['海盐糖', '甜的是我，咸的是海', 2, 55, 5, 1],
  ['罗盘失灵', '我说这边，就是这边', 1, 47, 1, 1],
  ['三枚金币', '一枚买船，两枚买故事', 1, 38, 2, 1],
  ['浪里白鹅', '嘎', 2, 29, 0, 1],
  ['翻车鱼', '今天也在努力不翻船', 1, 12, 0, 1],
  ['云上捕鲸人', '鲸鱼说它也想飞', 1, 92, 10, 2],
  ['午夜钟声', '敲到第十二下就出发', 2, 58, 4, 2],
  ['咸鱼船长', '翻个身，另一面也晒晒', 1, 24, 0, 2],
];
const firstId = 900_001;

/** They are players like all others, but for an account. */
export function populate(world: World) {
  ownPeople.forEach(([nickname, desc, gender, level, vipLevel, serverId], index) => {
    const id = firstId + index;
    if (world.player(id)) return;
    const player = createPlayer(world, { nickname, gender, serverId, avatarRefId: 0 }, id);
    const { attrs } = profile(player);
    attrs[EAttrType.power] = level ** 3 + 1234 * (index + 1);
    const createTime = Math.max(openTimeOf(world, serverId), world.now() - level * dayLength);
    Object.assign(profile(player), {
      desc,
      level,
      vipLevel,
      createTime,
      lastOfflineTime: world.now() - index * 3_600_000,
    });
  });
}

peopleFeature.control('players', world => world.everybody().map(describeOther));
