import { SysLog } from '#frame/log/loggers';
import { BehaviorRefMgr } from './BehaviorRefMgr';
import type { BehaviorRef, BehaviorTreeRef, BhvActionRef, BhvConditionRef } from './behaviorRefs';
import { actions } from './nodes/actions';
import { conditions } from './nodes/conditions';
import { type Decide, Leaf } from './nodes/Leaf';
import type { Behavior } from './tree/Behavior';
import { BehaviorTree } from './tree/BehaviorTree';
import { createContiner } from './tree/composites';

/** Builds behaviour trees from their tables. Each sprite gets one of its own. */
export class BehaviorMgr {
  /** Null for a tree that no table has, or whose root cannot be built: then the sprite does nothing by itself. */
  static createBehaviorTree(ref: BehaviorTreeRef | null): BehaviorTree | null {
    const root = ref && BehaviorMgr.createNode(ref.root);
    return root ? new BehaviorTree(ref!.refId, root) : null;
  }

  static createContiner({ refId, nodeType, children }: BehaviorRef): Behavior | null {
    const nodes = children.split('#').flatMap(id => BehaviorMgr.createNode(id) ?? []);
    return createContiner(refId, nodeType, nodes);
  }

  /** Of rows with the same id a condition counts before an action, and that one before a branch. */
  private static createNode(id: string): Behavior | null {
    const tables = BehaviorRefMgr.it;
    const condition = tables.getConditionRef(id);
    if (condition) return BehaviorMgr.createCondition(condition);
    const action = tables.getActionRef(id);
    if (action) return BehaviorMgr.createAction(action);
    const branch = tables.getBehaviorRef(id);
    return branch && BehaviorMgr.createContiner(branch);
  }

  static createAction({ refId, actionType, data }: BhvActionRef): Behavior | null {
    return leafOf(refId, data, actions[actionType], `action = ${refId}`, `actType = ${actionType}`);
  }

  static createCondition({ refId, conditionType, data }: BhvConditionRef): Behavior | null {
    return leafOf(refId, data, conditions[conditionType], `cdt = ${refId}`, `cdtType = ${conditionType}`);
  }
}

function leafOf(refId: string, data: string, make: ((data: string) => Decide) | undefined, ...about: string[]) {
  try {
    if (!make) throw new Error('nobody knows this kind');
    return new Leaf(refId, make(data));
  } catch (error) {
    SysLog.error(error, ...about);
    return null;
  }
}
