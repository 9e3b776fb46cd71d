import { BaseProxy, type InitReqFn } from '#frame/BaseProxy';
import { EApplyOpera, type EFriendOpera, EFriendType } from '#frame/enums/shared';
import { UIUtil } from '#frame/ui/UIUtil';
import { showGains } from '#items/item/showGains';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { initData } from '#net/initData';
import { NetMgr } from '#net/NetMgr';
import { C_Player } from '#player/player/PlayerVO';
import type { net, Replies } from '#protocol';
import { FriendUtil } from './FriendUtil';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.FriendList]: undefined;
    [CmdCode.FriendOpera]: EFriendOpera;
    [CmdCode.FriendRecommendList]: undefined;
    [CmdCode.FriendFind]: undefined;
    [CmdCode.FriendApply]: undefined;
    [CmdCode.FriendApplyOpera]: undefined;
    [CmdCode.FriendSendGift]: undefined;
    [CmdCode.FriendRewardGift]: undefined;
    [CmdCode.FriendDeleteBc]: undefined;
    [CmdCode.FriendBecomeBc]: undefined;
    [CmdCode.FriendApplyBc]: undefined;
    [CmdCode.FriendRewardGiftBc]: undefined;
    /** The menu on a friend, and where it was asked for. */
    FriendBtns: [who: net.CmdPlayerDescVO, x: number, y: number];
  }
}

/** Where the level's own row says nothing. */
const usualGiftLimit = 20;

type Friend = net.CmdFriendBaseVO;

/**
 * Friends and their daily gifts, who is blocked, who asks for friendship, and players found or recommended. The server
 * judges all of it; the lists change with its answers and pushes.
 */
export class FriendProxy extends BaseProxy {
  static readonly NAME = 'FriendProxy';

  /** Gifts taken today. */
  rewardGiftCount = 0;
  private readonly lists: Record<EFriendType, Friend[]> = {
    [EFriendType.Friend]: [],
    [EFriendType.Black]: [],
    [EFriendType.Apply]: [],
  };
  private recommended: Friend[] = [];

  static get re(): FriendProxy {
    return proxyOf(this);
  }

  override onRegister() {
    NetMgr.it.on(CmdCode.FriendDeleteBc, this, ({ playerId }) => {
      remove(this.lists[EFriendType.Friend], playerId);
      this.sendNotification(CmdCode.FriendDeleteBc);
    });
    NetMgr.it.on(CmdCode.FriendBecomeBc, this, ({ info }) => {
      this.add(EFriendType.Friend, info);
      this.sendNotification(CmdCode.FriendBecomeBc);
    });
    NetMgr.it.on(CmdCode.FriendApplyBc, this, ({ apply }) => {
      this.add(EFriendType.Apply, apply);
      this.sendNotification(CmdCode.FriendApplyBc);
    });
    NetMgr.it.on(CmdCode.FriendRewardGiftBc, this, ({ playerId }) => {
      const friend = find(this.lists[EFriendType.Friend], playerId);
      if (friend) friend.canRewardGift = true;
      this.sendNotification(CmdCode.FriendRewardGiftBc);
    });
  }

  override getInitReqFns(): InitReqFn {
    return initData(CmdCode.FriendList, ({ friend, rewardGiftCount }) => {
      this.clear();
      for (const each of friend) this.lists[each.type as EFriendType]?.push(each);
      if (friend.length) this.rewardGiftCount = rewardGiftCount;
    });
  }

  /** A new day brings new gifts. */
  override dealOClock() {
    this.sendFriendList(EFriendType.Friend);
  }

  clear() {
    for (const list of Object.values(this.lists)) list.length = 0;
    this.recommended = [];
    this.rewardGiftCount = 0;
  }

  /** Whoever is there already changes. */
  private add(type: EFriendType, friend: Friend) {
    remove(this.lists[type], friend.baseInfo.playerId);
    this.lists[type].push(friend);
  }

  // ---- questions

  getFriendList(): Friend[] {
    return this.lists[EFriendType.Friend].sort(presentFirst);
  }

  getBlackList(): Friend[] {
    return this.lists[EFriendType.Black].sort(presentFirst);
  }

  getApplyList(): Friend[] {
    return this.lists[EFriendType.Apply].sort(presentFirst);
  }

  /** Found or recommended, whichever came last. */
  getRecommendList(): Friend[] {
    return this.recommended.sort(presentFirst);
  }

  /** Of these, all who have not been asked yet. */
  getAllFriends(): net.CmdPlayerServerVO[] {
    return this.recommended
      .filter(({ hadApplied }) => !hadApplied)
      .map(each => FriendUtil.toPlayerServer(each.baseInfo));
  }

  getFriendLimit(): number {
    return C_Player.getPlayerLevelRef()?.friendNum ?? 0;
  }

  getGiftLimit(): number {
    return C_Player.getPlayerLevelRef()?.dailyFriendGiftLimit || usualGiftLimit;
  }

  checkCanGift(): boolean {
    return this.rewardGiftCount < this.getGiftLimit();
  }

  checkHaveAward(): boolean {
    return this.lists[EFriendType.Friend].some(({ canRewardGift }) => canRewardGift);
  }

  checkCanSend(): boolean {
    return this.lists[EFriendType.Friend].some(({ canSendGift }) => canSendGift);
  }

  checkIsMyFriends(playerId: number): boolean {
    return !!find(this.lists[EFriendType.Friend], playerId);
  }

  checkIsBlacklist(playerId: number): boolean {
    return !!find(this.lists[EFriendType.Black], playerId);
  }

  checkFriendEnough(): boolean {
    return this.lists[EFriendType.Friend].length >= this.getFriendLimit();
  }

  // ---- requests

  async sendFriendList(type: EFriendType) {
    const { friend, rewardGiftCount } = await NetMgr.it.send(CmdCode.FriendList, { type });
    this.lists[type] = friend;
    if (type === EFriendType.Friend) this.rewardGiftCount = rewardGiftCount;
    this.sendNotification(CmdCode.FriendList);
  }

  /** Removes friends, blocks players, or hears them again. */
  async sendFriendOpera(type: EFriendOpera, players: net.CmdPlayerServerVO[]) {
    const { friend } = await NetMgr.it.send(CmdCode.FriendOpera, { type, players });
    for (const kind of [EFriendType.Friend, EFriendType.Black, EFriendType.Apply])
      this.lists[kind] = friend.filter(each => each.type === kind);
    this.sendNotification(CmdCode.FriendOpera, type);
  }

  async sendFriendRecommendList() {
    this.recommended = (await NetMgr.it.send(CmdCode.FriendRecommendList)).recommend;
    this.sendNotification(CmdCode.FriendRecommendList);
  }

  async sendFriendFind(search: string, serverId?: number) {
    this.recommended = (await NetMgr.it.send(CmdCode.FriendFind, { search, serverId })).list;
    this.sendNotification(CmdCode.FriendFind);
  }

  async sendFriendApply(players: net.CmdPlayerServerVO[], done?: () => void) {
    const { playerId: asked } = await NetMgr.it.send(CmdCode.FriendApply, { players });
    for (const each of this.recommended) if (asked.includes(each.baseInfo.playerId)) each.hadApplied = true;
    this.sendNotification(CmdCode.FriendApply);
    done?.();
    UIUtil.showTips('好友申请已发出');
  }

  async sendFriendApplyOpera(type: EApplyOpera, playerId = 0) {
    const { failPlayerId } = await NetMgr.it.send(CmdCode.FriendApplyOpera, { type, playerId });
    const applicants = this.lists[EFriendType.Apply];
    if (type === EApplyOpera.Accept || type === EApplyOpera.Reject) remove(applicants, playerId);
    else
      this.lists[EFriendType.Apply] = applicants.filter(
        ({ baseInfo }) => type === EApplyOpera.AcceptAll && failPlayerId.includes(baseInfo.playerId),
      );
    this.sendNotification(CmdCode.FriendApplyOpera);
  }

  /** To one friend, or to all. */
  async sendFriendSendGift(friendId?: number) {
    const { playerId: given } = await NetMgr.it.send(CmdCode.FriendSendGift, { playerId: friendId });
    for (const each of this.lists[EFriendType.Friend])
      if (given.includes(each.baseInfo.playerId)) each.canSendGift = false;
    UIUtil.showTips('送礼成功');
    this.sendNotification(CmdCode.FriendSendGift);
  }

  /** Takes one friend's gift (1), or all (2). */
  async sendFriendRewardGift(type: 1 | 2, friendId = 0) {
    const reply = await NetMgr.it.send(CmdCode.FriendRewardGift, { type, playerId: friendId });
    this.rewardGiftCount = reply.rewardGiftCount;
    if (!reply.reward.length) return;
    for (const each of this.lists[EFriendType.Friend])
      if (reply.playerId.includes(each.baseInfo.playerId)) each.canRewardGift = false;
    this.sendNotification(CmdCode.FriendRewardGift);
    showGains(reply.reward);
  }

  async sendOtherPlayerGeneral(targetId: number, done: (reply: Replies['1727']) => void) {
    done(await NetMgr.it.send(CmdCode.OtherPlayerGeneral, { targetId }));
  }
}

const find = (list: readonly Friend[], playerId: number) => list.find(({ baseInfo }) => baseInfo.playerId === playerId);

function remove(list: Friend[], playerId: number) {
  const index = list.findIndex(({ baseInfo }) => baseInfo.playerId === playerId);
  if (index >= 0) list.splice(index, 1);
}

const presentFirst = ({ baseInfo: one }: Friend, { baseInfo: other }: Friend) =>
  Number(other.online) - Number(one.online) || one.playerId - other.playerId;
