import { AppFacade } from '#frame/AppFacade';
import { BaseProxy, type InitReqFn } from '#frame/BaseProxy';
import { NotifyName } from '#frame/names/NotifyName';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { initData } from '#net/initData';
import { NetMgr } from '#net/NetMgr';
import type { net } from '#protocol';

/** What the player has of pets. */
class PetInfoVO {
  pets: readonly net.CmdPetVO[] = [];
  appearId = 0;

  /** The pet that walks with the squad; 0 for none. */
  getAppearId(): number {
    return this.appearId;
  }
}

/** Pets. */
export class PetProxy extends BaseProxy {
  static readonly NAME = 'PetProxy';

  private info = new PetInfoVO();

  static get re(): PetProxy {
    return proxyOf(this);
  }

  override getInitReqFns(): InitReqFn {
    return initData(CmdCode.PetInfo, ({ pets, appearId }) => void Object.assign(this.info, { pets, appearId }));
  }

  override onRegister() {
    // The reply also comes unasked, when testers choose a pet.
    NetMgr.it.on(CmdCode.PetSetAppear, this, ({ appearId }) => this.setAppear(appearId));
  }

  getPetInfoVO(): PetInfoVO {
    return this.info;
  }

  async sendPetSetAppear(refId: number): Promise<void> {
    const { appearId } = await NetMgr.it.send(CmdCode.PetSetAppear, { refId });
    this.setAppear(appearId);
  }

  private setAppear(appearId: number) {
    if (appearId === this.info.appearId) return;
    this.info.appearId = appearId;
    AppFacade.it.eventAll(NotifyName.PetSetAppear);
  }

  clear() {
    this.info = new PetInfoVO();
  }
}
