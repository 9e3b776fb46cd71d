import { EFnId } from '#frame/enums/EFnId';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { GuildGroupBuyProxy } from '#guild/groupBuy/GuildGroupBuyProxy';
import { ItemFactory } from '#items/item/ItemFactory';
import { ItemProxy } from '#items/item/ItemProxy';
import { CmdCode } from '#net/CmdCode';
import type { Checks } from '#player/redpoint/Checks';
import { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import { RPCheckFn } from '#player/redpoint/RPCheckFn';
import { RPCtrlCollectVO } from '#player/redpoint/RPCtrlCollectVO';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { GuildProxy } from './GuildProxy';
import { GuildRefMgr } from './GuildRefMgr';

const { p2, p3, prePath, ComBtn } = RPPathMgr;

/** Where the applications' button shines, and both tabs of the yard. */
export const applyPath = () => p3(prePath(EFnId.GuildInfo), 0, 'Apply');
const buildPath = () => p3(prePath(EFnId.GuildConstruct), 0, GuildRefMgr.it.getGuildBuildRefs()[0]?.refId ?? 0);
const skillPath = () => p3(prePath(EFnId.GuildConstruct), 1, ComBtn);
const bossPath = () => p2(prePath(EFnId.GuildBoss), ComBtn);
const groupBuyPath = () => prePath(EFnId.GuildGroupBuy);

/** What calls a member: applicants, a free donation, the day's chests, a skill, the boss, the pack of many. */
export class RPGuildCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPGuildCtrl';
  static readonly checks: Checks<RPGuildCtrl> = {
    throttle: { news: [CmdCode.GuildCreate, CmdCode.GuildExit, CmdCode.GuildExitBc, CmdCode.GuildJoinBc] },
    throttleInfo: {
      news: [CmdCode.GuildApplyBc, CmdCode.GuildProcessApply, CmdCode.GuildMemberTypeBc, CmdCode.GuildApplyList],
    },
    throttleBuild: {
      news: [
        CmdCode.GuildConstruct,
        CmdCode.GuildConstructBoxReward,
        CmdCode.GuildChangeBaseInfoBc,
        CmdCode.GuildConstructInfo, // a new day
      ],
    },
    throttleSkill: {
      news: [CmdCode.GuildSkillLevelUp, CmdCode.GuildChangeBaseInfoBc], // a guild that has grown teaches more
      items: [EItemRefId.GuildContribute],
    },
    throttleGroupBuy: { news: [CmdCode.GuildGroupBuyInfo] },
    throttleBoss: { news: [CmdCode.GuildBossStatusBc] },
  };

  private readonly infoFn = new RPCheckFn(this, EFnId.GuildInfo, check => {
    check.toggle(GuildProxy.re.isHaveGuild() && GuildProxy.re.getApplies().length > 0, applyPath());
  });
  /** Its two points are decided one by one. */
  private readonly constructFn = new RPCheckFn(this, EFnId.GuildConstruct, () => {});
  private readonly bossFn = new RPCheckFn(this, EFnId.GuildBoss, check => {
    const { re } = GuildProxy;
    check.toggle(re.isHaveGuild() && !!re.getGuildBossVO()?.canBattleStatus(), bossPath());
  });
  private readonly groupBuyFn = new RPCheckFn(this, EFnId.GuildGroupBuy, check => {
    const { isOpen, takeUnlock, isGainReward } = GuildGroupBuyProxy.re;
    check.toggle(isOpen && takeUnlock && !isGainReward, groupBuyPath());
  });

  override init() {
    void GuildProxy.re.sendGuildInfo().then(() => this.throttle());
  }

  override collect(): RPCtrlCollectVO {
    const wiring = new RPCtrlCollectVO(true);
    for (const checker of this.checkers) wiring.uiFnOpen![checker.fnId] = () => checker.throttle();
    return wiring;
  }

  /** Whoever has a guild asks for all that calls him; nothing of one that he has left goes on shining. */
  override throttle() {
    const { re } = GuildProxy;
    if (this.isStopped) return;
    if (!re.isHaveGuild()) {
      for (const path of [applyPath(), buildPath(), skillPath(), bossPath(), groupBuyPath()]) RPMgr.hide(path);
      RPMgr.removeAllChildNode(prePath(EFnId.Guild));
      RPMgr.hide(prePath(EFnId.Guild));
      return;
    }
    if (re.isAdmin()) void re.sendGuildApplyList().then(() => this.throttleInfo());
    void GuildGroupBuyProxy.re.sendGroupBuyInfo().then(() => this.throttleGroupBuy());
    void re.sendGuildConstructInfo().then(() => this.throttleBuild());
    void re.sendGuildSkillList().then(() => this.throttleSkill());
    void re.sendGuildBossInfo().then(() => this.throttleBoss());
  }

  throttleInfo() {
    this.infoFn.throttle();
  }

  throttleGroupBuy() {
    this.groupBuyFn.throttle();
  }

  throttleBoss() {
    this.bossFn.throttle();
  }

  throttleBuild() {
    this.constructFn.delayFrameMethod(this.checkBuild);
  }

  throttleSkill() {
    this.constructFn.delayFrameMethod(this.checkSkill);
  }

  /** The free way to give is left, or a chest can be opened. */
  private readonly checkBuild = () => {
    const [first] = GuildRefMgr.it.getGuildBuildRefs();
    const info = GuildProxy.re.getGuildInfoVO();
    const isFree = !!first && ItemFactory.it.key2Item(first.costItem)?.count === 0;
    const canGive = isFree && GuildProxy.re.getConstructCount(first.refId) < first.maxPrayTimes;
    this.toggle(!!info && (canGive || info.getBuildReceive()), buildPath());
  };

  /** Some skill can be raised and paid. */
  private readonly checkSkill = () => {
    const info = GuildProxy.re.getGuildInfoVO();
    const held = ItemProxy.re.getCount(EItemRefId.GuildContribute);
    const canLearn = GuildRefMgr.it.getGuildSkillRefs().some(({ refId, maxLevel }) => {
      const level = GuildProxy.re.getGuildSkillLevel(refId);
      const cost = GuildRefMgr.it.getGuildSkillLevelRef(refId, level)?.cost;
      const limit = GuildRefMgr.it.getGuildSkillLevelLimitRef(refId, info?.level ?? 0)?.maxLevel ?? 0;
      return !!cost && level < Math.min(maxLevel, limit) && held >= (ItemFactory.it.key2Item(cost)?.count ?? 0);
    });
    this.toggle(!!info && canLearn, skillPath());
  };
}
