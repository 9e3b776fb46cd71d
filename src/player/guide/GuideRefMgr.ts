/*
 * Sorts the table's rows into groups once, then builds the live groups from them on `init` and
 * drops them on `clear`. Lookups of rows work at any time, whereas `getGroup` and `hasGroup` find
 * something only between those two calls. Saved progress comes from GuideProxy.
 */
import { SysLog } from '#frame/log/loggers';
import { RefLoader } from '#frame/tables/RefLoader';
import { single } from '#mvc/instances';
import { GuideGroupVO } from './GuideGroupVO';
import { GuideProxy } from './GuideProxy';
import type { GuideRef } from './guideRefs';

/** The steps of the tutorial by group, and how far the player is in each. */
export class GuideRefMgr {
  private readonly refs: readonly GuideRef[] = RefLoader.it.gain('GuideRef') ?? [];
  private readonly byGroup = new Map<number, GuideRef[]>();
  private groups: GuideGroupVO[] = [];

  static get it(): GuideRefMgr {
    return single(GuideRefMgr);
  }

  constructor() {
    // Rows keep the table's order within a group, and the map keeps groups in order of first
    // appearance; `getNextGroup` relies on that.
    for (const ref of this.refs) this.byGroup.set(ref.group, [...(this.byGroup.get(ref.group) ?? []), ref]);
  }

  /** Begins where the player has left off. Groups whose time has come already start during this call. */
  init() {
    this.clear();
    // A group without a saved entry passes undefined, which becomes 0, and begins at its first
    // step.
    this.groups = [...this.byGroup.keys()].map(id => GuideGroupVO.create(id, GuideProxy.re.findFinish(id)?.guideId));
    // A second pass, because a step may activate its group at once, and `getGroup` must find it by
    // then.
    for (const group of this.groups) for (const step of group.steps) step.init();
  }

  /** Nothing watches any more. */
  clear() {
    for (const group of this.groups) group.clear();
    this.groups = [];
  }

  getOrderGroups(): readonly GuideGroupVO[] {
    return this.groups;
  }

  getGroup(groupId: number): GuideGroupVO | null {
    return this.groups.find(group => group.groupId === groupId) ?? null;
  }

  hasGroup(groupId: number): boolean {
    return !!this.getGroup(groupId);
  }

  getRef(stepId: number): GuideRef | null {
    return this.refs.find(({ refId }) => refId === stepId) ?? null;
  }

  getGroupRefs(groupId: number): readonly GuideRef[] | null {
    return this.byGroup.get(groupId) ?? null;
  }

  getGroupStart(groupId: number): GuideRef | null {
    return this.getGroupRefs(groupId)?.[0] ?? null;
  }

  getGroupEnd(groupId: number): GuideRef | null {
    return this.getGroupRefs(groupId)?.at(-1) ?? null;
  }

  getGroupRefIds(groupId: number, stepId: number): GuideRef | null {
    return this.getGroupRefs(groupId)?.find(({ refId }) => refId === stepId) ?? null;
  }

  getLastMust(groupId: number): number {
    // Searches from the end; -1 when the group is unknown or has no such step.
    return this.getGroupRefs(groupId)?.findLast(({ must }) => must === 1)?.refId ?? -1;
  }

  getGuideMustNewRefs(): readonly GuideRef[] {
    return this.refs.filter(({ must }) => must === 1);
  }

  getLastGroupRefs(groupId: number): GuideRef | null {
    const end = this.getGroupEnd(groupId);
    if (!end) SysLog.warn('新手组找不到,请检查:', groupId);
    return end;
  }

  getNextGroup(groupId: number): number {
    const ids = [...this.byGroup.keys()];
    // With groups in the order 3, 1, 2, asking for 1 gives 2, and asking for 2 gives -1.
    return ids[ids.indexOf(groupId) + 1] ?? -1;
  }
}
