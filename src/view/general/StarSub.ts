import { NotifyName } from '#frame/names/NotifyName';
import { GeneralRefMgr } from '#frame/tables/GeneralRefMgr';
import { UIUtil } from '#frame/ui/UIUtil';
import { AttrRefMgr } from '#hero/attr/AttrRefMgr';
import { AttrUtil } from '#hero/attr/AttrUtil';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { pay } from '../common/pay';
import { showCost } from '../common/showCost';
import { HeroSub } from './HeroSub';
import { showMilestones } from './MilestoneItem';

/** How a hero gains stars. The values are what his stars add. */
export class StarSub extends HeroSub<mui.ui.general.StarSubUI> {
  static readonly NAME = 'StarSub';

  init() {
    this.viewComponent = new mui.ui.general.StarSubUI();
  }

  protected override reactions(): Reactions {
    return { [NotifyName.GeneralSwitch]: () => this.show(), [CmdCode.GeneralUpdateBc]: () => this.show() };
  }

  onInitUI() {
    const { btnStar } = this.view;
    btnStar.on('click', () => {
      const { generalId } = this.hero;
      const cost = this.hero.getStarRef()?.cost;
      if (cost) void pay(btnStar, cost, () => GeneralProxy.re.sendGeneralStar(generalId));
    });
    this.view.btnGet.on('click', () => this.tellHowToWin());
    this.show();
  }

  private show() {
    const { view, hero } = this;
    const rows = GeneralRefMgr.it.getGeneralStarRefs(hero.generalId);
    showMilestones(
      view.list,
      rows.map(({ star, desc }) => ({ mark: star, desc })),
      hero.star,
      true,
    );
    const now = hero.getStarRef();
    const next = hero.isHave() ? hero.getNextStarRef() : null;
    view.btnGet.visible = !hero.isHave();
    view.lblMax.visible = hero.isHave() && !next;
    view.btnStar.visible = view.boxNextStar.visible = !!next;
    UIUtil.showStar(view.uiStar, hero.star);
    if (next) UIUtil.showStar(view.uiNextStar, next.star);
    showCost(view.listCost, next && now?.cost, view.btnStar);
    const attributes = AttrUtil.getPropByStr(now?.attrs);
    const [attack = 0, hp = 0] = AttrUtil.getPropDescArr2(attributes).map(([, value, id]) =>
      AttrRefMgr.it.getAttrRef(id)?.percent ? value.replace('+', '') : attributes.get(id)!,
    );
    this.showHead(attack, hp);
    if (!next) return;
    const gains = AttrUtil.getPropDiff(AttrUtil.getPropByStr(next.attrs), attributes);
    const [attackAdd, hpAdd] = AttrUtil.getPropDescArr2(gains).map(([, value]) => value);
    this.showGains(attackAdd, hpAdd);
  }
}
