import { VoyageProxy } from '#activity/voyage/VoyageProxy';
import { VoyageRefMgr } from '#activity/voyage/VoyageRefMgr';
import { AniMgr } from '#frame/animation/AniMgr';
import { SoundMgr } from '#frame/sound/SoundMgr';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import { showRewards } from '../common/showRewards';
import { titleGains } from './titleGains';
import { VoyageItem } from './VoyageItem';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    VoyageSuccess: undefined;
  }
}

/** The new title, beside the one before it. */
export class VoyageSuccess extends BaseMediator<mui.ui.voyage.VoyageSuccessUI> {
  static readonly NAME = 'VoyageSuccess';
  override readonly tellsPower = true;

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.voyage.VoyageSuccessUI();
  }

  onInitUI() {
    const { list, imgCur, imgNext, listReward, img } = this.view;
    list.itemRender = VoyageItem;
    list.renderHandler = (cell: VoyageItem) => cell.update(170);
    AniMgr.it.addSpine('spine/voyage/ui_jscg.sk', img, img.width / 2, 60, this.mediatorName, each =>
      each.play(0, false),
    );
    SoundMgr.it.playSoundBGM('levelUp');
    const title = VoyageRefMgr.it.getTitleRef(VoyageProxy.re.getTitle());
    const before = title && VoyageRefMgr.it.getTitleRef(title.pre);
    if (!title || !before) return;
    imgCur.skin = getAsset(before.icon);
    imgNext.skin = getAsset(title.icon);
    list.array = titleGains(before, title);
    showRewards(listReward, title.gift);
  }
}
