import { EInsType } from '#combat/enums';
import { TweenUtil } from '#frame/animation/TweenUtil';
import { EFnId } from '#frame/enums/EFnId';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { NotifyName } from '#frame/names/NotifyName';
import { Color } from '#frame/settings/colors';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { openWindow } from '#frame/window/openWindow';
import { SubMediator } from '#frame/window/SubMediator';
import { goodsObtainTip, showGoodsUseTip } from '#items/item/goodsTips';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { C_Player } from '#player/player/PlayerVO';
import { fn2bossType, WorldBossProxy } from '#pvp/worldBoss/WorldBossProxy';
import type { WorldBossVO } from '#pvp/worldBoss/WorldBossVO';
import { VipProxy } from '#shop/vip/VipProxy';
import { countDown } from '../common/countDown';
import { JoinServerScript } from '../common/JoinServerScript';
import { RuleTipsScript } from '../common/RuleTipsScript';
import { showLoot } from '../common/showLoot';
import type { WbItem } from './item/WbItem';
import { WbSpineScript } from './WbSpineScript';

/** `SystemDescRef`: where all fight for one, and where they fight for him. */
const rules = { shared: 20005, neutral: 20013 };
const withToken: number[] = [EFnId.WorldBoss, EFnId.WorldBossRemote];

/** One kind of bosses: who is there, what he leaves, and the way to him. One page serves all kinds. */
export class WorldBossSub extends SubMediator<mui.ui.worldBoss.WorldBossSubUI> {
  static readonly NAME = 'WorldBossSub';
  private chosen: WorldBossVO | null = null;
  /** The list that comes next chooses for the player. */
  private mustChoose = false;
  private hasFadedIn = false;

  init() {
    this.viewComponent = new mui.ui.worldBoss.WorldBossSubUI();
  }

  protected override reactions(): Reactions {
    const ask = () => this.ask();
    return {
      [CmdCode.WorldBossInfo]: () => this.fill(),
      [CmdCode.WorldBossChangeBc]: () => this.fill(),
      [CmdCode.PlayerInfoBc]: () => this.view.listBoss.refresh(),
      [NotifyName.ItemsUpdate]: () => this.showCost(),
      [CmdCode.VipMultiRewardSet]: () => this.showCost(),
      [NotifyName.MapInsClose]: () => this.showEnter(),
      [NotifyName.MapInsInitError]: ask,
      [CmdCode.WorldBossLeave]: ask,
      [CmdCode.WorldBossEndBc]: ask,
    };
  }

  onInitUI() {
    const { listBoss, btnEnter, btnReward, btnLog, btnCrb, btnVipSetting, imgAdd, imgTips, imgTips3 } = this.view;
    listBoss.renderHandler = (cell: WbItem, index) =>
      cell.setData(listBoss.getItem(index), index === listBoss.selectedIndex);
    listBoss.selectHandler = index => this.choose(Math.max(0, index));
    btnEnter.on('click', () => {
      if (this.chosen) WorldBossProxy.re.challengeWorldBoss(this.chosen);
      else UIUtil.showTips('暂不可挑战');
    });
    btnReward.on('click', () => this.chosen?.rewardGroup && openWindow('WbPrize', this.chosen.rewardGroup));
    btnLog.on('click', () => this.chosen && openWindow('WbPrizeLog', this.chosen.subActivityId));
    btnCrb.on('click', () => openWindow('WbCrb'));
    btnVipSetting.on('click', () => openWindow('VipSetting', EInsType.WorldBoss));
    imgAdd.on('click', () => {
      const token = ItemFactory.it.refId2Item(EItemRefId.WorldBossToken);
      if (token.getBagCount() > 0) showGoodsUseTip(token);
      else goodsObtainTip(token);
    });
    UIUtil.regScript(imgTips, RuleTipsScript)?.setRuleId(rules.shared);
    UIUtil.regScript(imgTips3, RuleTipsScript)?.setRuleId(rules.neutral);
  }

  private get isNeutral(): boolean {
    return WorldBossProxy.re.isNeutrality(fn2bossType.indexOf(this.fnId ?? 0) + 1);
  }

  override byTabChanged() {
    const { isNeutral, view } = this;
    this.chosen = null;
    this.mustChoose = true;
    view.btnCrb.visible = view.imgTips3.visible = isNeutral;
    view.btnVipSetting.visible = view.imgTips.visible = !isNeutral;
    UIUtil.regScript(view.joinServer, JoinServerScript)?.flush(WorldBossProxy.re.serverIds);
    this.fill(); // what is known already
    this.mustChoose = true;
    this.ask();
  }

  private ask() {
    void WorldBossProxy.re.sendWorldBossTypeInfo(this.fnId ?? 0); // the player has been told
  }

  // ---- the list

  private fill() {
    const { listBoss, imgAdd } = this.view;
    const bosses = WorldBossProxy.re.getWorldBossByFnId(this.fnId ?? 0);
    imgAdd.visible = withToken.includes(this.fnId ?? 0);
    listBoss.array = bosses;
    if (!bosses.length) return this.choose(0);
    if (this.mustChoose) {
      this.mustChoose = false;
      const index = defaultOf(bosses);
      if (listBoss.selectedIndex === index) this.choose(index);
      else listBoss.selectedIndex = index;
      listBoss.scrollTo(index);
    } else this.choose(Math.max(0, listBoss.selectedIndex));
    if (this.hasFadedIn) return;
    this.hasFadedIn = true;
    TweenUtil.listFadeIn(this, listBoss);
  }

  private choose(index: number) {
    const { uiBoss, listReward, listBoss } = this.view;
    const boss: WorldBossVO | null = listBoss.getItem(index) ?? null;
    this.chosen = boss;
    UIUtil.regScript(uiBoss, WbSpineScript)?.flush(boss);
    showLoot(listReward, boss?.wbInsRef?.dropReward ?? '');
    listBoss.refresh();
    this.showCost();
    this.showEnter();
  }

  // ---- the way to him

  private showCost() {
    const { lblCount, btnEnter } = this.view;
    const cost = ItemFactory.it.key2Item(this.chosen?.wbSubRef?.cost ?? '');
    const multiple = this.isNeutral ? 1 : VipProxy.re.getVipMultiTimes(EInsType.WorldBoss);
    if (!this.isNeutral) {
      countDown(btnEnter.caption, null);
      btnEnter.label = StrUtil.format('{0}倍进入', multiple);
    }
    lblCount.visible = !!cost;
    if (!cost) return;
    const [held, need] = [cost.getBagCount(), cost.count * multiple];
    lblCount.text = `${held}/${need}`;
    lblCount.color = held >= need ? Color.Green1 : Color.Red;
  }

  /** Whoever comes from a neutral boss must wait before the next try, and sees for how long. */
  private showEnter() {
    const { btnEnter } = this.view;
    const { chosen } = this;
    const rest = () => {
      btnEnter.gray = !chosen?.canChallenge;
    };
    rest();
    if (!this.isNeutral) return;
    const wait = chosen?.getReEnterCd() ?? 0;
    btnEnter.gray ||= wait > 0;
    countDown(btnEnter.caption, TimeUtil.serverTime + Math.max(0, wait), { ended: '进入', onEnd: rest });
  }
}

/** The strongest one that lets the player in. */
function defaultOf(bosses: readonly WorldBossVO[]): number {
  const isFit = ({ wbSubRef }: WorldBossVO) =>
    !!wbSubRef && wbSubRef.lv <= C_Player.level && wbSubRef.vip <= C_Player.vipLevel;
  return Math.max(0, bosses.findLastIndex(isFit));
}
