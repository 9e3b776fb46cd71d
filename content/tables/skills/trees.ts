// How heroes and monsters behave. A sequence never succeeds, so a selector goes on to its next branch after a whole one.
import '#combat/ai/behaviorRefs';
import { EBhvActType, EBhvCdtType, EBhvContainerType } from '#combat/enums';
import { table } from '../table';

const { Selector, Sequence } = EBhvContainerType;

/** Leaves go by the names of what they ask and do. */
const branches: Readonly<Record<string, readonly [tree: string, kind: EBhvContainerType, ...children: string[]]>> = {
  // Whoever has a target goes up to it and strikes.
  chase: ['common', Sequence, 'ChooseFightSkill', 'CanMove', 'NeededToChase', 'MoveToTarget'],
  strike: ['common', Sequence, 'CanAtk', 'AttackTarget'],
  fight: ['common', Selector, 'chase', 'KeepSpace', 'strike'],

  node_monster: ['bhv_tree1', Sequence, 'CanAct', 'monster_does'],
  monster_does: ['common', Selector, 'monster_flees', 'monster_fights', 'monster_returns', 'monster_strolls'],
  monster_flees: ['common', Sequence, 'NeedToEscape', 'Escape'],
  monster_fights: ['common', Sequence, 'FindAttackTarget', 'fight'],
  monster_returns: ['common', Sequence, 'CanMove', 'CheckReturn', 'ReturnToLastPosition'],
  monster_strolls: ['common', Sequence, 'CanMove', 'IsIdle', 'Wander'],

  node_player: ['bhv_player', Selector, 'hero_follows', 'hero_fights', 'hero_returns'],
  hero_follows: ['common', Sequence, 'InJoystick', 'MoveToJoystick'],
  hero_fights: ['common', Sequence, 'CanAct', 'FindAttackTarget', 'fight'],
  hero_returns: ['common', Sequence, 'CanMove', 'CheckPlayerReturn', 'ReturnToLastPosition'],

  node_arena: ['bhv_arena', Sequence, 'CanAct', 'FindArenaAttackTarget', 'arena_fight'],
  arena_fight: ['common', Selector, 'arena_chase', 'KeepSpace', 'strike'],
  arena_chase: ['common', Sequence, 'ChooseFightSkill', 'CanMove', 'NeededToChase', 'MoveToTargetArena'],
};
const roots = { bhv_tree1: 'node_monster', bhv_player: 'node_player', bhv_arena: 'node_arena' };

const used = new Set(Object.values(branches).flatMap(([, , ...children]) => children));
const leavesOf = (kinds: object) => Object.entries(kinds).filter(([name]) => used.has(name));

table(
  'BehaviorTreeRef',
  Object.entries(roots).map(([refId, root]) => ({ refId, root, behavior: refId })),
  { key: [] },
);
table(
  'BehaviorRef',
  Object.entries(branches).map(([refId, [treeId, nodeType, ...children]]) => ({
    refId,
    nodeType,
    treeId,
    children: children.join('#'),
  })),
  { key: [] },
);
table(
  'BhvConditionRef',
  leavesOf(EBhvCdtType).map(([refId, conditionType]) => ({ refId, conditionType, data: '' })),
  { key: [] },
);
table(
  'BhvActionRef',
  leavesOf(EBhvActType).map(([refId, actionType]) => ({ refId, actionType, data: '' })),
  { key: [] },
);
