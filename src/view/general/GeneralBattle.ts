import { TweenUtil } from '#frame/animation/TweenUtil';
import { EGeneralItemType } from '#frame/enums/client';
import { BaseMediator } from '#frame/window/BaseMediator';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import { GeneralVO } from '#hero/general/GeneralVO';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { MapFacade } from '#world/facade/MapFacade';
import { fitList } from '../common/fitWindow';
import { GeneralItem } from './GeneralItem';

interface Change {
  /** The hero named below takes the place of one of the line-up; else one from outside takes his. */
  isReplaceFight: boolean;
  replaceGeneralId: number | null;
}

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    GeneralBattle: Change;
  }
}

const guideTarget = '10';
const roomForWords = 320;

/** Chooses who steps into the line-up, or who makes room. */
export class GeneralBattle extends BaseMediator<mui.ui.general.GeneralBattleUI, Change> {
  static readonly NAME = 'GeneralBattle';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.general.GeneralBattleUI();
  }

  protected override reactions(): Reactions {
    return { [CmdCode.GeneralFight]: () => this.destroy() };
  }

  onInitUI() {
    const { list } = this.view;
    const choose = (data: unknown) => this.choose((data as GeneralVO).generalId);
    list.itemRender = GeneralItem;
    list.renderHandler = (card: GeneralItem) => {
      card.clickHandler = choose;
      card.update(EGeneralItemType.None);
    };
    list.array = GeneralProxy.re.getGenerals(this._args.isReplaceFight).sort(GeneralVO.sortFn);
    this.view.lblNone.visible = !list.length;
    fitList(this.view, list, roomForWords);
    TweenUtil.listFadeIn(this, list);
  }

  private choose(chosen: number) {
    const { isReplaceFight, replaceGeneralId: named } = this._args;
    if (named && !MapFacade.it.canUpDownGeneral()) return;
    const request = () =>
      isReplaceFight
        ? GeneralProxy.re.sendGeneralFight(named!, chosen)
        : GeneralProxy.re.sendGeneralFight(chosen, named ?? undefined);
    void spend('line-up', request);
  }

  protected override collectGuideNode() {
    this.setGuideUI(guideTarget, () => this.view.list.cells[0]);
  }
}
