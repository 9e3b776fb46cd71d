import type { Node } from '#engine/Node';
import { TweenUtil } from '#frame/animation/TweenUtil';
import { EAttrType } from '#frame/enums/EAttrType';
import { StrUtil } from '#frame/util/StrUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { TeamProxy } from '#guild/team/TeamProxy';
import { TeamRefMgr } from '#guild/team/TeamRefMgr';
import type { TeamLvRef } from '#guild/team/teamRefs';
import { AttrUtil } from '#hero/attr/AttrUtil';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { TeamSkillItem } from './item/TeamSkillItem';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    TeamSkillDialog: undefined;
  }
}

type Level = Node & mui.ui.team.TeamSkillDialogUI['uiCur'];

/** What the team has learned, what is still to come, and what its level gives beside the next one. */
export class TeamSkillDialog extends BaseMediator<mui.ui.team.TeamSkillDialogUI> {
  static readonly NAME = 'TeamSkillDialog';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.team.TeamSkillDialogUI();
  }

  protected override reactions(): Reactions {
    return { [CmdCode.TeamInfo]: () => this.show() };
  }

  onInitUI() {
    const { list } = this.view;
    list.itemRender = TeamSkillItem;
    list.renderHandler = (cell: TeamSkillItem, index) => cell.setData(list.getItem(index));
    this.show();
    TweenUtil.listFadeIn(this, list);
  }

  private show() {
    const { uiCur, uiNext, imgArrow, list } = this.view;
    const { team } = TeamProxy.re;
    list.array = TeamRefMgr.it.teamSkillRefs;
    const [now, next] = [0, 1].map(more => (team ? TeamRefMgr.it.getTeamLvRef(team.lv + more) : null));
    const hasNext = !!next?.attrs;
    uiCur.visible = !!team;
    uiNext.visible = imgArrow.visible = hasNext;
    if (now?.attrs) showLevel(uiCur, now);
    if (hasNext) showLevel(uiNext, next);
    else uiCur.centerX = 0;
  }
}

function showLevel({ lblLv, lblAttack, lblHp, lblNum }: Level, { lv, attrs, teamNum }: TeamLvRef) {
  const bonus = AttrUtil.getPropByStr(attrs);
  lblLv.text = `Lv.${lv}`;
  lblAttack.text = StrUtil.format('攻击+{0}', bonus.get(EAttrType.attack) ?? 0);
  lblHp.text = StrUtil.format('生命+{0}', bonus.get(EAttrType.hp) ?? 0);
  lblNum.text = StrUtil.format('人数{0}', teamNum);
}
