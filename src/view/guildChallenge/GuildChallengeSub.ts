import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { CommonProxy } from '#frame/values/CommonProxy';
import { openWindow } from '#frame/window/openWindow';
import { SubMediator } from '#frame/window/SubMediator';
import { GuildProxy } from '#guild/guild/GuildProxy';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { GuildChallengeProxy } from '#pvp/guildChallenge/GuildChallengeProxy';
import { GuildChallengeVO } from '#pvp/guildChallenge/GuildChallengeVO';
import { countDown } from '../common/countDown';
import { MonsterModelScript } from '../instance/boss/MonsterModelScript';
import { ofGuilds, ofMembers, rankText } from './ranks';

const { GUILD_BOSS_INIT, GUILD_BOSS_START, GUILD_BOSS_END } = net.CmdGuildBossStatus;
const colours = { soon: '#147b00', now: '#e10f0f' };
const nothing = '暂无';
const whole = 10_000;

/** How the guilds' challenge stands today, and the way to it. */
export class GuildChallengeSub extends SubMediator<mui.ui.guildChallenge.GuildChallengeSubUI> {
  static readonly NAME = 'GuildChallengeSub';
  protected override _atlasNames = ['res/atlas/ui/tower.atlas'];

  init() {
    this.viewComponent = new mui.ui.guildChallenge.GuildChallengeSubUI();
  }

  protected override reactions(): Reactions {
    const showStatus = () => this.showStatus();
    const showRanks = () => this.showRanks();
    return {
      [CmdCode.GuildChallengeInfo]: () => this.show(),
      [CmdCode.GuildChallengeStatusBc]: showStatus,
      [CmdCode.GuildChallengeLeave]: showStatus,
      [CmdCode.GuildChallengeRankInfo]: showRanks,
      [CmdCode.GuildChallengeRankInfoBc]: showRanks,
      [CmdCode.GuildExit]: () => this.show(),
    };
  }

  onInitUI() {
    const { btnReward, btnDetails, btnStart } = this.view;
    btnReward.on('click', () => openWindow('ChallengeRank'));
    btnDetails.on('click', () => this.forMembers(() => openWindow('BattleRank')));
    btnStart.on('click', () => this.forMembers(() => this.start()));
    this.show();
    CommonProxy.re.sendViewOpen(net.CmdViewDefine.guildChallenge);
    void GuildChallengeProxy.re.sendGuildChallengeInfo(); // the player has been told
  }

  override onClose() {
    CommonProxy.re.sendViewClose(net.CmdViewDefine.guildChallenge);
  }

  private forMembers(act: () => void) {
    if (GuildProxy.re.isHaveGuild()) act();
    else UIUtil.showTips('请先加入大船团');
  }

  private start() {
    const { ref } = this.record ?? {};
    if (ref) GuildChallengeProxy.re.enterGuildBoss(ref);
  }

  /** Whoever has no guild sees what the clock says. */
  private get record(): GuildChallengeVO | null {
    const { re } = GuildChallengeProxy;
    if (GuildProxy.re.isHaveGuild()) return re.getVO();
    const record = new GuildChallengeVO();
    record.setData({ refId: re.curRefId, hpRate: whole });
    const now = TimeUtil.serverTime;
    if (now >= record.startTime) record.status = now < record.endTime ? GUILD_BOSS_START : GUILD_BOSS_END;
    return record;
  }

  private show() {
    const { lblName, imgSk } = this.view;
    const { re } = GuildChallengeProxy;
    const { ref } = this.record ?? {};
    if (ref) {
      lblName.text = ref.name;
      imgSk.scale.set(1.5);
      UIUtil.regScript(imgSk, MonsterModelScript)?.flush('WorldBossMain', ref.bossMonster);
    }
    this.showStatus();
    this.showRanks();
    if (!re.getVO()) return;
    void re.sendGuildChallengeRankInfo(re.curRefId, ofGuilds);
    if (GuildProxy.re.isHaveGuild()) void re.sendGuildChallengeRankInfo(re.curRefId, ofMembers);
  }

  private showStatus() {
    const { record } = this;
    const { lblProg, panelHp, imgMaxHp, btnStart, lblTime, lblEnd, boxStatus } = this.view;
    countDown(lblTime, null);
    boxStatus.visible = !!record;
    if (!record) return;
    const { status, startTime, endTime } = record;
    lblProg.text = record.showHpRate;
    panelHp.width = imgMaxHp.width * record.hpRateDecimal;
    btnStart.disabled = status !== GUILD_BOSS_START;
    lblEnd.visible = status === GUILD_BOSS_END;
    btnStart.visible = lblTime.visible = !lblEnd.visible;
    const count = (until: number, suffix: string) =>
      countDown(lblTime, until, { text: `{0}${suffix}`, ended: `00:00:00${suffix}` });
    if (status === GUILD_BOSS_INIT) {
      lblTime.color = colours.soon;
      count(startTime, '后开启');
    } else if (status === GUILD_BOSS_START) {
      lblTime.color = colours.now;
      count(endTime, '后结束');
    } else boxStatus.visible = lblEnd.visible;
  }

  private showRanks() {
    const { lbl1, lbl2, lbl3 } = this.view;
    const record = GuildChallengeProxy.re.getVO();
    if (!GuildProxy.re.isHaveGuild()) {
      lbl1.text = '0';
      lbl2.text = lbl3.text = '未上榜';
      return;
    }
    const [guild, own] = [ofGuilds, ofMembers].map(type => record?.getMyRank(type) ?? null);
    const isAhead = !record || record.status === GUILD_BOSS_INIT;
    const place = (rank: net.CmdMyRankDataVO | null) => {
      if (!rank || isAhead) return nothing;
      return rank.myRank > 0 ? StrUtil.format('第{0}名', rankText(rank.myRank)) : '未上榜';
    };
    lbl1.text = StrUtil.brief(guild?.myScore ?? 0);
    lbl2.text = place(guild);
    lbl3.text = place(own);
  }
}
