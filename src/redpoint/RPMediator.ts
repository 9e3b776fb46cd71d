import { NotifyName } from '#frame/names/NotifyName';
import { CommonName } from '#frame/values/CommonName';
import type { BaseMediator } from '#frame/window/BaseMediator';
import type { NotificationName } from '#mvc/bodies';
import { Mediator } from '#mvc/Mediator';
import type { AnyNotification } from '#mvc/Notification';
import { CmdCode } from '#net/CmdCode';
import type { FnVO } from '#player/fn/FnVO';
import type { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPCommonCtrl } from './RPCommonCtrl';

/** In the order in which they start. */
const controllers = (): RPBaseCtrl[] => [RPCommonCtrl.it];

/** Keeps the red points true while a player is in the game: it turns news into checks of the controllers concerned. */
export class RPMediator extends Mediator {
  static readonly NAME = 'RedPointMediator';

  /** By function id. */
  private _fnOpenDict: Record<string, () => void> = {};
  private _uiSwitchDict: Record<string, (isOpen: boolean) => void> = {};

  private readonly reactions: { [N in NotificationName]?: (body: never, type?: string) => void } = {
    [NotifyName.FnOpen]: ({ fnId }: FnVO) => this._fnOpenDict[fnId]?.(),
    [NotifyName.MediatorOpen]: (window: BaseMediator) => this.onUISwitch(window, true),
    [NotifyName.MediatorClose]: (window: BaseMediator) => this.onUISwitch(window, false),
    [NotifyName.CheckRPToggle]: (shown: boolean, path = '') => RPCommonCtrl.it.checkRPToggle(shown, path),
    [CmdCode.PlayerAppendInfoSave]: (key: string) => {
      if (key === CommonName.RPNewFnIds) RPCommonCtrl.it.checkRPNewFn();
    },
  };

  constructor() {
    super(RPMediator.NAME);
  }

  override onRegister() {
    for (const controller of controllers()) {
      const wiring = controller.collect();
      Object.assign(this._fnOpenDict, wiring?.uiFnOpen);
      Object.assign(this._uiSwitchDict, wiring?.uiSwitch);
      controller.init();
    }
  }

  override onRemove() {
    RPMgr.clear();
    this._fnOpenDict = {};
    this._uiSwitchDict = {};
  }

  override listNotificationInterests(): NotificationName[] {
    return Object.keys(this.reactions) as NotificationName[];
  }

  override handleNotification({ name, body, type }: AnyNotification) {
    this.reactions[name]?.(body as never, type);
  }

  private onUISwitch({ fnId }: BaseMediator, isOpen: boolean) {
    if (fnId && fnId > 0) this._uiSwitchDict[fnId]?.(isOpen);
  }
}
