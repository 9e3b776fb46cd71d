import { Box } from '#engine/controls/Box';
import { Panel } from '#engine/controls/Panel';
import type { Stage } from '#engine/Stage';
import { MapView } from '#world/map/MapView';
import { surroundings } from '#world/map/surroundings';
import { allMaps, piecesOf } from '../../../content/maps/archipelagos';
import type { Entry } from '../bareStage';
import { openContent } from '../openContent';

/** Pixels of the units in which islands are described. */
const tile = 64;

/** A window onto a group of maps, moved by its scroll bars. */
export async function openMaps(stage: Stage, group: number, zoom = 1): Promise<Panel> {
  await openContent();
  const panel = new Panel().size(stage.width / zoom, stage.height / zoom);
  panel.scale.set(zoom);
  Object.assign(panel, { hScrollBarSkin: '', vScrollBarSkin: '' });
  const ground = panel.addChild(new Box());
  const things = panel.addChild(new Box());
  const sky = panel.addChild(new Box());
  Object.assign(surroundings, { objLayer: () => things });
  const views: MapView[] = [];
  for (const { island, left, top } of piecesOf(allMaps.find(each => each.group === group)!)) {
    const [x, y] = [left * tile, top * tile];
    const view = await MapView.open(island.file, panel);
    if (!view) continue;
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

/** Drag to look around: `?entry=island&group=1&x=600&y=900`, from afar with `&zoom=0.25`, unexplored with `&fog`. */
export const island: Entry = {
  name: 'island',
  async show(stage) {
    const query = new URLSearchParams(location.search);
    surroundings.isRegionUnlock = () => !query.has('fog');
    const panel = await openMaps(stage, Number(query.get('group') ?? 2), Number(query.get('zoom') ?? 1));
    panel.scrollTo(Number(query.get('x') ?? 1300), Number(query.get('y') ?? 900));
  },
};
