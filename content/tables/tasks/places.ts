// Where tasks are done, as their `eventData` says it: scene, x and y.
import { archipelagos, chestsOf, type Piece, piecesOf } from '../../maps/archipelagos';
import { monster } from '../ids';
import { bestiary, bosses, guards } from '../monsters/bestiary';
import { refreshMonsterRef } from '../world/monsters';
import { npcRef } from '../world/people';

const tile = 64;

interface Place {
  sceneId: number;
  posX: number;
  posY: number;
}
const placeText = ({ sceneId, posX, posY }: Place): string => `${sceneId}#${posX}#${posY}`;

/** The monsters of a kind that live on an island, and where: "xie/3", "boss/wuzei/24". */
export function herdOf(sceneId: number, kind: string) {
  const herd = refreshMonsterRef.find(row => row.sceneId === sceneId && row.monsterId === monster(kind));
  if (!herd) throw new Error(`No ${kind} lives on island ${sceneId}`);
  return { monsterId: herd.monsterId, place: placeText(herd), name: nameOf(kind) };
}

/** All who look like that one and are called like him, whatever their level: himself first, since tasks lead to him. */
export function likesOf(kind: string): number[] {
  const [name, level] = kind.split('/');
  if (!bestiary[name]) return [monster(kind)];
  const leaders = guards.filter(guard => guard.startsWith(`${name}/`)).map(guard => monster(`elite/${guard}`));
  const others = bestiary[name].levels.filter(each => each !== Number(level));
  return [monster(kind), ...others.map(each => monster(`${name}/${each}`)), ...leaders];
}

const nameOf = (kind: string) => {
  const [one, other] = kind.split('/');
  return one === 'boss' ? bosses[other].name : bestiary[one].name;
};

/** Somebody on the map; empty for one who has not come yet. */
export const personAt = (npcId: number): string => {
  const person = npcRef.find(({ refId }) => refId === npcId);
  return person ? placeText(person) : '';
};

const pieceOf = (sceneId: number) => archipelagos.flatMap(piecesOf).find(({ island }) => island.sceneId === sceneId)!;

const onMap = ({ island: { sceneId }, insetX, insetY }: Piece, x: number, y: number): string => {
  const [posX, posY] = [x + insetX, y + insetY].map(each => Math.round(each * tile));
  return placeText({ sceneId, posX, posY });
};

/** Where one sets foot on an island. */
export function landingOf(sceneId: number): string {
  const piece = pieceOf(sceneId);
  return onMap(piece, ...piece.island.start);
}

/** In the midst of all things of a kind that were set on an island by hand. */
export function among(sceneId: number, prop: string): string {
  const piece = pieceOf(sceneId);
  const things = piece.island.things.filter(([name]) => name === prop);
  const middle = (axis: 1 | 2) => things.reduce((sum, thing) => sum + thing[axis], 0) / things.length;
  return onMap(piece, middle(1), middle(2));
}

/** Where a chest lies on an island. */
export const chestOn = (sceneId: number): string => `${sceneId}#${chestsOf(sceneId)[0].replace('_', '#')}`;
