// Who stands on the islands, and the places that open a screen. Where they stand is said beside the land.
import { EFnId } from '#frame/enums/EFnId';
import type { NpcRef } from '#world/scene/sceneRefs';
import { archipelagos, piecesOf } from '../../maps/archipelagos';
import { meetings } from '../../maps/islands/crews';
import { ferry } from '../../maps/islands/orange';
import { monster, style } from '../ids';
import { isLater } from '../player/functions';
import { table } from '../table';
import { reward } from '../values';

const tile = 64;

/** `ENpcType` */
const [Transfer, Bonfire, GeneralGet, FuncOpen, DirectTrans, TransferNh] = [1, 2, 3, 4, 5, 6];

type Person = Pick<NpcRef, 'type' | 'name' | 'ani'> & Partial<NpcRef>;

/**
 * While the story has not come so far, the door stays closed, and somebody says what to do first. It is a task of the
 * first day: from then on levels come overnight and tasks don't, and who has the level for what is inside may come in.
 */
const until = (mainTaskId: number, activeTips: string) => ({ mainTaskId, activeTips });

const screen = (name: string, look: string, fnId: EFnId, closed?: ReturnType<typeof until>): Person => ({
  type: FuncOpen,
  name,
  ani: style(`npc/${look}`),
  data: String(fnId),
  size: '180_150',
  ...closed,
});

/** Those who stand where crews meet. */
const clerk = (name: string, look: string, fnId: EFnId): Person => ({
  type: FuncOpen,
  name,
  ani: style(`npc/${look}`),
  action: 'idle_1',
  data: String(fnId),
});

/** Whoever has helped somebody on the island may mend its circle. */
const circle = (name: string, cost: string, miwuUnlockCon = 0): Person => ({
  miwuUnlockCon,
  type: Transfer,
  name,
  showName: name,
  ani: style('npc/chuansongzhen'),
  size: '200_90',
  cost,
});

/** A place at sea, in the pixels of a scene's map: "x#y". */
function seaAt(sceneId: number, [x, y]: readonly [x: number, y: number]): string {
  const { left, top } = archipelagos.flatMap(piecesOf).find(({ island }) => island.sceneId === sceneId)!;
  return `${Math.round((x - left) * tile)}#${Math.round((y - top) * tile)}`;
}

/** By scene and by the number of the mark on its map. */
const people: Readonly<Record<number, Readonly<Record<number, Person>>>> = {
  1: {
    1: {
      type: TransferNh,
      name: '老船夫',
      showName: '老船夫',
      ani: style('npc/yufu'),
      action: 'idle_1',
      data: '2',
      mainTaskId: 100140,
      activeTips: '潮水还没涨上来，先把沙滩上的事办完。',
    },
    2: {
      type: GeneralGet,
      name: '果果',
      ani: style('hero/guoguo'),
      action: 'idle_1',
      cost: reward(['coconut', 2]),
      data: reward(['hero/guoguo', 1]), // she joins the crew
      cmpHide: 1,
    },
  },
  2: {
    1: circle('传送点', ''),
    2: { type: GeneralGet, name: '村长', ani: style('npc/cunzhang'), action: 'idle_1', cost: reward(['fish', 1]) },
    3: screen('酒馆', 'jiuguan', EFnId.Recruit),
    4: screen('大船团', 'gonghui', EFnId.Guild, until(100260, '先去夺下蟹王的王冠，船团要听你讲这段。')),
    5: screen('铁匠铺', 'tiejiangpu', EFnId.EquipWorkshop, until(100360, '再闯几座岛再来，炉子还没生火。')),
    6: screen('竞技场', 'jingjichang', EFnId.Arena, until(100360, '先在岛上练练手，擂台跑不了。')),
    7: screen('商城', 'shangdian', EFnId.Shop, until(100180, '货还在船上。码头的螃蟹一走，我就开张。')),
    8: { ...screen('宠物屋', 'chongwuwu', EFnId.Pet), refId: 8, cost: reward(['egg', 1]) },
    9: {
      type: DirectTrans,
      name: '老船夫',
      showName: '渡船',
      ani: style('npc/yufu'),
      action: 'idle_1',
      data: '4',
      mainTaskId: 100400,
      activeTips: '船底还漏着水，补好了我喊你。',
      shipStart: seaAt(2, ferry[0]),
      shipEnd: seaAt(4, ferry[ferry.length - 1]),
    },
    /** Looks after the beasts that carry the crew; who has none yet meets a boy at play: no level changes that. */
    10: { ...clerk('坐骑管家', 'wantong', EFnId.Mount), finishCondition: '1_999' },
    12: screen('云霄塔', 'dengta', EFnId.Tower, until(100360, '先去岛上转转，塔又不会变矮。')),
    13: screen('副本', 'xunbao', EFnId.Ins, until(100230, '先去北边会会蟹王，这张图还没画完。')),
    14: screen('世界树', 'shijieshu', EFnId.Talent),
    15: screen('裁缝铺', 'caifengpu', EFnId.Suit, until(100360, '先去忙正事，布料还在船上晃呢。')),
  },
  3: {
    1: circle('传送点', reward(['wood', 100]), 302),
    2: { type: GeneralGet, name: '采药人', ani: style('npc/yisheng'), action: 'idle_1', cost: reward(['herb', 5]) },
  },
  4: {
    1: circle('传送点', reward(['wood', 200]), 402),
    2: { type: GeneralGet, name: '拾荒商人', ani: style('npc/shangren'), action: 'idle_1', cost: reward(['coral', 3]) },
    3: {
      refId: 10,
      type: FuncOpen,
      name: '驮岛龟',
      ani: style('mount/daogui'),
      action: 'idle_1',
      size: '180_160',
      data: String(EFnId.Mount),
      cost: reward(['carrot', 1]),
      cmpHide: 1, // it comes along
    },
  },
  5: {
    1: circle('传送点', reward(['wood', 300]), 502),
    2: {
      type: Bonfire,
      name: '篝火',
      ani: style('npc/gouhuo'),
      size: '130_120',
      cost: reward(['wood', 100]),
      cmpHide: 1,
    },
    3: {
      refId: 9,
      type: FuncOpen,
      name: '瞭望员',
      ani: style('npc/weibing'),
      action: 'idle_1',
      data: String(EFnId.WorldBossMain),
      finishCondition: '1_30',
      bossId: monster('boss/xiewang/30'),
      cost: reward(['wood', 300]),
    },
  },
  95: {
    1: clerk('大副', 'xuezhe', EFnId.GuildInfo),
    2: clerk('船匠', 'tiejiang', EFnId.GuildConstruct),
    3: clerk('猎兽人', 'weibing', EFnId.GuildBoss),
  },
};

/** A house whose door would lead nowhere is not built yet. */
const stands = ({ type, data, bossId }: Person) => type !== FuncOpen || bossId || !isLater({ refId: Number(data) });

export const npcRef = table(
  'NpcRef',
  [...archipelagos, ...meetings].flatMap(piecesOf).flatMap(({ island, insetX, insetY }) =>
    Object.entries(island.people)
      .map(([mark, [x, y]]) => ({
        refId: island.sceneId * 100 + Number(mark),
        sceneId: island.sceneId,
        mapIndex: Number(mark),
        posX: Math.round((x + insetX) * tile),
        posY: Math.round((y + insetY) * tile),
        ...people[island.sceneId][Number(mark)],
      }))
      .filter(stands),
  ),
  {
    defaults: {
      showName: '',
      size: '110_170',
      action: '',
      cost: '',
      bossId: 0,
      finishCondition: '',
      data: '',
      miwuUnlockCon: 0,
      mainTaskId: 0,
      activeTips: '',
      cmpHide: 0,
      shipStart: '',
      shipEnd: '',
    },
    names: { miwuUnlockCon: 'NpcRef' },
  },
);
