import { GeneralRefMgr } from '#frame/tables/GeneralRefMgr';
import { MonsterRefMgr } from '#frame/tables/MonsterRefMgr';
import { StrUtil } from '#frame/util/StrUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import { type CollisionBox, GmSpineItem, keyOf } from './GmSpineItem';

interface Figure {
  refId: number;
  style: number;
  size: CollisionBox;
}

const monsters = 2;

/** All heroes, or with 2 all monsters, with the boxes in which they can be hit. */
export class GmSpineView extends BaseMediator<mui.ui.test.GmSpineViewUI> {
  static readonly NAME = 'GmSpineView';

  init() {
    this.viewComponent = new mui.ui.test.GmSpineViewUI();
  }

  onInitUI() {
    const { list, btnExport } = this.view;
    const figures = this._args === monsters ? monsterFigures() : heroFigures();
    list.itemRender = GmSpineItem;
    list.renderHandler = (cell: GmSpineItem, index) => {
      const { refId, style, size } = figures[index];
      cell.setData(refId, style, size);
    };
    list.array = figures;
    btnExport.on('click', () => StrUtil.toClipboard(figures.map(({ size }) => keyOf(size)).join('\n')));
  }
}

const heroFigures = () => GeneralRefMgr.it.getGeneralRefs().map(row => figureOf(row.refId, row.ani, row.collisionSize));
const monsterFigures = () =>
  MonsterRefMgr.it.getMonsterRefs().map(row => figureOf(row.refId, row.model, row.collisionSize));

function figureOf(refId: number, style: number, collisionSize: string): Figure {
  const [x, y, w, h] = StrUtil.split2Int(collisionSize);
  return { refId, style, size: { x, y, w, h } };
}
