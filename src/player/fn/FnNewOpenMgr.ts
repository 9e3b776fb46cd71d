import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { GameSetting } from '#frame/settings/GameSetting';
import { CommonName } from '#frame/values/CommonName';
import { CommonProxy } from '#frame/values/CommonProxy';
import { ViewMgr } from '#frame/window/ViewMgr';
import { single } from '#mvc/instances';

const autoOpenIds: number[] = [EFnId.SevenLogin];
const newDotIds: number[] = [EFnId.Guild, EFnId.TeamMain];

/** What else a new function does: some open their screens by themselves, others bear a red point until they are visited. */
export class FnNewOpenMgr {
  /** Wait until the player is back on the main screen. */
  private deferred: number[] = [];
  /** Not visited yet, with what the server has not confirmed so far. */
  private dots: number[] | null = null;

  static get it(): FnNewOpenMgr {
    return single(FnNewOpenMgr);
  }

  constructor() {
    AppFacade.dsp.on(NotifyName.ReActiveView, this, () => isOnMainScreen() && this.showNewFn());
  }

  clear() {
    this.deferred = [];
    this.dots = null;
  }

  setNewFnId(fnId: number) {
    if (autoOpenIds.includes(fnId) && !this.deferred.includes(fnId)) {
      if (isOnMainScreen()) AppFacade.it.sendJumpByFnId(fnId);
      else this.deferred.push(fnId);
    }
    if (newDotIds.includes(fnId) && !this.unvisited.includes(fnId)) this.saveDots([...this.unvisited, fnId]);
  }

  /** Over whatever is open; but while the player still enters, the main screen would bury it. */
  show(fnId: number) {
    if (GameSetting.isEnterGame) AppFacade.it.sendJumpByFnId(fnId);
    else this.deferred.push(fnId);
  }

  showNewFn() {
    const fnIds = this.deferred.reverse();
    this.deferred = [];
    for (const fnId of fnIds) AppFacade.it.sendJumpByFnId(fnId);
  }

  /** The player has tapped the function. */
  clickRPNewFn(fnId: number) {
    if (this.unvisited.length && newDotIds.includes(fnId)) this.saveDots(this.unvisited.filter(id => id !== fnId));
  }

  /** The functions that bear such a point. */
  getRPNewFnIds(): number[] {
    return newDotIds;
  }

  private get unvisited(): number[] {
    this.dots ??= CommonProxy.re.getJson<number[]>(CommonName.RPNewFnIds, []);
    return this.dots;
  }

  private saveDots(fnIds: number[]) {
    this.dots = fnIds;
    void CommonProxy.re.sendPlayerAppendInfoSave(CommonName.RPNewFnIds, JSON.stringify(fnIds), true);
  }
}

const isOnMainScreen = () => ViewMgr.it.getMediatorCount() === 1 && ViewMgr.it.getTop()?.fnId === EFnId.MainCity;
