import { clock } from '#engine/clock';
import type { PointerEvent } from '#engine/Pointer';
import { NotifyName } from '#frame/names/NotifyName';
import { GeneralRefMgr } from '#frame/tables/GeneralRefMgr';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { ClickEffectScript } from '../common/ClickEffectScript';
import { goodsOf } from '../common/goodsOf';
import { pay } from '../common/pay';
import { showCost } from '../common/showCost';
import { HeroSub } from './HeroSub';
import { showMilestones } from './MilestoneItem';

/** Whoever lets go of the button after a last rise need not be told why it was the last; ms. */
const afterglow = 700;

/** How a hero gains levels: each costs what the row of his present level says, and some ask for a star. */
export class LevelSub extends HeroSub<mui.ui.general.LevelSubUI> {
  static readonly NAME = 'LevelSub';
  /** By a finger that stayed on the button. */
  private risen = Number.NEGATIVE_INFINITY;

  init() {
    this.viewComponent = new mui.ui.general.LevelSubUI();
  }

  protected override reactions(): Reactions {
    return { [NotifyName.GeneralSwitch]: () => this.show(), [CmdCode.GeneralUpdateBc]: () => this.show() };
  }

  onInitUI() {
    const { btnLevel } = this.view;
    btnLevel.on('click', (event?: PointerEvent) => this.rise(!event));
    this.view.btnGet.on('click', () => this.tellHowToWin());
    this.show();
  }

  /** False when a finger that stays on the button has nothing more to do. */
  private rise(isHeld: boolean): boolean {
    const { btnLevel } = this.view;
    const { generalId } = this.hero;
    const cost = goodsOf(this.hero.getLvRef()?.cost);
    if (!cost.length) return false; // a row without a price is not for sale
    const canRise = btnLevel.visible && cost.every(item => item.isEnough());
    if (canRise && isHeld) this.risen = clock.now;
    if (!canRise && clock.now - this.risen < afterglow) return false;
    void pay(btnLevel, cost, () => GeneralProxy.re.sendGeneralUpgradeLevel(generalId));
    return canRise;
  }

  private show() {
    const { view, hero } = this;
    UIUtil.regScript(view.btnLevel, ClickEffectScript)!.keepClicking = true;
    const rows = GeneralRefMgr.it.getGeneralLvRefs(hero.generalId);
    showMilestones(
      view.list,
      rows.map(({ lv, desc }) => ({ mark: lv, desc })),
      hero.level,
    );
    this.showValues();
    const [now, next] = [hero.getLvRef(), hero.getNextLvRef()];
    const canGrow = hero.isHave() && !hero.isMaxLv();
    const needsStar = canGrow && next!.star > hero.star;
    view.btnGet.visible = !hero.isHave();
    view.lblMax.visible = hero.isHave() && !canGrow;
    view.lblLock.visible = needsStar;
    view.btnLevel.visible = canGrow && !needsStar;
    view.boxNextLv.visible = canGrow;
    showCost(view.listCost, canGrow && !needsStar ? now!.cost : null, view.btnLevel);
    if (!canGrow) return;
    view.lblNextLv.text = `LV.${next!.lv}`;
    view.lblLock.text = StrUtil.format('{0}星后可升级', next!.star);
    this.showGains(`+${next!.attack - now!.attack}`, `+${next!.hp - now!.hp}`);
  }
}
