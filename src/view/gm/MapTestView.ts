import { clock } from '#engine/clock';
import { ResMgr } from '#frame/assets/ResMgr';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import { MapView } from '#world/map/MapView';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    MapTestView: undefined;
  }
}

/** Shows any map by its name, to be scrolled by the finger. */
export class MapTestView extends BaseMediator<mui.ui.test.MapTestViewUI> {
  static readonly NAME = 'MapTestView';
  private map: MapView | null = null;

  init() {
    this._foldPadFull = true;
    this.viewComponent = new mui.ui.test.MapTestViewUI();
  }

  onInitUI() {
    const { btnLoad, inputName, panel } = this.view;
    btnLoad.on('click', () => this.load(inputName.text.trim()));
    for (const bar of [panel.hScrollBar, panel.vScrollBar]) bar?.on('change', this.look, this);
    ResMgr.it.gc();
  }

  private async load(name: string) {
    if (!name) return;
    this.drop();
    const { panel, mapBox } = this.view;
    const map = await MapView.open(name, panel);
    if (!map) return;
    if (this.view.destroyed || this.map) return map.destroy();
    this.map = map;
    const { width, height } = map.mapData;
    map.mapRoot.name = name;
    map.mapRoot.size(width, height);
    mapBox.size(width, height);
    mapBox.addChild(map.mapRoot);
    panel.refresh();
    panel.scrollTo(0, 0);
    clock.frameOnce(3, this, this.show);
  }

  private look() {
    clock.callLater(this, this.show);
  }

  private show() {
    const { panel } = this.view;
    this.map?.moveViewPort(panel.hScrollBar?.value ?? 0, panel.vScrollBar?.value ?? 0);
  }

  private drop() {
    this.map?.destroy();
    this.map = null;
  }

  override onClose() {
    this.drop();
    ResMgr.it.gc();
  }
}
