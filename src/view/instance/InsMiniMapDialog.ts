import { UIUtil } from '#frame/ui/UIUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import { SceneMgr } from '#world/scene/SceneMgr';
import { walkTo } from '../map/walkTo';
import { InsMiniMapScript } from './panels/InsMiniMapScript';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    /** Whether there are bosses, and points to hold. */
    InsMiniMapDialog: readonly [bosses: boolean, points: boolean];
  }
}

/** The whole place of a fight, with what its marks mean. A tap sends the squad there. */
export class InsMiniMapDialog extends BaseMediator<mui.ui.ins.InsMiniMapUI, readonly [boolean, boolean]> {
  static readonly NAME = 'InsMiniMapDialog';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.ins.InsMiniMapUI();
  }

  onInitUI() {
    const { vBox, lblTitle, imgMap, panel } = this.view;
    const [bosses, points] = this._args;
    if (!bosses) vBox.getNodeByName('boss')?.destroy();
    if (!points) vBox.getNodeByName('pos')?.destroy();
    lblTitle.text = SceneMgr.it.curSceneObj?.ref.name ?? '';
    const map = UIUtil.regScript(imgMap, InsMiniMapScript);
    map?.flush(panel, true, false);
    imgMap.on('click', event => {
      const place = map?.placeUnder(event);
      if (place) walkTo(place);
      this.destroy();
    });
  }
}
