import type { net } from '#protocol';
import type { IScene } from '#world/IScene';
import type { SceneAoiComponent } from '#world/scene/SceneAoiComponent';
import type { ScenePos } from '#world/scene/ScenePos';
import type { EActorState, ESpriteType } from './enums';

/**
 * What the world asks of everything that stands on it: heroes, pets, monsters, things to gather, projectiles. The world
 * tells them apart by `type` and never knows their classes.
 */
export interface ISprite {
  readonly type: ESpriteType;
  /** Row of its kind's table; `getID` is the sprite itself. */
  readonly id: number;
  getID(): number;

  readonly x: number;
  readonly y: number;
  readonly dir: number;
  readonly pos: ScenePos;
  setPos(x: number, y: number, dir?: number): void;
  /** Where it comes back to life. */
  birthPos: ScenePos | null;

  scene: IScene | null;
  /** Leaves the old scene, and lets the new one file it (`Scene.enterScene`). */
  enterScene(scene: IScene): void;
  leaveScene(): void;
  readonly context: { canTimeRebirth: boolean } | null;
  readonly sceneAoiComponent: SceneAoiComponent;

  /** The own player's heroes and pet. */
  readonly selfActor: boolean;
  /** Of heroes. */
  readonly playerId?: number;
  readonly camp?: number;
  /** Of projectiles: who sent it. */
  readonly owner?: ISprite | null;
  /** Of monsters. */
  readonly isBoss?: boolean;
  isDead(): boolean;
  isHideAndStop(): boolean;
  setHideAndStop(value: boolean): void;

  changeState(state: EActorState, arg?: unknown): void;
  isStateOf(state: EActorState): boolean;
  /** It can do nothing for a while. */
  isStunned(): boolean;
  /** Pixels a frame. */
  readonly mapMoveSpeed: number;

  /** On the scene's tick, with the server's time. */
  tick(now: number): void;
  /** Each frame: moves and animates. */
  update(): void;
  /** Lets the scene look again who is near, if it has moved. */
  asyncPos(): void;
  /** Who is near has changed. */
  changeVisible(): void;
  /** Drops its path and whatever else belongs to the place. */
  whenSceneChange(): void;
  setActorScale(scale?: number): void;

  /** 0: it never comes back by itself. */
  readonly rebirthInterval: number;
  timeToRebirth(now: number): boolean;
  onRebirth(scene: IScene): void;

  initHp(max?: number, cur?: number): void;
  onServerDamage(attacker: ISprite, damage: number, leech: number, miss: boolean, curHp: number, crit: boolean): void;
  toSpriteVO(): net.SpriteVO;
  toLabileVO(): net.SpriteLabileVO;
}

/** One of the own heroes, or the pet. */
export interface IOwnSprite extends ISprite {
  /** Jumps to the squad if the window has left it behind. */
  fly2ap(): void;
  refreshMount(): void;
  initSkill(skillIds: readonly number[]): void;
}
