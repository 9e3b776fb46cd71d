import { NotifyName } from '#frame/names/NotifyName';
import { redPointClass } from '#frame/start/registry';
import { CommonName } from '#frame/values/CommonName';
import type { BaseMediator } from '#frame/window/BaseMediator';
import type { ItemVO } from '#items/item/ItemVO';
import { single } from '#mvc/instances';
import { Mediator } from '#mvc/Mediator';
import type { AnyNotification } from '#mvc/Notification';
import type { AnyReactions, Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import type { FnVO } from '../fn/FnVO';
import {
  type Check,
  type ChecksOf,
  checksByActivity,
  checksByItem,
  checksByKey,
  checksByKind,
  checksByNews,
  checksByTask,
  checksByUse,
  rareTypeOf,
} from './checksByNews';
import type { RPBaseCtrl } from './RPBaseCtrl';
import { RPCommonCtrl } from './RPCommonCtrl';
import { RPMgr } from './RPMgr';
import { redPointOrder } from './redPointOrder';

const { CmdItemType: Kind } = net;

/** Made once, for the whole run; nothing while no feature has it. */
function controllerOf(name: string): RPBaseCtrl | null {
  const type = redPointClass(name);
  return type ? single(type) : null;
}

const controllers = (): RPBaseCtrl[] => redPointOrder.flatMap(name => controllerOf(name) ?? []);

/** A controller's method that is missing is an error. */
function run(check: Check, argument?: unknown) {
  const [name, method] = check.split('.');
  (controllerOf(name) as unknown as Record<string, (argument?: unknown) => void> | null)?.[method](argument);
}

function runAll(checks: ChecksOf, news: string | number, argument?: unknown) {
  for (const check of checks.get(news) ?? []) run(check, argument);
}

const isShardOfRare = (type: number) => type === Kind.pet_debris || type === Kind.mount_debris;

/**
 * Keeps the red points true while a player is in the game: it turns news into checks of the controllers concerned.
 * `checksByNews` says which; the checks come some frames later.
 */
export class RPMediator extends Mediator {
  static readonly NAME = 'RedPointMediator';

  /** By function id. */
  private _fnOpenDict: Record<string, () => void> = {};
  private _uiSwitchDict: Record<string, (isOpen: boolean) => void> = {};
  private routes: AnyReactions = {};

  constructor() {
    super(RPMediator.NAME);
  }

  protected override reactions(): Reactions {
    const typed: Reactions = {
      [NotifyName.FnOpen]: fn => this.onFnOpen(fn),
      [NotifyName.MediatorOpen]: window => this.onUISwitch(window, true),
      [NotifyName.MediatorClose]: window => this.onUISwitch(window, false),
      [NotifyName.CheckRPToggle]: (shown, path = '') => RPCommonCtrl.it.checkRPToggle(shown, path),
      [NotifyName.ItemRefresh]: item => this._itemRefresh(item),
      [NotifyName.DActivityEnd]: type => this._dActivityEnd(type as number),
      [NotifyName.DActivityClose]: type => this._dActivityEnd(type as number),
      [CmdCode.PlayerAppendInfoSave]: key => this._playerAppendInfoRP(key),
      [CmdCode.TaskInfoVobc]: tasks => this._updateTasks(tasks),
      [CmdCode.TaskAutoReward]: tasks => this._updateTasks(tasks),
      [CmdCode.TaskReward]: ({ type }) => this._updateTask(type),
      [CmdCode.TaskActiveReward]: ({ type }) => this._updateTask(type),
    };
    const drawn = (body: unknown) => run('RPRareCtrl.throttleRare', (body as { rareType: number }).rareType);
    const plain = [...checksByNews.keys()].map(name => [name, () => runAll(checksByNews, name)]);
    this.routes = {
      ...Object.fromEntries(plain),
      ...typed,
      [CmdCode.RareDigs]: drawn,
      [CmdCode.RareCountReward]: drawn,
    } as AnyReactions;
    return this.routes as Reactions;
  }

  override handleNotification({ name, body, type }: AnyNotification) {
    this.update(name, body, type);
  }

  update(name: string, body?: unknown, type?: string) {
    this.routes[name]?.(body, type);
  }

  override onRegister() {
    this.init();
  }

  /** Each start asks the server anew for what the controllers need. */
  init() {
    for (const controller of controllers()) {
      const wiring = controller.collect();
      Object.assign(this._fnOpenDict, wiring.uiFnOpen);
      Object.assign(this._uiSwitchDict, wiring.uiSwitch);
      controller.start();
    }
  }

  override onRemove() {
    for (const controller of controllers()) controller.stop();
    RPMgr.clear();
    this._fnOpenDict = {};
    this._uiSwitchDict = {};
  }

  onFnOpen({ fnId }: FnVO) {
    this._fnOpenDict[fnId]?.();
  }

  onUISwitch({ fnId }: BaseMediator, isOpen: boolean) {
    if (fnId && fnId > 0) this._uiSwitchDict[fnId]?.(isOpen);
  }

  _itemRefresh({ refId, type, ref, fnType }: ItemVO) {
    runAll(checksByItem, refId);
    runAll(checksByKind, type, isShardOfRare(type) ? type : undefined);
    if (ref) runAll(checksByUse, fnType, rareTypeOf[fnType]);
  }

  _playerAppendInfoRP(key: string) {
    if (key === CommonName.RPNewFnIds) RPCommonCtrl.it.checkRPNewFn();
    else runAll(checksByKey, key);
  }

  _updateTasks(tasks: readonly { type: number }[]) {
    for (const type of new Set(tasks.map(task => task.type))) this._updateTask(type);
  }

  _updateTask(type: number) {
    runAll(checksByTask, type);
  }

  _dActivityEnd(type: number) {
    runAll(checksByActivity, type);
  }
}
