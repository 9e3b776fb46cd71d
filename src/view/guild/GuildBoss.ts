import { tween } from '#engine/tween/Tween';
import { EAttrType } from '#frame/enums/EAttrType';
import { EFnId } from '#frame/enums/EFnId';
import { SysLog } from '#frame/log/loggers';
import { MonsterRefMgr } from '#frame/tables/MonsterRefMgr';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { openWindow } from '#frame/window/openWindow';
import type { GuildBossVO } from '#guild/guild/GuildBossVO';
import { GuildProxy } from '#guild/guild/GuildProxy';
import { GuildRefMgr } from '#guild/guild/GuildRefMgr';
import type { GuildBossInsRef } from '#guild/guild/guildRefs';
import { AttrUtil } from '#hero/attr/AttrUtil';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import { net } from '#protocol';
import { countDown } from '../common/countDown';
import { showBeast } from './showBeast';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    GuildBoss: undefined;
  }
}

/** From how deep a beast comes up when it is called, in pixels and ms. */
const [depth, rise] = [200, 500];
/** The chosen poster stands out by so much. */
const lift = 10;

/** A beast that can be called. */
export class GuildBossItem extends mui.ui.guild.GuildBossItemUI {
  update({ difficulty, bossMonster }: GuildBossInsRef, isChosen: boolean) {
    this.lblDifficulty.text = StrUtil.format('难度{0}', difficulty);
    this.lblName.text = MonsterRefMgr.it.getMonsterRef(bossMonster)?.name ?? '';
    this.y = isChosen ? -lift : 0;
    showBeast(this.imgIcon, bossMonster);
  }
}

/** The guild's hunt: whoever leads it calls a beast, and then all go after it. */
export class GuildBoss extends BaseMediator<mui.ui.guild.GuildBossUI> {
  static readonly NAME = 'GuildBoss';
  static readonly fnId = EFnId.GuildBoss;

  /** Whom the button is about; 0 for nobody. */
  private groupId = 0;
  private isCalling = false;

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.guild.GuildBossUI();
  }

  protected override reactions(): Reactions {
    const show = () => this.show();
    return {
      [CmdCode.GuildInfo]: show,
      [CmdCode.GuildBossInfo]: show,
      [CmdCode.GuildBossSummon]: () => {
        this.show();
        const { imgModel } = this.view;
        const { y } = imgModel;
        imgModel.y = y + depth;
        tween(imgModel, { y }, rise);
      },
      [CmdCode.GuildBossStatusBc]: () => {
        this.show();
        void GuildProxy.re.sendGuildBossInfo(); // how many calls are left is not part of the news
      },
      [CmdCode.GuildMemberTypeBc]: show, // he may call one now, or no more
      [CmdCode.GuildExit]: () => this.destroy(),
    };
  }

  onInitUI() {
    const { btn, btnReward, listBoss, imgList, imgBoss } = this.view;
    imgList.visible = imgBoss.visible = false; // until one knows
    listBoss.itemRender = GuildBossItem;
    listBoss.renderHandler = (cell: GuildBossItem, index) =>
      cell.update(listBoss.getItem(index), index === listBoss.selectedIndex);
    listBoss.selectHandler = index => {
      this.groupId = listBoss.getItem(index)?.groupId ?? 0;
      listBoss.renderItems();
    };
    btn.on('click', () => this.act());
    btnReward.on('click', () => openWindow('GuildBossReward'));
    void GuildProxy.re.sendGuildBossInfo(); // the player has been told
  }

  private get canSummon(): boolean {
    const { re } = GuildProxy;
    return re.isAdmin() && (re.getGuildBossVO()?.canSummonStatus() ?? true);
  }

  private show() {
    const { re } = GuildProxy;
    if (!re.isHaveGuild()) return;
    const { lblNum, lblRewardNum, imgList, imgBoss, btn } = this.view;
    const { challengeBossTimes } = GuildRefMgr.it.getGuildConfigRef();
    lblNum.text = challengeBossTimes - re.getSummonBossCount();
    lblRewardNum.text = challengeBossTimes - re.getBossRewardCount();
    const { canSummon } = this;
    const isNew = canSummon && !imgList.visible;
    imgList.visible = canSummon;
    imgBoss.visible = !canSummon;
    if (isNew) this.showList();
    else if (!canSummon) this.showBoss(re.getGuildBossVO());
    btn.gray = !canSummon && !this.groupId;
    RPMgr.setIcon(this.isCalling, btn);
  }

  private showList() {
    const { listBoss } = this.view;
    listBoss.selectedIndex = -1;
    listBoss.array = GuildRefMgr.it.getGuildBossRefs();
    if (listBoss.array.length) listBoss.selectedIndex = 0;
    else this.groupId = 0;
  }

  private showBoss(boss: GuildBossVO | null) {
    const { imgModel, imgNone, imgProg, lblTips, lblDifficulty, lblTime, lblStatus, lblName } = this.view;
    const ref = boss?.canBattleStatus() && boss.startSummonTime > 0 ? boss.getRef() : null;
    this.groupId = ref?.groupId ?? 0;
    imgProg.visible = false;
    imgModel.visible = !!ref;
    imgNone.visible = lblTips.visible = !ref;
    countDown(lblTime, null);
    lblDifficulty.text = lblStatus.text = '';
    lblName.text = '风平浪静';
    if (!boss || !ref) return;
    lblDifficulty.text = StrUtil.format('难度{0}', ref.difficulty);
    lblName.text = MonsterRefMgr.it.getMonsterRef(ref.bossMonster)?.name ?? '';
    showBeast(imgModel, ref.bossMonster);
    this.showLife(boss.lessHp, ref.bossMonster);
    this.showTime(boss);
  }

  private showLife(left: number, monsterId: number) {
    const { imgProg, prog, lblProg } = this.view;
    const most = AttrUtil.getPropByStr(MonsterRefMgr.it.getMonsterRef(monsterId)?.attrs ?? '').get(EAttrType.hp) ?? 0;
    const rate = most ? left / most : 0;
    prog.width = imgProg.width * Math.min(1, rate);
    lblProg.text = `${StrUtil.toFixed(rate * 100, 2)}%`;
  }

  private showTime({ status, fightStartTime, fightEndTime }: GuildBossVO) {
    const { lblStatus, lblTime } = this.view;
    const isPreparing = status === net.CmdGuildBossStatus.GUILD_BOSS_PREPARE;
    const end = isPreparing ? fightStartTime : fightEndTime;
    lblStatus.text = isPreparing ? '准备中...' : '讨伐中...';
    if (end <= TimeUtil.serverTime) return SysLog.error('Guild Boss Status Error!!!');
    const text = '倒计时: {0}';
    countDown(lblTime, end, { text, ended: StrUtil.format(text, TimeUtil.leftTime(0)) });
    this.isCalling = true;
  }

  private act() {
    const { re } = GuildProxy;
    if (this.canSummon) {
      const { challengeBossTimes } = GuildRefMgr.it.getGuildConfigRef();
      if (challengeBossTimes <= re.getSummonBossCount()) return UIUtil.showTips('次数不足');
      void spend(this.view.btn, () => re.sendGuildBossSummon(this.groupId));
    } else if (!this.groupId) UIUtil.showTips('船长未开启讨伐');
    else if (re.enterGuildBoss(this.groupId)) this.destroy();
  }
}
