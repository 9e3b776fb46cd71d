import { Image } from '#engine/controls/Image';
import { List } from '#engine/controls/List';
import type { Stage } from '#engine/Stage';
import { EQualityAni } from '#frame/enums/client';
import { ItemRefMgr } from '#frame/tables/ItemRefMgr';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import { GoodsGrid } from '#view/goods/GoodsGrid';
import type { Entry } from '../bareStage';
import { fill } from '../openContent';
import { openGame } from '../sampleGame';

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

/** As in a full bag, to be scrolled. */
export const manyGoods: Entry = {
  name: 'goods: 300 in a list',
  async show(stage: Stage) {
    await openGame();
    const list = fill(stage, new List());
    Object.assign(list, { repeatX: 5, spaceX: 6, spaceY: 6, vScrollBarSkin: '', itemRender: GoodsGrid });
    list.renderHandler = (cell: GoodsGrid) => {
      cell.init();
      GoodsUtils.regCtrlScript(cell, true, false);
    };
    const refs = ItemRefMgr.it.getItemRefs(1);
    list.array = Array.from({ length: 300 }, (_, index) =>
      ItemFactory.it.ref2Item(refs[index % refs.length].refId, 1 + ((index * 37) % 999)),
    );
  },
};

/** A cell of each quality with its lights, plain and rare, and one for each mark. */
export const goods: Entry = {
  name: 'goods cells',
  async show(stage: Stage) {
    await openGame();
    stage.addChild(Object.assign(new Image(), { skin: 'ui/jgg/parchment.png', width: 720, height: 1280 }));
    const refs = ItemRefMgr.it.getItemRefs(1);
    let place = 0;
    const add = (quality: number, change: (cell: GoodsGrid) => void) => {
      const cell = stage.addChild(GoodsGrid.createFromObjPool());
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
      for (const child of stage.nodes) if (child instanceof GoodsGrid) child.setTweenBao();
    });
  },
};
