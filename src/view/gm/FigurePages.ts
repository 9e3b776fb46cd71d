import { SkillRefMgr } from '#combat/skill/SkillRefMgr';
import { GeneralRefMgr } from '#frame/tables/GeneralRefMgr';
import { MonsterRefMgr } from '#frame/tables/MonsterRefMgr';
import { StrUtil } from '#frame/util/StrUtil';
import { SubMediator } from '#frame/window/SubMediator';
import { mui } from '#mui';
import { flight } from '../battle/DisplayTrajectory';
import { type Figure, GmSpineItem, keyOf } from './GmSpineItem';
import { assetOf } from './showFigure';

/** All figures of one kind, with the boxes in which they can be hit. */
abstract class FigurePage extends SubMediator<mui.ui.test.GmSpinePageUI> {
  protected abstract figures(): Figure[];

  init() {
    this.viewComponent = new mui.ui.test.GmSpinePageUI();
  }

  onInitUI() {
    const { list, btnExport } = this.view;
    const figures = this.figures();
    list.itemRender = GmSpineItem;
    list.renderHandler = (cell: GmSpineItem, index) => cell.setData(figures[index]);
    list.array = figures;
    btnExport.on('click', () => StrUtil.toClipboard(figures.map(({ size }) => keyOf(size)).join('\n')));
  }
}

export class HeroFigures extends FigurePage {
  static readonly NAME = 'GmHeroFigures';

  protected figures() {
    return GeneralRefMgr.it.getGeneralRefs().map(row => figureOf(row.refId, assetOf(row.ani), row.collisionSize));
  }
}

export class MonsterFigures extends FigurePage {
  static readonly NAME = 'GmMonsterFigures';

  protected figures() {
    return MonsterRefMgr.it.getMonsterRefs().map(row => figureOf(row.refId, assetOf(row.model), row.collisionSize));
  }
}

export class ShotFigures extends FigurePage {
  static readonly NAME = 'GmShotFigures';

  protected figures() {
    const rows = SkillRefMgr.it.getTrajectoryRefs();
    return rows.map(row => figureOf(row.refId, row.bulletEffect, row.collisionSize, flight));
  }
}

function figureOf(refId: number, asset: number, collisionSize: string, animation?: string): Figure {
  const [x, y, w, h] = StrUtil.split2Int(collisionSize);
  return { refId, asset, animation, size: { x, y, w, h } };
}
