import { randomOf } from '#engine/random';
import { CellPixel, DefaultSeekInterval, LootCasting, LootDis } from '#frame/settings/ClientConst';
import { InsProxy } from '#instance/ins/InsProxy';
import { MapFacade } from '#world/facade/MapFacade';
import type { MonsterSprite } from '../../actor/MonsterSprite';
import type { Sprite } from '../../actor/Sprite';
import type { SquadSprite } from '../../actor/SquadSprite';
import { EBhvActType, EBhvStatus } from '../../enums';
import { isHero, isLoot, isMonster } from '../../fighters';
import { calcDistance } from '../../rules/geometry';
import { canAtk, isAloof, isOutOfChaseRange, validTarget } from '../../rules/opponents';
import { actorAtkAni, changeSkillAct } from '../../rules/strokes';
import {
  getNearestFightSprite,
  getNearestFoe,
  getNearestLoot,
  getNearestTargetByPriority,
  isOutOfTurn,
} from '../../rules/targets';
import type { BaseBlackboard } from '../BaseBlackboard';
import { wander } from '../wander';
import { isSteered } from './conditions';
import { farAside, freePlaceAround, isCrowded, wayUpTo } from './crowding';
import { goHome, rejoinSquad } from './home';
import type { Decide } from './Leaf';

const { BH_RUNNING } = EBhvStatus;
/** Of more in the air one sees none. */
const fewShots = 8;
const isExtra = (sprite: Sprite) => isHero(sprite) && sprite.isExtra;

/** Whoever runs after somebody looks for a new way this often; ms. */
const aimAgain = 200;

// ---- looking for a target

function refreshTarget(board: BaseBlackboard) {
  const owner = board.getSprite();
  const camp = board.getLockedTarget();
  if (camp && owner.scene?.targetCampDead(owner, camp)) board.setLockedTarget(0);
  const target = board.getTarget();
  if (!target) return;
  if (
    (isLoot(target) || isOutOfTurn(owner, target)) &&
    board.now - owner.spriteAiComponent.lastSeekTime >= DefaultSeekInterval
  ) {
    const better = getNearestFoe(owner, true);
    if (!isLoot(target)) owner.spriteAiComponent.lastSeekTime = board.now;
    // One whom he does not reach he would give up again at once.
    if (better && isMonster(better) !== isMonster(owner) && !isAloof(owner, better)) return board.setTarget(better);
  }
  if (!validTarget(owner, target) || !canAtk(owner, target)) board.setTarget(null);
}

/** Who stays where he stands cannot wait for one whom he does not reach, while others are before him. */
function lookNearer(board: BaseBlackboard) {
  const [owner, target] = [board.getSprite(), board.getTarget()];
  const { spriteAiComponent: ai, spritePathComponent: way } = owner;
  if (!target || way.isRunning || !isAloof(owner, target) || board.now - ai.lastSeekTime < DefaultSeekInterval) return;
  ai.lastSeekTime = board.now;
  const nearest = getNearestFightSprite(owner.pos, owner, true);
  if (nearest && !isAloof(owner, nearest)) board.setTarget(nearest);
}

const find =
  (search: (owner: Sprite) => Sprite | null, isPossible: (owner: Sprite) => boolean): Decide =>
  board => {
    const owner = board.getSprite();
    const { spriteAiComponent: ai } = owner;
    if (owner.spritePathComponent.isRunning || !isPossible(owner)) return false;
    refreshTarget(board);
    if (board.getTarget()) return true;
    if (board.now - ai.lastSeekTime < DefaultSeekInterval) return false;
    const found = search(owner);
    if (!found || !validTarget(owner, found)) return false;
    board.setTarget(found);
    ai.lastSeekTime = board.now;
    return true;
  };

const findByPriority = find(
  owner => (owner.skillComponent.isEmpty ? getNearestLoot(owner) : getNearestTargetByPriority(owner, true)),
  () => !MapFacade.it.inSafeArea,
);
const FindAttackTarget: Decide = (board, input) => {
  lookNearer(board);
  return findByPriority(board, input);
};
const FindArenaAttackTarget = find(
  owner => getNearestFightSprite(owner.pos, owner),
  () => true,
);

/** One that is ready; what one can always do only when nothing else is. */
const ChooseFightSkill: Decide = board => {
  const target = board.getTarget();
  board.skill = null;
  if (!target) return false;
  if (isLoot(target)) return true;
  const owner = board.getSprite();
  const ready = [...owner.skillComponent.all].filter(
    skill => !skill.inCdTime(board.now) && skill.isCast && (skill.isBasicSkill() || !isExtra(owner)),
  );
  const special = ready.filter(skill => !skill.isBasicSkill());
  if (!ready.length) return false;
  board.skill = randomOf(special.length ? special : ready);
  return true;
};

// ---- going after it

const chase =
  (isArena: boolean): Decide =>
  board => {
    const [owner, target, { skill, now }] = [board.getSprite(), board.getTarget(), board];
    const { spritePathComponent: way } = owner;
    if (!target || (!isArena && isOutOfChaseRange(owner, target))) {
      way.clearPath();
      return false;
    }
    const reach = isLoot(target) ? LootDis : skill?.ref.atkDis;
    if (reach === undefined) return false;
    if (calcDistance(owner, target) <= reach) {
      const mustMakeRoom = isCrowded(owner, owner.pos, now);
      const aside = way.getEndTrack();
      // Each step shows him another place as the next free one: he would tremble between two of them.
      if (mustMakeRoom && aside && calcDistance(aside, target) <= reach + farAside && !isCrowded(owner, aside, now))
        return BH_RUNNING;
      way.clearPath();
      const place = mustMakeRoom && freePlaceAround(owner, target, reach, now);
      if (!place) return false;
      way.findPathMoveTo(place);
      return way.isRunning && BH_RUNNING;
    }
    const end = way.getEndTrack();
    if (end && calcDistance(end, target) <= CellPixel) return BH_RUNNING;
    const isBound = isHero(owner) ? !owner.selfActor || isSteered(owner) : MapFacade.it.inSafeArea;
    if (!isArena && isBound) return false;
    const { context, spriteAiComponent: ai } = owner;
    if (end && context && now - context.lastChaseTime < aimAgain) return BH_RUNNING;
    const path = wayUpTo(owner, target, reach, now);
    if (context) context.lastChaseTime = now;
    way.clearPath();
    if (!path) return false;
    // At once, also where he has just been given another way: else it would seem that none leads there.
    if (path.length === 1) way.moveTo(path[0].x, path[0].y, now, true);
    else if (path.length) way.findPathMoveTo(target.pos, false, path);
    if (way.isRunning) return BH_RUNNING;
    // No way leads there: somebody else may be nearer than he looks.
    ai.cannotReach(target);
    board.setTarget(null);
    return false;
  };

// ---- striking

const AttackTarget: Decide = board => {
  const [owner, target, { skill, now }] = [board.getSprite(), board.getTarget(), board];
  const { context } = owner;
  if (!target || target.isDead()) return false;
  if (isLoot(target)) {
    actorAtkAni(owner, changeSkillAct(1, target), now + LootCasting);
    target.subHp(1, false, owner);
    if (context) context.lastLootTime = now;
    return true;
  }
  if (!skill) return false;
  actorAtkAni(owner, skill.ref.skillAct, now + skill.ref.castingTime, target);
  skill.clearAim();
  if (!isExtra(owner) || (owner.scene?.trajectorys.size ?? 0) < fewShots) skill.invoke(owner, now);
  skill.startCd(now);
  if (context) context.lastAttackTime = now;
  return true;
};

// ---- going home

const Escape: Decide = board => {
  const owner = board.getSprite();
  goHome(owner);
  if (owner.context) owner.context.lastChaseTime = board.now;
  if (owner.isBoss) (owner as MonsterSprite).lastFightTime = 0;
  // At home it forgets whom it cannot reach, or it would wait for him for ever.
  if (!owner.spritePathComponent.isRunning && isOutOfChaseRange(owner, board.getTarget())) board.setTarget(null);
  return true;
};

const ReturnToLastPosition: Decide = board => {
  const owner = board.getSprite();
  if (owner.isBoss) (owner as MonsterSprite).lastFightTime = 0;
  if (owner.selfActor) {
    board.setTarget(null);
    return rejoinSquad(owner as SquadSprite);
  }
  const home = (isHero(owner) && InsProxy.re?.getCurInsVO()?.spriteActorPoint(owner.playerId)) || owner.birthPos;
  const end = owner.spritePathComponent.getEndTrack();
  if (!home || (end?.x === home.x && end.y === home.y)) return false;
  board.setTarget(null);
  owner.spritePathComponent.findPathMoveTo(home);
  return true;
};

const MoveToJoystick: Decide = board => {
  board.setTarget(null);
  rejoinSquad(board.getSprite() as SquadSprite);
  return true;
};

const Wander: Decide = board => {
  const owner = board.getSprite();
  return isMonster(owner) && !board.getTarget() && wander(owner, board.now);
};

/** What trees do, by kind (`EBhvActType`). None needs data of its own. */
export const actions: Readonly<Record<number, () => Decide>> = {
  [EBhvActType.AttackTarget]: () => AttackTarget,
  [EBhvActType.FindAttackTarget]: () => FindAttackTarget,
  [EBhvActType.MoveToTarget]: () => chase(false),
  [EBhvActType.ReturnToLastPosition]: () => ReturnToLastPosition,
  [EBhvActType.Wander]: () => Wander,
  [EBhvActType.ChooseFightSkill]: () => ChooseFightSkill,
  [EBhvActType.Escape]: () => Escape,
  [EBhvActType.KeepSpace]: () => () => false,
  [EBhvActType.MoveToJoystick]: () => MoveToJoystick,
  [EBhvActType.FindArenaAttackTarget]: () => FindArenaAttackTarget,
  [EBhvActType.MoveToTargetArena]: () => chase(true),
};
