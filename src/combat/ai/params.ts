import type { Sprite } from '../actor/Sprite';

// Events for behaviour trees.

export class ParamMonsterDead {
  /** It may be somebody else by the time this is read. */
  readonly monsterId: number;
  readonly refId: number;

  constructor(monster: Sprite) {
    this.monsterId = monster.getID();
    this.refId = monster.id;
  }
}

/** From now on only that camp is fought. */
export class ParamLockCamp {
  constructor(readonly camp: number) {}
}

export type Param = ParamMonsterDead | ParamLockCamp;
