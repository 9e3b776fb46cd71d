import { tween } from '#engine/tween/Tween';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { SubMediator } from '#frame/window/SubMediator';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { MonthCardProxy } from '#shop/monthCard/MonthCardProxy';
import { MonthlyCardPanel } from './MonthlyCardPanel';

const pathOf = (card: number) => RPPathMgr.p2(RPPathMgr.prePath(EFnId.MonthCard), card);

/** Two cards that last a month; both may run at once. */
export class MonthlyCardSub extends SubMediator<mui.ui.activity.monthlyCard.MonthlyCardSubUI> {
  static readonly NAME = 'MonthlyCardSub';
  private panels: MonthlyCardPanel[] = [];

  init() {
    this.viewComponent = new mui.ui.activity.monthlyCard.MonthlyCardSubUI();
  }

  protected override reactions(): Reactions {
    const show = () => this.show();
    return { [NotifyName.MonthCardUpdate]: show, [CmdCode.MonthlyCardInfo]: show };
  }

  onInitUI() {
    const { uiCard1, uiCard2 } = this.view;
    const { CzMonthCard, ZzMonthCard } = MonthCardProxy.re.nMonthType;
    this.panels = [new MonthlyCardPanel(uiCard1, CzMonthCard), new MonthlyCardPanel(uiCard2, ZzMonthCard)];
    RPMgr.setNode(uiCard1.btnPur, pathOf(CzMonthCard));
    RPMgr.setNode(uiCard2.btnPur, pathOf(ZzMonthCard));
  }

  override byTabChanged() {
    this.show();
    this.enter();
    for (const panel of this.panels) panel.showTween();
  }

  private show() {
    for (const panel of this.panels) panel.setData();
  }

  /** The cards come in from the right edge of the screen. */
  private enter() {
    const { boxTop, uiCard1, uiCard2 } = this.view;
    boxTop.scale.set(0);
    tween(boxTop, { scaleX: 1, scaleY: 1 }, 200, { replace: true });
    for (const [card, x] of [
      [uiCard1, 18],
      [uiCard2, 376],
    ] as const) {
      card.x = this.view.width;
      tween(card, { x }, 110, { replace: true });
    }
  }

  override onClose() {
    for (const card of Object.values(MonthCardProxy.re.nMonthType)) RPMgr.removeNode(pathOf(card));
  }
}
