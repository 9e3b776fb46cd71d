import { NotifyName } from '#frame/names/NotifyName';
import { redPointClass } from '#frame/start/registry';
import { CommonName } from '#frame/values/CommonName';
import type { BaseMediator } from '#frame/window/BaseMediator';
import { single } from '#mvc/instances';
import { Mediator } from '#mvc/Mediator';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import type { RPBaseCtrl } from './RPBaseCtrl';
import { RPCommonCtrl } from './RPCommonCtrl';
import { RPMgr } from './RPMgr';
import { redPointOrder } from './redPointOrder';

/** Those of all features; each is made once, for the whole run. */
const controllers = (): RPBaseCtrl[] =>
  redPointOrder.flatMap(name => {
    const type = redPointClass(name);
    return type ? single(type) : [];
  });

/** Keeps the red points true while a player is in the game: it turns news into checks of the controllers concerned. */
export class RPMediator extends Mediator {
  static readonly NAME = 'RedPointMediator';

  /** By function id. */
  private _fnOpenDict: Record<string, () => void> = {};
  private _uiSwitchDict: Record<string, (isOpen: boolean) => void> = {};

  constructor() {
    super(RPMediator.NAME);
  }

  protected override reactions(): Reactions {
    return {
      [NotifyName.FnOpen]: ({ fnId }) => this._fnOpenDict[fnId]?.(),
      [NotifyName.MediatorOpen]: window => this.onUISwitch(window, true),
      [NotifyName.MediatorClose]: window => this.onUISwitch(window, false),
      [NotifyName.CheckRPToggle]: (shown, path = '') => RPCommonCtrl.it.checkRPToggle(shown, path),
      [CmdCode.PlayerAppendInfoSave](key) {
        if (key === CommonName.RPNewFnIds) RPCommonCtrl.it.checkRPNewFn();
      },
    };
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

  private onUISwitch({ fnId }: BaseMediator, isOpen: boolean) {
    if (fnId && fnId > 0) this._uiSwitchDict[fnId]?.(isOpen);
  }
}
