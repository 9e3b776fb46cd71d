import { Lang } from '#frame/texts/Lang';
import { UIUtil } from '#frame/ui/UIUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { GemProxy } from '#hero/gem/GemProxy';
import { GemRefMgr } from '#hero/gem/GemRefMgr';
import { ItemProxy } from '#items/item/ItemProxy';
import { mui } from '#mui';
import { spend } from '#net/spend';
import { GemOkeDecItem } from './GemOkeDecItem';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    GemOkeDecDialog: undefined;
  }
}

/** From this level on gems are not taken apart without a question. */
const dear = 7;

/** Takes all gems of the chosen types and levels apart. */
export class GemOkeDecDialog extends BaseMediator<mui.ui.bag.GemOkeDecDialogUI> {
  static readonly NAME = 'GemOkeDecDialog';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.bag.GemOkeDecDialogUI();
  }

  onInitUI() {
    const { listType, listLevel, btnDec } = this.view;
    GemProxy.re.initGemDecVO();
    for (const list of [listType, listLevel]) list.itemRender = GemOkeDecItem;
    listType.renderHandler = (cell: GemOkeDecItem, index) => cell.setGemData(listType.getItem(index));
    listLevel.renderHandler = (cell: GemOkeDecItem, index) => cell.setGemLevel(listLevel.getItem(index));
    listType.array = GemRefMgr.it.getAllGemTypeRefs();
    listLevel.array = GemRefMgr.it.getGemAllGemLevel();
    btnDec.on('click', () => this.decompose());
  }

  private decompose() {
    const { selectTypes, selectLevels } = GemProxy.re.getGemDecVO()!;
    if (selectTypes.length && !selectLevels.length) return UIUtil.showTips(Lang.x158);
    if (selectLevels.length && !selectTypes.length) return UIUtil.showTips(Lang.x157);
    const gems = GemRefMgr.it.getGemRefs().filter(({ refId, type, level }) => {
      return selectTypes.includes(type) && selectLevels.includes(level) && ItemProxy.re.getCount(refId) > 0;
    });
    if (!gems.length) return UIUtil.showTips(Lang.x160);
    const split = gems.map(({ refId }) => ({ refId, count: ItemProxy.re.getCount(refId) }));
    const confirmCb = () =>
      void spend(this.view.btnDec, async () => {
        await ItemProxy.re.sendItemSplit(split);
        this.destroy();
      });
    if (gems.some(({ level }) => level >= dear))
      UIUtil.showGameTips({ title: Lang.x26, content: Lang.x161, confirmCb });
    else confirmCb();
  }
}
