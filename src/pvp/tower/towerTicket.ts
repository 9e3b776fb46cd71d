import { ItemFactory } from '#items/item/ItemFactory';
import { TowerRefMgr } from './TowerRefMgr';

/** The ticket of one floor. */
export const towerTicket = () => ItemFactory.it.ref2Item(TowerRefMgr.it.getTowerConfigRef()?.costItemId ?? 0, 1);
