import type { Skeleton } from '#engine/animation/Skeleton';
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import type { Label } from '#engine/text/Label';
import { backOut } from '#engine/tween/ease';
import { tween } from '#engine/tween/Tween';
import { AppFacade } from '#frame/AppFacade';
import { AniMgr } from '#frame/animation/AniMgr';
import { NotifyName } from '#frame/names/NotifyName';
import { SoundMgr } from '#frame/sound/SoundMgr';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { GeneralRefMgr } from '#frame/tables/GeneralRefMgr';
import { SpineStyleRefMgr } from '#frame/tables/SpineStyleRefMgr';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import { Surprises } from '#player/popup/Surprises';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    /** The hero's id. */
    LotteryGetPlayerDialog: number;
  }
}

/** Somebody new walks onto the stage and bows. */
export class LotteryGetPlayerDialog extends BaseMediator<mui.ui.lottery.LotteryGetPlayerDialogUI, number> {
  static readonly NAME = 'LotteryGetPlayerDialog';

  init() {
    this._isDialog = true;
    this.viewComponent = new mui.ui.lottery.LotteryGetPlayerDialogUI();
  }

  onInitUI() {
    const { boxClose, lbName, imgTag, imgRare, imgCard, listSpeciality, imgPlayer, imgRays } = this.view;
    boxClose.on('click', () => this.destroy());
    boxClose.scale.set(Math.max(1, stage.height / boxClose.height)); // the stage fills tall screens
    const ref = GeneralRefMgr.it.getGeneralRef(this._args);
    if (!ref) return;
    lbName.text = ref.generalName;
    imgRare.skin = `ui/general/js_05_0${ref.color - 1}.png`;
    imgTag.skin = `ui/gg/gg_05_0${ref.type}.png`;
    imgCard.skin = `ui/lottery/ck_05_0${ref.color + 1}.png`;
    listSpeciality.renderHandler = cell => {
      (cell.getNodeByName('lbl') as Label).text = String(cell.dataSource);
    };
    listSpeciality.array = ref.speciality.split('#');
    imgRare.scale.set(0);
    imgPlayer.scale.set(0);
    SoundMgr.it.playSoundBGM('newHero');
    tween(imgPlayer, { scaleX: 1, scaleY: 1 }, 200, { ease: backOut });
    this.turn(imgRays);
    const path = getAsset(SpineStyleRefMgr.it.getRef(ref.ani)?.name ?? 0);
    if (path) AniMgr.it.addSpine(path, imgPlayer, -20, 785, this.mediatorName, figure => this.walkIn(figure));
  }

  private walkIn(figure: Skeleton) {
    figure.scale.set(-2.4, 2.4);
    figure.play('move');
    const bow = () => {
      figure.scale.x = 2.4;
      figure.play('idle');
    };
    tween(figure, { x: 250 }, 800, { done: bow });
    tween(this.view.imgRare, { scaleX: 1, scaleY: 1 }, 50);
  }

  private turn(rays: Node) {
    tween(rays, { alpha: 0.6 }, 900, { done: () => tween(rays, { alpha: 1 }, 900, { done: () => this.turn(rays) }) });
  }

  override onClose() {
    Surprises.it.end('hero');
    AppFacade.it.eventAll(NotifyName.LotteryGetPlayerClose);
  }
}
