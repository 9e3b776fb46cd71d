import { DaySignInProxy } from '#activity/daySignIn/DaySignInProxy';
import { TweenUtil } from '#frame/animation/TweenUtil';
import { EFnId } from '#frame/enums/EFnId';
import { UIUtil } from '#frame/ui/UIUtil';
import { SubMediator } from '#frame/window/SubMediator';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import type { DaySigninItem } from './DaySigninItem';

/** Rows above the present day that stay in sight. */
const before = 4;

/** The daily sign-in. */
export class DaySigninSub extends SubMediator<mui.ui.activity.daySignin.DaySigninSubUI> {
  static readonly NAME = 'DaySigninSub';

  init() {
    this.viewComponent = new mui.ui.activity.daySignin.DaySigninSubUI();
  }

  protected override reactions(): Reactions {
    const show = () => this.show();
    return { [CmdCode.DaySignInInfo]: show, [CmdCode.DaySignInReward]: show, [CmdCode.DaySignInBc]: show };
  }

  private get path(): string {
    return RPPathMgr.p2(RPPathMgr.prePath(EFnId.DaySignin), RPPathMgr.ComBtn);
  }

  onInitUI() {
    const { list, btnGo } = this.view;
    list.renderHandler = (cell: DaySigninItem) => cell.setData(cell.dataSource as never);
    btnGo.on('click', this.sign, this);
    RPMgr.setNode(btnGo, this.path);
    void DaySignInProxy.re.sendSkillInfo();
  }

  override byTabChanged() {
    TweenUtil.listFadeIn(this, this.view.list);
  }

  private show() {
    const record = DaySignInProxy.re.getDaySignlnVO();
    if (!record) return;
    const { list, btnGo } = this.view;
    const refs = record.getDaySignInRefs();
    list.array = refs;
    btnGo.label = record.signCount === 1 ? '再签一次' : '签到';
    btnGo.gray = record.signCount >= 2;
    list.scrollTo(Math.max(0, refs.findIndex(({ day }) => day === record.days.length) - before));
  }

  private sign() {
    const record = DaySignInProxy.re.getDaySignlnVO();
    if (!record) return;
    if (record.signCount >= 2) UIUtil.showTips('今日已签到');
    else if (record.signCount === 1 && !record.pay) UIUtil.showTips('当天充值任意一笔即可再领一次');
    else void spend(this.view.btnGo, () => DaySignInProxy.re.sendDaySignInReward());
  }

  override onClose() {
    RPMgr.removeNode(this.path);
  }
}
