import { ItemFactory } from './ItemFactory';

/** The bag holds what a reward key names ("1_101_50"), with all that can pay in its place. Without a key nothing is held. */
export const isHeld = (key: string | null | undefined): boolean => !!ItemFactory.it.key2Item(key)?.isEnough();
