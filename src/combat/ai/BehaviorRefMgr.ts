import { Dictionary } from '#frame/containers/Dictionary';
import { RefLoader } from '#frame/tables/RefLoader';
import { single } from '#mvc/instances';
import './behaviorRefs';

/** The tables of behaviour trees. */
export class BehaviorRefMgr {
  private readonly trees = RefLoader.it.gainDict('BehaviorTreeRef');
  private readonly branches = RefLoader.it.gainDict('BehaviorRef');
  private readonly conditions = RefLoader.it.gainDict('BhvConditionRef');
  private readonly actions = RefLoader.it.gainDict('BhvActionRef');
  private readonly nodesByTree = new Dictionary<string[]>();

  static get it(): BehaviorRefMgr {
    return single(BehaviorRefMgr);
  }

  constructor() {
    this.branches.forEach(ref => void this.nodesByTree.set2Arr(ref.treeId, ref.refId));
  }

  getBehivorTreeRef(id: string) {
    return this.trees.get(id);
  }

  getBehaviorRef(id: string) {
    return this.branches.get(id);
  }

  getConditionRef(id: string) {
    return this.conditions.get(id);
  }

  getActionRef(id: string) {
    return this.actions.get(id);
  }

  /** The branches that belong to a tree. */
  getNodeList(treeId: string): string[] | null {
    return this.nodesByTree.get(treeId);
  }
}
