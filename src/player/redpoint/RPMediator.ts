import { NotifyName } from '#frame/names/NotifyName';
import { inOrder } from '#frame/start/inOrder';
import { redPointClass, redPointNames } from '#frame/start/registry';
import { CommonName } from '#frame/values/CommonName';
import type { BaseMediator } from '#frame/window/BaseMediator';
import type { ItemVO } from '#items/item/ItemVO';
import { single } from '#mvc/instances';
import { Mediator } from '#mvc/Mediator';
import type { AnyNotification } from '#mvc/Notification';
import type { AnyReactions, Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import type { FnVO } from '../fn/FnVO';
import type { Occasions } from './Checks';
import type { RPBaseCtrl } from './RPBaseCtrl';
import { RPCommonCtrl } from './RPCommonCtrl';
import { RPMgr } from './RPMgr';
import { redPointOrder } from './redPointOrder';

/** Made once, for the whole run; nothing while no feature has it. */
function controllerOf(name: string): RPBaseCtrl | null {
  const type = redPointClass(name);
  return type ? single(type) : null;
}

const names = () => inOrder(redPointOrder, redPointNames());
const controllers = (): RPBaseCtrl[] => names().flatMap(name => controllerOf(name) ?? []);

type Check = readonly [controller: string, method: string];
type Occasion = keyof Occasions;

const checksOf = (name: string) => redPointClass(name)?.checks ?? {};

/** By the kind of occasion, and what it is about. */
function findChecks() {
  const found: Record<Occasion, Map<string | number, Check[]>> = {
    news: new Map(),
    items: new Map(),
    kinds: new Map(),
    uses: new Map(),
    keys: new Map(),
    tasks: new Map(),
    activities: new Map(),
  };
  for (const name of names())
    for (const [method, occasions] of Object.entries(checksOf(name)))
      for (const [occasion, subjects] of Object.entries(occasions) as [Occasion, (string | number)[]][])
        for (const subject of subjects) {
          const checks = found[occasion].get(subject) ?? [];
          found[occasion].set(subject, [...checks, [name, method]]);
        }
  return found;
}

/**
 * Keeps the red points true while a player is in the game: it turns news into checks of the controllers concerned.
 * Their `checks` say which; these come some frames later.
 */
export class RPMediator extends Mediator {
  static readonly NAME = 'RedPointMediator';

  /** By function id. */
  private _fnOpenDict: Record<string, () => void> = {};
  private _uiSwitchDict: Record<string, (isOpen: boolean) => void> = {};
  private routes: AnyReactions = {};
  private readonly checks = findChecks();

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
    this.routes = typed as AnyReactions;
    // Plain news only have to be heard: `update` runs their checks.
    return { ...Object.fromEntries([...this.checks.news.keys()].map(name => [name, () => {}])), ...typed };
  }

  /** A controller's method that is missing is an error. */
  private run(occasion: Occasion, subject: string | number, told?: unknown) {
    for (const [name, method] of this.checks[occasion].get(subject) ?? [])
      (controllerOf(name) as unknown as Record<string, (told?: unknown) => void> | null)?.[method](told);
  }

  override handleNotification({ name, body, type }: AnyNotification) {
    this.update(name, body, type);
  }

  update(name: string, body?: unknown, type?: string) {
    this.run('news', name, body);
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
    this.run('items', refId);
    this.run('kinds', type, type);
    if (ref) this.run('uses', fnType, fnType);
  }

  _playerAppendInfoRP(key: string) {
    if (key === CommonName.RPNewFnIds) RPCommonCtrl.it.checkRPNewFn();
    else this.run('keys', key);
  }

  _updateTasks(tasks: readonly { type: number }[]) {
    for (const type of new Set(tasks.map(task => task.type))) this._updateTask(type);
  }

  _updateTask(type: number) {
    this.run('tasks', type);
  }

  _dActivityEnd(type: number) {
    this.run('activities', type);
  }
}
