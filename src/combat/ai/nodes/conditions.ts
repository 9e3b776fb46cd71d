import { BossChaseInterval, CellPixel, CheckInterval, LootCasting, LootDis, Second } from '#frame/settings/ClientConst';
import { StrUtil } from '#frame/util/StrUtil';
import { MapFacade } from '#world/facade/MapFacade';
import type { MonsterSprite } from '../../actor/MonsterSprite';
import type { Sprite } from '../../actor/Sprite';
import type { SquadSprite } from '../../actor/SquadSprite';
import { EActorState, EBhvCdtType, EBhvStatus } from '../../enums';
import { isHero, isLoot, isMonster } from '../../fighters';
import { calcDistance } from '../../rules/geometry';
import { canAtk, isOutOfChaseRange, longArm, loseControl, validTarget } from '../../rules/opponents';
import type { BaseBlackboard } from '../BaseBlackboard';
import { ParamLockCamp, ParamMonsterDead } from '../params';
import { isCrowded } from './crowding';
import { homeOf } from './home';
import type { Decide } from './Leaf';

export const isSteered = (sprite: Sprite) => sprite.selfActor && (sprite as SquadSprite).rocking;
const lifePerCent = ({ hpInfo }: Sprite) => 100 * (hpInfo?.getHpRate() ?? 0);

const ValidTargetPosition = (data: string): Decide => {
  const [x, y] = StrUtil.split2Int(data);
  return board => board.getSprite().x === x && board.getSprite().y === y;
};

/** From its second look on, for so many seconds. */
const IsSurvivalLong = (data: string): Decide => {
  const time = Number(data) * Second;
  let since = 0;
  return ({ now }) => {
    if (since) return now <= since + time;
    since = now;
    return false;
  };
};

/** "monster_count" joined by "#": once all are dead it stays true. */
const IsMonsterDead = (data: string): Decide => {
  const missing = new Map(data.split('#').map(each => StrUtil.split2Int(each, '_') as [number, number]));
  return (_, input) => {
    const left = input instanceof ParamMonsterDead ? missing.get(input.refId) : undefined;
    if (left) missing.set((input as ParamMonsterDead).refId, left - 1);
    return [...missing.values()].every(count => count <= 0);
  };
};

/** Reads the tick's event first. */
const CanAct: Decide = (board, input) => {
  if (input instanceof ParamMonsterDead && board.getTarget()?.getID() === input.monsterId) board.setTarget(null);
  if (input instanceof ParamLockCamp) {
    board.setTarget(null);
    board.setLockedTarget(input.camp);
  }
  const owner = board.getSprite();
  return !loseControl(owner) && !owner.isCasting();
};

/** Where it reaches its target, a monster stays, unless it stands inside one that is as heavy or heavier. */
const mustStepAside = (owner: Sprite, now: number) =>
  isMonster(owner) && !owner.spritePathComponent.isRunning && isCrowded(owner, owner.pos, now);

const NeededToChase: Decide = board => {
  const [owner, target, { skill, now }] = [board.getSprite(), board.getTarget(), board];
  if (!target?.scene || !owner.scene) return false;
  const end = owner.spritePathComponent.getEndTrack();
  if (end && skill && calcDistance(end, target) < skill.ref.atkDis) return false; // this way leads there
  if (MapFacade.it.isSafeArea(target.x, target.y) || isOutOfChaseRange(owner, target)) return false;
  const distance = calcDistance(owner, target);
  if (isLoot(target) && distance <= CellPixel) return false;
  if (!isLoot(target) && skill && distance <= skill.ref.atkDis) return mustStepAside(owner, now);
  return !isMonster(owner) || now - (owner.context?.lastChaseTime ?? 0) >= BossChaseInterval;
};

/** At most twice a second, and never under the joystick. Others' heroes may have no place to go back to. */
const returns =
  (isOwnOnly: boolean, mustReturn: (owner: Sprite, distance: number, target: Sprite | null) => boolean): Decide =>
  board => {
    const owner = board.getSprite();
    if (isSteered(owner) || owner.isCasting() || board.lastCheckTime + CheckInterval > board.now) return false;
    if (
      !mustReturn(
        owner,
        calcDistance(owner, isOwnOnly && isHero(owner) && !owner.selfActor ? owner : homeOf(owner)),
        board.getTarget(),
      )
    )
      return false;
    board.lastCheckTime = board.now;
    return true;
  };

const isResting = (sprite: Sprite) => sprite.isStateOf(EActorState.Idle) && !sprite.spritePathComponent.isRunning;
const isBeyond = ({ pursue }: Sprite, distance: number) => pursue !== -1 && distance > pursue;

const CheckReturn = returns(false, (owner, distance, target) => {
  if (isBeyond(owner, distance)) return true;
  if (target) return isMonster(owner) && isHero(target) && MapFacade.it.inSafeArea;
  // It has chased somebody away, and would stand there for ever.
  return isResting(owner) && distance > Math.max(CellPixel, owner.walkDis);
});

const CheckReturnPlayer = returns(true, (owner, distance, target) => {
  if (owner.spritePathComponent.isRunning) return false;
  return isBeyond(owner, distance) || (!target && isResting(owner) && distance > CellPixel);
});

function canCast(owner: Sprite, target: Sprite, { skill, now }: BaseBlackboard): boolean {
  if (!skill || !owner.scene || owner.scene.uid !== target.scene?.uid) return false;
  if (now - (owner.context?.lastAttackTime ?? 0) < owner.atkSpeed) return false;
  return calcDistance(owner, target) <= skill.ref.atkDis + (owner.selfActor ? 0 : longArm);
}

const CanAtk: Decide = board => {
  const [owner, target] = [board.getSprite(), board.getTarget()];
  if (!target || isSteered(owner) || loseControl(owner)) return false;
  if (isHero(owner) && owner.spritePathComponent.isRunning) return false;
  if (isLoot(target) && isHero(owner))
    return calcDistance(owner, target) <= LootDis && board.now - (owner.context?.lastLootTime ?? 0) >= LootCasting;
  return canCast(owner, target, board) && canAtk(owner, target);
};

const NeedToEscape: Decide = board => {
  const [owner, target] = [board.getSprite() as MonsterSprite, board.getTarget()];
  if (!isMonster(owner) || !target) return false;
  if (isOutOfChaseRange(owner, target)) return true;
  if (owner.spritePathComponent.isRunning) return EBhvStatus.BH_RUNNING;
  const { escapeDis = 0, escapeHpRate = 0 } = owner.ref ?? {};
  return calcDistance(owner, target) > escapeDis && lifePerCent(owner) < escapeHpRate;
};

const InJoystick: Decide = board => {
  const owner = board.getSprite();
  return owner.canMove() && owner.selfActor && isHero(owner) && (isSteered(owner) || owner.fellBehind);
};

/** What trees ask, by kind (`EBhvCdtType`). Some remember: each node has its own. */
export const conditions: Readonly<Record<number, (data: string) => Decide>> = {
  [EBhvCdtType.ValidTargetPosition]: ValidTargetPosition,
  [EBhvCdtType.ValidTarget]: () => board => validTarget(board.getSprite(), board.getTarget()),
  [EBhvCdtType.IsSurvivalLong]: IsSurvivalLong,
  [EBhvCdtType.IsLowHpPer]: data => board => lifePerCent(board.getSprite()) < Number(data),
  [EBhvCdtType.IsMonsterDead]: IsMonsterDead,
  [EBhvCdtType.CheckReturn]: () => CheckReturn,
  [EBhvCdtType.NeededToChase]: () => NeededToChase,
  [EBhvCdtType.CanAct]: () => CanAct,
  [EBhvCdtType.CanMove]: () => board => board.getSprite().canMove(),
  [EBhvCdtType.IsIdle]: () => board => {
    return !board.getTarget() && isResting(board.getSprite());
  },
  [EBhvCdtType.IsTimeMove]: () => () => true,
  [EBhvCdtType.CanAtk]: () => CanAtk,
  [EBhvCdtType.NeedToEscape]: () => NeedToEscape,
  [EBhvCdtType.CheckPlayerReturn]: () => CheckReturnPlayer,
  [EBhvCdtType.InJoystick]: () => InJoystick,
};
