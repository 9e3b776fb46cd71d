import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { AppFacade } from '#frame/AppFacade';
import { BgLog } from '#frame/log/loggers';
import { NotifyName } from '#frame/names/NotifyName';
import { GameSetting } from '#frame/settings/GameSetting';
import { ObjPool } from '#frame/util/ObjPool';
import { ViewMgr } from '#frame/window/ViewMgr';
import { single } from '#mvc/instances';
import { FlumeClient } from '../events/FlumeClient';
import { LogEventMgr } from '../events/LogEventMgr';
import type { BeTransVO } from './BeTransVO';
import { BeVO } from './BeVO';

/** What a click can lead to. */
export enum EBehaviorResult {
  OpenView = 'open_view',
  CloseView = 'close_view',
}

/** A click's handler and the record of all clicks tell of the same one within this time. */
const sameClick = 50;
/** Records of clicks leave at this distance. */
const pace = 100;

/**
 * Gives every click an operation id, which its request carries to the server and back, and which the windows that it
 * opens or closes name as their cause. The log service gets them all.
 */
export class BeMgr {
  private readonly operations = new Map<string, string>();
  private readonly clicks = new Map<number, BeVO>();
  private readonly views = new Map<string, BeTransVO>();
  private _eventId = 0;
  private _curOperationId: string | null = null;
  /** When the next record may leave. */
  private free = 0;

  static get it(): BeMgr {
    return single(BeMgr);
  }

  constructor() {
    AppFacade.dsp.on(NotifyName.GlobalClick, this, (target?: Node | null) => void this.onClickStage(target));
  }

  // ---- clicks

  /** Runs after the controls' own handlers, so a request's binding may have made the record already. */
  onClickStage(target?: Node | null, eventType?: string): BeVO | null {
    const control = GameSetting.openBeLog ? controlOf(target) : null;
    const top = ViewMgr.it.getTop();
    if (!control || control === stage || !top) return null;
    const held = this.clicks.get(control.uid);
    if (held?.opTime && Math.abs(clock.date() - held.opTime) <= sameClick) return held;
    const click = held ?? BeVO.create();
    click.fill(control, top.mediatorName);
    if (eventType) click.eventType = eventType;
    this.clicks.set(control.uid, click);
    this.sendBehavior(click);
    return click;
  }

  getVO(node: Node): BeVO | null {
    return this.clicks.get(node.uid) ?? null;
  }

  // ---- requests

  /** For a button, right before it sends the request. */
  bindCode(node: Node, cmdCode: string, eventType?: string) {
    const click = this.onClickStage(node, eventType);
    if (!click?.operationId) return;
    click.cmdCode = cmdCode;
    this.operations.set(cmdCode, click.operationId);
  }

  getOperationId(cmdCode: string): string | null {
    return this.operations.get(cmdCode) ?? null;
  }

  removeCode(cmdCode: string) {
    this.operations.delete(cmdCode);
  }

  // ---- windows

  bindView(view: string, carrier: BeTransVO) {
    this.views.set(view, carrier);
  }

  bindViews(views: readonly string[], carrier: BeTransVO) {
    for (const view of views) this.bindView(view, carrier);
  }

  removeView(view: string) {
    this.views.delete(view);
    for (const [id, click] of this.clicks) {
      if (click.viewName !== view) continue;
      this.clicks.delete(id);
      ObjPool.it.recycleObj(click);
    }
  }

  getCurOpId(view: string): string | null {
    const carrier = this.views.get(view);
    if (!carrier) return this._curOperationId;
    if (carrier.operationId) return carrier.operationId;
    return this.clicks.get(carrier.gId ?? -1)?.operationId ?? this._curOperationId;
  }

  // ---- records

  sendBehavior(click: BeVO | null) {
    if (!click?.varName) return;
    BgLog.log(`行为：${[click.fromType, click.controlType, click.operationId].join('|')}`);
    const record = Object.assign(LogEventMgr.genTemplateLogVo('behavior'), {
      from_type: click.fromType,
      transaction_id: click.operationId,
      control_type: click.controlType,
      control_id: click.varName,
      event_type: click.eventType,
      event_id: ++this._eventId,
      view_name: click.viewName,
      view_list: ViewMgr.it.getNameList(),
      view_id: click.viewId,
      f1: click.f1,
      f2: click.f2,
    });
    this._curOperationId = click.operationId;
    const now = clock.date();
    const wait = this.free - now;
    this.free = Math.max(now, this.free) + pace;
    if (wait > 0) clock.after(wait, () => FlumeClient.append(record));
    else FlumeClient.append(record);
  }

  /** `viewList` names the open windows, joined by commas; `time` is how long this one was open. */
  sendBehaviorResult(kind: string, view: string, viewId: number, viewList: string, time: number) {
    if (!GameSetting.openBeLog) return;
    const operation = this.getCurOpId(view);
    BgLog.log(`行为结果: ${[kind, view, operation].join('|')}`);
    const record = Object.assign(LogEventMgr.genTemplateLogVo('behavior_result'), {
      transaction_id: operation,
      event_type: kind,
      event_id: ++this._eventId,
      view_name: view,
      view_id: viewId,
    });
    const isOpening = kind === EBehaviorResult.OpenView;
    if (!viewList || !view) record.view_list = viewList || view;
    else if (!isOpening) record.view_list = `${viewList},${view}`;
    record.residence_time = time;
    FlumeClient.append(record);
  }
}

/** The nearest node that does something when it is pressed. */
function controlOf(target?: Node | null): Node | null {
  for (let node = target ?? null; node; node = node.parent as Node | null) {
    if (node.destroyed) return null;
    if (node.listenerCount('click') || node.listenerCount('mousedown')) return node;
  }
  return null;
}
