import { Image } from '#engine/controls/Image';
import type { Stage } from '#engine/Stage';
import { EQualityAni } from '#frame/enums/client';
import { FontMgr } from '#frame/fonts/FontMgr';
import { addViews } from '#frame/start/registry';
import { ItemRefMgr } from '#frame/tables/ItemRefMgr';
import { RefLoader } from '#frame/tables/RefLoader';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import { earlyViews } from '#view/early';
import type { GoodsGrid } from '#view/goods/GoodsGrid';
import type { Entry } from '../main';
import { fill, openSampleGame } from './windows';

const marks: ((cell: GoodsGrid) => void)[] = [
  cell => cell.showMask(true),
  cell => cell.showAdd(true),
  cell => cell.showLock(true),
  cell => cell.showLock1(true),
  cell => cell.setCount('').showProg(true, 12, 20),
  cell => cell.setCount('').showProg(true, 20, 20),
  cell => cell.showWear(true),
  cell => cell.showSelect(true),
  cell => cell.showRandom(true),
  cell => cell.showDebris(true),
  cell => cell.setSelected(true),
  cell => void cell.setIconGray(true),
  cell => cell.setSKReward(true),
];

async function openGoods() {
  const { default: goodsViews } = await import('#view/goods/views');
  for (const views of [...earlyViews, goodsViews]) addViews(views);
  FontMgr.init();
  await openSampleGame();
  await Promise.all([RefLoader.it.loadPreRef(), RefLoader.it.loadMainRef()]);
  return goodsViews.classes['view/goods/GoodsGrid'];
}

/** A full bag, to be scrolled. */
export const manyGoods: Entry = {
  name: 'goods: 300 in a list',
  async show(stage: Stage) {
    const Cell = await openGoods();
    const view = fill(stage, new mui.ui.bag.BagMainViewUI());
    view.list.itemRender = Cell;
    view.list.renderHandler = (cell: GoodsGrid) => {
      cell.init();
      GoodsUtils.regCtrlScript(cell, true, false);
    };
    const refs = ItemRefMgr.it.getItemRefs(1);
    view.list.array = Array.from({ length: 300 }, (_, index) =>
      ItemFactory.it.ref2Item(refs[index % refs.length].refId, 1 + ((index * 37) % 999)),
    );
  },
};

/** A cell of each quality with its lights, plain and rare, and one for each mark. */
export const goods: Entry = {
  name: 'goods cells',
  async show(stage: Stage) {
    const Cell = await openGoods();
    stage.addChild(Object.assign(new Image(), { skin: 'ui/jgg/parchment.png', width: 720, height: 1280 }));
    const refs = ItemRefMgr.it.getItemRefs(1);
    let place = 0;
    const add = (quality: number, change: (cell: GoodsGrid) => void) => {
      const cell = stage.addChild(Cell.createFromObjPool());
      cell.position.set(10 + 140 * (place % 5), 20 + 165 * Math.floor(place / 5));
      place++;
      const { refId } = refs.find(ref => ref.quality === quality) ?? refs[0];
      cell.enableName = true;
      GoodsUtils.regVOCtrlScript(cell, ItemFactory.it.ref2Item(refId, 7 ** quality));
      change(cell);
    };
    for (const kind of [EQualityAni.Common, EQualityAni.Rare])
      for (let quality = 0; quality < 7; quality++) add(quality, cell => void cell.setQualityAni(quality, kind));
    marks.forEach((mark, index) => void add(index % 7, mark));
    stage.on('click', () => {
      for (const child of stage.nodes) if (child instanceof Cell) child.setTweenBao();
    });
  },
};
