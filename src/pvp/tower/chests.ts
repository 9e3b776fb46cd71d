import { type TowerProcessRef, TowerRefMgr } from './TowerRefMgr';
import type { TowerVO } from './TowerVO';

/** Floors between two chests. */
export const chestStep = 10;

const nextAbove = (floor: number) => (Math.floor(floor / chestStep) + 1) * chestStep;
const rowOf = (floor: number) => TowerRefMgr.it.getTowerProcessRef(floor) ?? TowerRefMgr.it.getMaxTowerProcessRef();

/** The lowest chest that the player may open now. */
export const claimableChest = ({ refId, processIds }: TowerVO): TowerProcessRef | undefined =>
  TowerRefMgr.it.getTowerProcessRefs().find(row => row.refId <= refId && !processIds.includes(row.refId));

/** The chest that the player climbs to, or may open, and how many of its floors are done. */
export function chestProgress(record: TowerVO): { target: number; done: number } {
  const claimable = claimableChest(record);
  const { refId } = record;
  const target = claimable?.refId ?? nextAbove(refId);
  return { target: rowOf(target)?.refId ?? target, done: Math.min(chestStep, claimable?.refId ?? refId % chestStep) };
}

/** Whose goods a tap shows while none can be opened: on a floor with a chest, that one again. */
export const previewedChest = ({ refId }: TowerVO): TowerProcessRef | null =>
  rowOf(refId && refId % chestStep === 0 ? refId : nextAbove(refId));
