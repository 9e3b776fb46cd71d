import { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import type { Context } from '../Context';
import { type Goods, readGoods } from './rewardKey';

export interface Piece {
  refId: number;
  /** Who wears it; 0 for nobody. */
  generalId: number;
  /** What it has besides its own attributes. */
  rolled: number[];
  lock: boolean;
}

interface Gear {
  pieces: Record<string, Piece>;
  made: number;
}

/** The player's equipment. Each piece is one of its kind, so none of them is counted in the bag. */
export const gearOf = ({ player }: Context) => player.part<Gear>('gear', { pieces: {}, made: 0 });

export const describePiece = (equipId: string, { refId, generalId, rolled, lock }: Piece): net.CmdEquipVO => ({
  equipId,
  equipRefId: refId,
  generalId,
  randomAttrRefIds: rolled,
  lock,
});

/** How many pieces the chest holds. */
export const gearRoom = 200;

export const roomForGear = (context: Context): number =>
  Math.max(0, gearRoom - Object.keys(gearOf(context).pieces).length);

export const isGear = ({ world }: Context, refId: number): boolean => !!world.row('EquipRef', refId);

/** How many pieces are among these goods. */
export const gearIn = (context: Context, goods: Goods): number =>
  readGoods(goods).reduce((sum, { refId, count }) => (isGear(context, refId) ? sum + count : sum), 0);

/** New pieces. The better they are, the more they have of what is left to luck. */
export function makeGear(context: Context, refId: number, count = 1): net.CmdEquipVO[] {
  const gear = gearOf(context);
  const { EquipRef, EquipRandomAttrRef = [] } = context.world.tables;
  const { order = 0 } = EquipRef?.find(row => row.refId === refId) ?? {};
  const luck = EquipRandomAttrRef.filter(({ quality }) => quality > 0 && quality <= order);
  const equips = Array.from({ length: count }, () => {
    const rolled = Array.from({ length: luck.length ? Math.max(0, order - 2) : 0 }, () => {
      return luck[Math.floor(context.random() * luck.length)].refId;
    });
    const id = String(++gear.made);
    gear.pieces[id] = { refId, generalId: 0, rolled, lock: false };
    return describePiece(id, gear.pieces[id]);
  });
  context.push(CmdCode.EquipUpdateBc, { equips });
  return equips;
}
