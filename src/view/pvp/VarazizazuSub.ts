import { clock } from '#engine/clock';
import { EFnId } from '#frame/enums/EFnId';
import { Second } from '#frame/settings/ClientConst';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { openWindow } from '#frame/window/openWindow';
import { SubMediator } from '#frame/window/SubMediator';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { spend } from '#net/spend';
import { campBattleOf } from '#pvp/camps/campBattles';
import { ArenaLineupScript } from '../arena/script/ArenaLineupScript';
import { JoinServerScript } from '../common/JoinServerScript';
import { RuleTipsScript } from '../common/RuleTipsScript';

const [enough, none] = ['#ffde00', '#ff0000'];

/** The way into a battle of camps: one's team, one's record, and the search for others. */
export class VarazizazuSub extends SubMediator<mui.ui.pvp.VarazizazuSubUI> {
  static readonly NAME: string = 'VarazizazuSub';
  protected readonly mode: number = EFnId.Varazizazu;

  init() {
    this.viewComponent = new mui.ui.pvp.VarazizazuSubUI();
  }

  protected get battle() {
    return campBattleOf(this.mode);
  }

  protected override reactions(): Reactions {
    return { [this.battle.mode.codes.Info]: () => this.draw() };
  }

  onInitUI() {
    const { battle, mode, view } = this;
    const { vo } = battle;
    UIUtil.regScript(view.uiFightList, ArenaLineupScript)?.flush(mode);
    view.lblTips.text = vo.cfgRef.desc;
    UIUtil.regScript(view.imgRule, RuleTipsScript)?.setRuleId(vo.cfgRef.ruleId);
    view.btnMatch.on('click', this.match, this);
    view.btnLog.on('click', () => openWindow('VarazizazuRecordDialog', mode));
    view.btnReward.on('click', () => openWindow('VarazizazuRewardDialog', mode));
    this.draw();
    const crew = GeneralProxy.re.getGenerals(true).map(({ generalId }) => generalId);
    if (!vo.fightList.length && crew.length) void battle.setFight(crew);
  }

  private draw() {
    const { vo } = this.battle;
    const { joinServer, lblTotal, lblWin, lblRate, lblCount, btnMatch } = this.view;
    UIUtil.regScript(joinServer, JoinServerScript)?.flush(vo.serverList);
    lblTotal.text = vo.joinCount;
    lblWin.text = vo.winCount;
    lblRate.text = vo.winRate;
    lblCount.text = vo.canEnterCount;
    lblCount.color = vo.canEnterCount > 0 ? enough : none;
    btnMatch.gray = vo.matchNotOpen;
    btnMatch.label = vo.matchNotOpen ? '活动未开启' : vo.isMatching ? '取消匹配' : '匹配进入';
    if (vo.matchNotOpen || vo.isMatching) clock.loop(Second, this, this.tick);
    this.tick();
  }

  /** How long he looks for others already, or until when nobody can. */
  private tick() {
    const { startTime, isMatching, matchStartTime } = this.battle.vo;
    const now = TimeUtil.serverTime;
    const { lblMatchTime } = this.view;
    lblMatchTime.text = '';
    if (isMatching) {
      if (now > startTime) lblMatchTime.text = TimeUtil.leftTime1(now - startTime, 'mm:ss');
    } else if (matchStartTime > now) {
      const left = matchStartTime - now;
      const pattern = left >= TimeUtil.oneDayMs ? 'D天HH:mm:ss' : 'HH:mm:ss';
      lblMatchTime.text = StrUtil.format('{0}后开启', TimeUtil.leftTime(left, pattern));
    } else clock.clear(this, this.tick);
  }

  private match() {
    const { battle } = this;
    const { vo } = battle;
    const { btnMatch } = this.view;
    if (btnMatch.gray) UIUtil.showTips(String(btnMatch.label));
    else
      void spend(btnMatch, () => {
        if (vo.isMatching) return battle.sendMatchCancel();
        return vo.reconnect ? battle.reconnect(true) : battle.match();
      });
  }
}
