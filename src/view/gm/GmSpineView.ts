import { TabArgs } from '#frame/window/TabArgs';
import { TabMediator } from '#frame/window/TabMediator';
import { mui } from '#mui';
import { HeroFigures, MonsterFigures, ShotFigures } from './FigurePages';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    GmSpineView: number;
  }
}

/** Figures and the boxes in which they can be hit: 1 begins with the heroes, 2 with the monsters, 3 with what flies. */
export class GmSpineView extends TabMediator<mui.ui.test.GmSpineViewUI> {
  static readonly NAME = 'GmSpineView';

  init() {
    this._foldPadFull = true;
    this.viewComponent = new mui.ui.test.GmSpineViewUI();
  }

  protected override dealArgs(kind: unknown) {
    return TabArgs.create({ tabIndex: Number(kind) - 1 || 0 });
  }

  protected getSubNameList() {
    return [HeroFigures, MonsterFigures, ShotFigures];
  }
}
