import { GeneralRefMgr } from '#frame/tables/GeneralRefMgr';
import { MonsterRefMgr } from '#frame/tables/MonsterRefMgr';
import { StrUtil } from '#frame/util/StrUtil';
import { SubMediator } from '#frame/window/SubMediator';
import { mui } from '#mui';
import { type CollisionBox, GmSpineItem, keyOf } from './GmSpineItem';

interface Figure {
  refId: number;
  style: number;
  size: CollisionBox;
}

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
    list.renderHandler = (cell: GmSpineItem, index) => {
      const { refId, style, size } = figures[index];
      cell.setData(refId, style, size);
    };
    list.array = figures;
    btnExport.on('click', () => StrUtil.toClipboard(figures.map(({ size }) => keyOf(size)).join('\n')));
  }
}

export class HeroFigures extends FigurePage {
  static readonly NAME = 'GmHeroFigures';

  protected figures() {
    return GeneralRefMgr.it.getGeneralRefs().map(row => figureOf(row.refId, row.ani, row.collisionSize));
  }
}

export class MonsterFigures extends FigurePage {
  static readonly NAME = 'GmMonsterFigures';

  protected figures() {
    return MonsterRefMgr.it.getMonsterRefs().map(row => figureOf(row.refId, row.model, row.collisionSize));
  }
}

function figureOf(refId: number, style: number, collisionSize: string): Figure {
  const [x, y, w, h] = StrUtil.split2Int(collisionSize);
  return { refId, style, size: { x, y, w, h } };
}
