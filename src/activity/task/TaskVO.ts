import { AppFacade } from '#frame/AppFacade';
import type { Dictionary } from '#frame/containers/Dictionary';
import { ConditionType } from '#frame/enums/ConditionType';
import { EFnId } from '#frame/enums/EFnId';
import { EAdCodeType, ECondType } from '#frame/enums/shared';
import { SysLog } from '#frame/log/loggers';
import { NotifyName } from '#frame/names/NotifyName';
import { tran } from '#frame/texts/translate';
import { StrUtil } from '#frame/util/StrUtil';
import { ViewMgr } from '#frame/window/ViewMgr';
import { ItemFactory } from '#items/item/ItemFactory';
import type { ItemVO } from '#items/item/ItemVO';
import { net } from '#protocol';
import type { TaskRef } from './taskRefs';

type State = net.CmdTaskInfoVO['state'];

const sought: Readonly<Record<number, 'chest' | 'loot'>> = {
  [ConditionType.Box]: 'chest',
  [ConditionType.Gather]: 'loot',
};

declare module '#frame/JumpData' {
  interface JumpData {
    /** What the advert is watched for, and the task that it counts for. */
    [EFnId.AD]: { codeType: EAdCodeType; data?: TaskVO };
  }
}

/** `eventId` of tasks that are done at a place on the map. */
const onMap = 1;

/** One task as the server told of it, with its row. */
export class TaskVO<R extends TaskRef = TaskRef> {
  refId = 0;
  state: State = net.TaskState.UnAccepted;
  progress = 0;
  extInfo = '';

  constructor(
    readonly type: net.CmdTaskInfoVO['type'],
    private readonly refs: Dictionary<R>,
  ) {}

  copy({ refId, state, progress, extInfo }: net.CmdTaskInfoVO): this {
    return Object.assign(this, { refId, state, progress, extInfo });
  }

  reset() {
    this.refId = this.progress = 0;
    this.state = net.TaskState.UnAccepted;
    this.extInfo = '';
  }

  getRef(): R | null {
    const ref = this.refs.get(this.refId);
    if (!ref) SysLog.error(`Task without a row: ${this.type}, ${this.refId}`);
    return ref;
  }

  getRewards(): ItemVO[] {
    return ItemFactory.it.key2Items(this.getRef()?.reward);
  }

  getDesc(): string {
    return tran(this.getRef()?.desc ?? '');
  }

  getEventId(): number {
    return this.getRef()?.eventId ?? 0;
  }

  getProgress(): number {
    return this.getRef() ? this.progress : 0;
  }

  /** Shows the player where the task is done. */
  jumpView(popAll = false) {
    const ref = this.getRef();
    if (!ref) return SysLog.warn('跳转失败，找不到跳转类型');
    const { eventId, eventData, finishCondition } = ref;
    if (eventId === EFnId.AD) AppFacade.it.sendJumpByFnId(EFnId.AD, { codeType: EAdCodeType.Task, data: this });
    else if (eventId > onMap) AppFacade.it.sendJumpByFnId(eventId);
    else if (eventId === onMap && eventData) {
      if (popAll) ViewMgr.it.popAllWithoutMainUI();
      const [type, , target = 0] = StrUtil.split2Int(finishCondition, '_');
      const monsterId = type === ECondType.T3 ? target : 0;
      const seeks = sought[type];
      const place: [string, number, ('chest' | 'loot')?] = seeks
        ? [eventData, monsterId, seeks]
        : [eventData, monsterId];
      AppFacade.it.sendNotification(NotifyName.MapGuideStart, place);
    }
  }
}
