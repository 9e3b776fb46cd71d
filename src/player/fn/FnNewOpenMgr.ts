import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { CommonName } from '#frame/values/CommonName';
import { CommonProxy } from '#frame/values/CommonProxy';
import { single } from '#mvc/instances';
import { PopUps } from '../popup/PopUps';
import { FnProxy } from './FnProxy';

const autoOpenIds: number[] = [EFnId.SevenLogin];
const newDotIds: number[] = [EFnId.Guild, EFnId.TeamMain];
const popUpOf = (fnId: number) => `function ${fnId}`;

/** What else a new function does: some open their screens by themselves, others bear a red point until they are visited. */
export class FnNewOpenMgr {
  /** Not visited yet, with what the server has not confirmed so far. */
  private dots: number[] | null = null;

  static get it(): FnNewOpenMgr {
    return single(FnNewOpenMgr);
  }

  clear() {
    this.dots = null;
  }

  setNewFnId(fnId: number) {
    if (autoOpenIds.includes(fnId)) this.show(fnId);
    if (newDotIds.includes(fnId) && !this.unvisited.includes(fnId)) this.saveDots([...this.unvisited, fnId]);
  }

  /** When its turn comes. */
  show(fnId: number) {
    const name = popUpOf(fnId);
    if (PopUps.it.isWaiting(name)) return;
    PopUps.it.add({ rank: 'event', name, open: () => AppFacade.it.sendJumpByFnId(fnId) });
  }

  /** The player has tapped the function: nobody needs to open it for him any more. */
  clickRPNewFn(fnId: number) {
    PopUps.it.withdraw(popUpOf(fnId));
    FnProxy.re.tipSeen(fnId);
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
