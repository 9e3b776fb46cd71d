import { Box } from '#engine/controls/Box';
import { Panel } from '#engine/controls/Panel';
import type { Stage } from '#engine/Stage';
import { MapModel } from '#world/map/MapModel';
import { MapView } from '#world/map/MapView';
import { surroundings } from '#world/map/surroundings';
import type { Entry } from '../main';
import { openSampleGame } from './windows';

/** The maps of a group and where they lie in it, in pixels. */
const groups: Record<string, [name: string, x: number, y: number][]> = {
  newcomers: [['newcomers', 0, 0]],
  orange: [
    ['harbour', 0, 2560],
    ['jungle', 2560, 2560],
    ['wreck-bay', 0, 0],
    ['volcano', 2560, 0],
  ],
};

/** A window onto a group of maps, moved by its scroll bars. */
export async function openMaps(stage: Stage, group: string, zoom = 1): Promise<Panel> {
  await openSampleGame();
  const panel = new Panel().size(stage.width / zoom, stage.height / zoom);
  panel.scale.set(zoom);
  Object.assign(panel, { hScrollBarSkin: '', vScrollBarSkin: '' });
  const ground = panel.addChild(new Box());
  const things = panel.addChild(new Box());
  const sky = panel.addChild(new Box());
  Object.assign(surroundings, { objLayer: () => things });
  const views: MapView[] = [];
  for (const [name, x, y] of groups[group]) {
    const view = new MapView();
    view.init(await MapModel.it.getMapData(name), panel);
    view.mapRoot.size(view.mapData.width, view.mapData.height).position.set(x, y);
    ground.addChild(view.mapRoot);
    const fog = view.getLayerByName('cloud');
    if (fog) sky.addChild(fog).position.set(x, y);
    view.createObjSprites();
    for (const thing of view.objSprites) things.addChild(thing);
    views.push(view);
  }
  things.size(ground.width, ground.height);
  stage.addChild(panel);
  panel.refresh();
  const look = () => {
    for (const view of views)
      view.moveViewPort(panel.hScrollBar!.value - view.mapRoot.x, panel.vScrollBar!.value - view.mapRoot.y);
  };
  panel.hScrollBar!.on('move', look);
  panel.vScrollBar!.on('move', look);
  look();
  return panel;
}

/** Drag to look around: `?entry=island&group=newcomers&x=600&y=900`, from afar with `&zoom=0.25`, unexplored with `&fog`. */
export const island: Entry = {
  name: 'island',
  async show(stage) {
    const query = new URLSearchParams(location.search);
    surroundings.isRegionUnlock = () => !query.has('fog');
    const panel = await openMaps(stage, query.get('group') ?? 'orange', Number(query.get('zoom') ?? 1));
    panel.scrollTo(Number(query.get('x') ?? 1300), Number(query.get('y') ?? 900));
  },
};
