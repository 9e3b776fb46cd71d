import { ESpriteType } from '#combat/enums';
import { EAttrType } from '#frame/enums/EAttrType';
import { readAttributes } from '#hero/attr/attributes';
import type { InsLvRef } from '#instance/ins/insRefs';
import type { net } from '#protocol';
import type { Context } from '../Context';
import type { Captain } from '../captains/captains';
import { crewOf, crewOfPlayer, idsOf, lineUpOf, skillsOf } from '../hero/crew';
import type { Player } from '../Player';
import type { Point } from './shared/Point';

// Those who fight in instances, as clients know them.

/** Between two who stand side by side; pixels. */
const distance = 70;

interface Fighter extends Point {
  type: ESpriteType;
  id: number;
  attrs: Record<number, number>;
  skills?: readonly number[];
  playerId?: number;
  camp?: number;
}

function spriteOf(
  context: Context,
  { type, id, x, y, attrs, skills = [], playerId = 0, camp = 0 }: Fighter,
): net.SpriteVO {
  const uid = context.world.nextUid();
  const hp = Math.max(1, attrs[EAttrType.hp] ?? 1);
  return {
    uid,
    id,
    type,
    playerId,
    campId: camp,
    labile: { uid, pos: { x: Math.round(x), y: Math.round(y), dir: 0 }, hp: { max: hp, cur: hp, shield: 0 } },
    attrs: Object.entries(attrs).map(([key, value]) => ({ key: Number(key), value })),
    skillList: [...skills],
  };
}

/** The first of a crew stands in its middle, the others around him. */
export function placeAround({ x, y }: Point, index: number, count: number): Point {
  const angle = (index * 2 * Math.PI) / Math.max(1, count - 1);
  const reach = index ? distance : 0;
  return { x: x + Math.cos(angle) * reach, y: y + Math.sin(angle) * reach };
}

/** A player's or captain's line-up, or some of it, around a point: where the scene begins, if nothing else is said. */
export function heroesOf(
  context: Context,
  sceneId: number,
  { player = context.player, ids, at = startOf(context, sceneId), camp = 0 }: HeroesWishes = {},
): net.SpriteVO[] {
  const crew = 'heroes' in player ? player : player === context.player ? crewOf(context) : crewOfPlayer(player);
  const chosen = ids ?? lineUpOf(crew);
  return chosen
    .filter(id => crew.heroes[id] && context.world.row('GeneralRef', id))
    .map((id, index) => {
      const place = placeAround(at, index, chosen.length);
      const born = idsOf(context.row('GeneralRef', id).skill);
      const learned = 'heroes' in player ? [] : skillsOf(context.for(player), id);
      const skills = [...new Set([...born, ...learned])];
      const { attrs } = crew.heroes[id];
      return spriteOf(context, { type: ESpriteType.Actor, id, ...place, attrs, skills, playerId: player.id, camp });
    });
}

interface HeroesWishes {
  player?: Player | Captain;
  ids?: readonly number[];
  at?: Point;
  camp?: number;
}

function startOf(context: Context, sceneId: number): Point {
  const [x, y] = context.row('SceneRef', sceneId).birthPos.split('_').map(Number);
  return { x, y };
}

/** The monsters of a level: "monster_x_y" joined by "#". */
export const foesOf = (context: Context, { refreshConfig }: Pick<InsLvRef, 'refreshConfig'>): net.SpriteVO[] =>
  refreshConfig
    .split('#')
    .filter(Boolean)
    .map(each => {
      const [id, x, y] = each.split('_').map(Number);
      return monsterOf(context, id, { x, y });
    });

export function monsterOf(context: Context, id: number, at: Point): net.SpriteVO {
  const attrs: Record<number, number> = {};
  readAttributes(context.row('MonsterRef', id).attrs).forEach((value, key) => {
    attrs[Number(key)] = value;
  });
  return spriteOf(context, { type: ESpriteType.Monster, id, ...at, attrs });
}
