import type { InsType } from '#world/IScene';

/** When a sprite last did what. Server time in ms. */
export class SpriteContext {
  lastChaseTime = 0;
  lastLootTime = 0;
  lastAttackTime = 0;
  lastDeadTime = 0;
  /** As its scene has it. */
  canTimeRebirth = false;
  /** Heroes do not look for ways here. */
  noPathFind = false;
  /** Of the scene that it entered last; null in the open world. */
  insType: InsType = null;
}
