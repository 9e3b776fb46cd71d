import type { ISprite } from '#combat/ISprite';
import type { Node } from '#engine/Node';
import type { Script } from '#engine/Script';
import type { ItemVO } from '#items/item/ItemVO';
import type { Reactions } from '#mvc/Reactions';
import type { Scene } from '#world/scene/Scene';
import type { BaseInsCtrl } from './BaseInsCtrl';
import type { InsMainView } from './InsMainView';

export interface BattleResult {
  win?: boolean;
  sceneId?: number;
  /** Fought in an instance, or against a boss on the islands. */
  isFb: boolean;
  insType?: number | null;
  rewards?: ItemVO[];
  /** Whatever the mode's page shows beside them. */
  ext?: unknown;
  /** In ms; -1 when nobody has measured it. */
  battleTime?: number;
  showRevive?: boolean;
  /** Runs when the dialog has closed, while the player is in the game. */
  cb?: (revived?: boolean) => void;
}

/** What a dialog of results holds. A `list` in it shows the rewards of a victory. */
export interface ResultPage {
  page: new () => Node;
  script?: new () => Script & { flush(result: BattleResult): void };
  /** It is neither won nor lost: the words above say only that it is over. */
  isOpen?: boolean;
  /** It shows what was won in defeat as well. */
  hasRewards?: boolean;
  /** By how much longer the parchment must be than that of most defeats; pixels. */
  more?: number;
}

/** Undefined: the page of most fights. */
export type ChoosePage = (result: BattleResult) => ResultPage | undefined;

/**
 * All that is particular about the screen of one kind of fight; who judges there stands in its `FightRules`. A feature
 * lists its kinds in its views:
 *
 *     fights: { [EInsType.Tower]: { controller: TowerInsCtrl, hasHeads: true, settles: screen => ({ ... }) } }
 */
export interface FightMode {
  /** How one enters, what the upper edge shows, how one leaves; the daily dungeons' if nothing is said. */
  controller?: new () => BaseInsCtrl;
  /** The own heroes' heads at the edge. */
  hasHeads?: boolean;
  hasChat?: boolean;
  /** Whoever leaves before the end gets nothing and may not come back; the question before it says so. */
  isCostlyToLeave?: boolean;
  /** Nobody fights on some of the ground; the player is told when he comes and goes. */
  hasSafeGround?: boolean;
  /** A small map, which opens a large one: what it explains, besides players. */
  map?: readonly [bosses: boolean, points: boolean];
  /** To whom the squad goes by itself as long as it has nothing to do; a boss whom many hunt needs no word here. */
  seeks?: (scene: Scene) => ISprite | null;
  /** What else stands on the screen from the beginning. */
  opens?: (screen: InsMainView) => void;
  /** What the screen hears in such a fight alone: the mode's own verdicts, which end in `screen.settle(...)`. */
  settles?: (screen: InsMainView) => Reactions;
  /** In place of `InsSettlement`, which most fights end with. */
  isJudgedByMode?: boolean;
  win?: ChoosePage;
  fail?: ChoosePage;
  /** In place of the two dialogs. */
  showResult?: (result: BattleResult) => void;
}

declare module '#frame/Feature' {
  interface HigherTypes {
    fightMode: FightMode;
  }
}
