import { AppFacade } from '#frame/AppFacade';
import { BaseProxy, type InitReqFn } from '#frame/BaseProxy';
import { NotifyName } from '#frame/names/NotifyName';
import { Lang } from '#frame/texts/Lang';
import { UIUtil } from '#frame/ui/UIUtil';
import { ItemFactory } from '#items/item/ItemFactory';
import type { ItemVO } from '#items/item/ItemVO';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { initData } from '#net/initData';
import { NetMgr } from '#net/NetMgr';
import type { Replies } from '#protocol';
import { PetInfoVO } from './PetInfoVO';
import { PetRefMgr } from './PetRefMgr';
import type { PetSkillStageRef } from './petRefs';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.PetInfo]: undefined;
    [CmdCode.PetStageUp]: undefined;
    [CmdCode.PetBookStageUp]: undefined;
    [CmdCode.PetBookGroupActive]: undefined;
    [CmdCode.PetSkillUp]: undefined;
    [CmdCode.PetSkillDown]: undefined;
    /** The pet that walks with the squad now; 0 for none. */
    [CmdCode.PetSetAppear]: number;
  }
}

/** Pets: their stages, their handbook, their skills, and the one that walks with the squad. */
export class PetProxy extends BaseProxy {
  static readonly NAME = 'PetProxy';

  private readonly info = new PetInfoVO();

  static get re(): PetProxy {
    return proxyOf(this);
  }

  override getInitReqFns(): InitReqFn {
    return initData(CmdCode.PetInfo, reply => this.onInfo(reply));
  }

  override onRegister() {
    // The reply also comes unasked, when testers choose a pet.
    NetMgr.it.on(CmdCode.PetSetAppear, this, ({ appearId }) => this.setAppear(appearId));
  }

  getPetInfoVO(): PetInfoVO {
    return this.info;
  }

  /** The next first data replace all of it. */
  clear() {}

  // ---- what can be done

  /** Whether a pet can be woken or raised. */
  getAllRed({ refId }: ItemVO): boolean {
    const pet = this.info.getPetVO(refId);
    if (!pet) return ItemFactory.it.refId2Item(refId).getBagCount() > 0;
    const cost = ItemFactory.it.key2Item(pet.getNextPetStageRef()?.cost);
    return !!cost && cost.getBagCount() >= cost.count;
  }

  /** How many skills could be put into a place. */
  getPetSkillNumRed(): number {
    return this.getIdleSkills().length;
  }

  /** Those that a free place could hold. */
  getIdleSkills(): PetSkillStageRef[] {
    const { info } = this;
    return PetRefMgr.it.getPetSkillStageRefss().filter((skill): skill is PetSkillStageRef => {
      if (!skill || info.getPetSkillIdVo(skill.refId)) return false;
      const pet = PetRefMgr.it.getStagePetRef(skill.refId);
      return !!pet && !!info.getPetVO(pet.refId) && info.getBookStage() > skill.order;
    });
  }

  // ---- requests: records change with the reply

  async sendPetInfo(): Promise<void> {
    this.onInfo(await NetMgr.it.send(CmdCode.PetInfo));
  }

  private onInfo({ pets, bookStage, bookGroupPetIds, petSkills, appearId }: Replies[typeof CmdCode.PetInfo]) {
    this.info.setPetInfoVO(pets ?? [], bookStage, bookGroupPetIds ?? [], petSkills ?? [], appearId);
    this.sendNotification(CmdCode.PetInfo);
  }

  /** Also wakes a pet. */
  async sendPetStageUp(refId: number): Promise<void> {
    const { pets } = await NetMgr.it.send(CmdCode.PetStageUp, { refId });
    this.info.setPetVO(pets);
    this.sendNotification(CmdCode.PetStageUp);
  }

  async sendPetBookStageUp(): Promise<void> {
    const { bookStage } = await NetMgr.it.send(CmdCode.PetBookStageUp);
    this.info.setBookStage(bookStage);
    this.sendNotification(CmdCode.PetBookStageUp);
    UIUtil.showTips(Lang.x93);
  }

  async sendPetBookGroupActive(petId: number): Promise<void> {
    const { bookGroupPetIds } = await NetMgr.it.send(CmdCode.PetBookGroupActive, { petId });
    this.info.setBookGroupPetIds(bookGroupPetIds ?? []);
    this.sendNotification(CmdCode.PetBookGroupActive);
  }

  async sendPetSkillUp(index: number, skillId: number): Promise<void> {
    const { petSkills } = await NetMgr.it.send(CmdCode.PetSkillUp, { index, skillId });
    this.info.setPetSkills(petSkills ?? []);
    this.sendNotification(CmdCode.PetSkillUp);
  }

  async sendPetSkillDown(index: number): Promise<void> {
    const { petSkills } = await NetMgr.it.send(CmdCode.PetSkillDown, { index });
    this.info.setPetSkills(petSkills ?? []);
    this.sendNotification(CmdCode.PetSkillDown);
  }

  /** 0: none. */
  async sendPetSetAppear(refId: number): Promise<void> {
    const { appearId } = await NetMgr.it.send(CmdCode.PetSetAppear, { refId });
    this.setAppear(appearId);
  }

  private setAppear(appearId: number) {
    this.info.setAppearId(appearId);
    this.sendNotification(CmdCode.PetSetAppear, appearId);
    AppFacade.it.eventAll(NotifyName.PetSetAppear);
  }
}
