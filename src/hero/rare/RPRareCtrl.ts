import { EFnId } from '#frame/enums/EFnId';
import { EItemFnType } from '#frame/enums/shared';
import { ItemRefMgr } from '#frame/tables/ItemRefMgr';
import { ItemProxy } from '#items/item/ItemProxy';
import { isHeld } from '#items/item/isHeld';
import { CmdCode } from '#net/CmdCode';
import type { Checks } from '#player/redpoint/Checks';
import { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import { RPCheckFn } from '#player/redpoint/RPCheckFn';
import { net } from '#protocol';
import { RareProxy } from './RareProxy';
import { RareRefMgr } from './RareRefMgr';

const { Rare_Type_Mount: Mount, Rare_Type_Pet: Pet } = net.CmdRareType;
const { mount_debris: mountShards, pet_debris: petShards } = net.CmdItemType;

/** What is drawn, by what its tickets are for. */
const drawnWith: Record<number, net.CmdRareType> = {
  [EItemFnType.MountRareCost]: Mount,
  [EItemFnType.PetRareCost]: Pet,
};

/** A free draw, tickets for ten, or a reward for many draws. Without prices nobody knows. */
function checkDraws(check: RPCheckFn, rareType: net.CmdRareType) {
  const info = RareProxy.re.getVO(rareType);
  const hasFree = (info?.dailyFreeCount ?? 0) <= 0;
  const config = RareRefMgr.it.getConfigRef(rareType);
  if (!hasFree && !config) return;
  const isEarned = () =>
    !!info?.getCountRewardRefs().some(({ refId, count }) => count <= info.continueCount && !info.isReward(refId));
  check.toggle(hasFree || isHeld(config!.itemTenCost) || isEarned(), check.prePath);
}

/** There are enough shards for one of them. */
function checkBag(check: RPCheckFn, itemType: net.CmdItemType) {
  const canMake = ItemRefMgr.it.getItemRefs(itemType).some(({ refId, effect }) => {
    const recipe = Number(effect) ? ItemRefMgr.it.getItemCompoundRef(effect) : null;
    return !!recipe && ItemProxy.re.getCount(refId) > 0 && isHeld(recipe.reqGoods);
  });
  check.toggle(canMake, check.prePath);
}

/** The draws of pets and mounts, and what can be made of their shards. */
export class RPRareCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPRareCtrl';
  static readonly checks: Checks<RPRareCtrl> = {
    throttle: { news: [CmdCode.RareInfo] },
    throttleDrawn: { news: [CmdCode.RareDigs, CmdCode.RareCountReward] },
    throttleTickets: { uses: Object.keys(drawnWith).map(Number) },
    throttleBag: { kinds: [mountShards, petShards] },
  };

  readonly fnRP = new RPCheckFn(this, EFnId.MountRare, check => checkDraws(check, Mount));
  readonly fnRP1 = new RPCheckFn(this, EFnId.PetRare, check => checkDraws(check, Pet));
  readonly fnBagRP = new RPCheckFn(this, EFnId.MountBag, check => checkBag(check, mountShards));
  readonly fnBagRP1 = new RPCheckFn(this, EFnId.PetBag, check => checkBag(check, petShards));

  override init() {
    void RareProxy.re.sendRareInfo().then(() => this.throttle());
    this.throttle1();
  }

  override throttle() {
    this.fnRP.throttle();
    this.fnRP1.throttle();
  }

  throttle1() {
    this.fnBagRP.throttle();
    this.fnBagRP1.throttle();
  }

  throttleRare(rareType: net.CmdRareType) {
    if (rareType === Mount) this.fnRP.throttle();
    if (rareType === Pet) this.fnRP1.throttle();
  }

  throttleDrawn({ rareType }: { rareType: net.CmdRareType }) {
    this.throttleRare(rareType);
  }

  throttleTickets(use: number) {
    this.throttleRare(drawnWith[use]);
  }

  throttleBag(itemType: net.CmdItemType) {
    if (itemType === mountShards) this.fnBagRP.throttle();
    if (itemType === petShards) this.fnBagRP1.throttle();
  }
}
