import '#engine/controls'; // scenes name them by type
import type { FeatureViews } from '#frame/Feature';
import { cast } from '#world/cast';
import { BigMapScript } from './BigMapScript';
import { newBox2scene } from './box/newBox2scene';
import { SceneBoxDialog } from './box/SceneBoxDialog';
import { SceneBoxTipsScript } from './box/SceneBoxTipsScript';
import { JoystickScript } from './JoystickScript';
import { MapDialog } from './MapDialog';
import { MapHeroListScript } from './MapHeroListScript';
import { MapLoading } from './MapLoading';
import { MapSceneScript } from './MapSceneScript';
import { MapTask } from './MapTask';
import { MiniMapScript } from './MiniMapScript';
import { SceneNpcFactory } from './npc/SceneNpcFactory';
import { SceneSailing } from './npc/SceneSailing';
import { SceneList } from './SceneList';
import { SceneListItem } from './SceneListItem';
import { SmallMapScript } from './SmallMapScript';

cast.createNpc = SceneNpcFactory.createNpc;
cast.newBox2scene = newBox2scene;

export default {
  windows: [MapLoading, MapDialog, MapTask, SceneList, SceneSailing, SceneBoxDialog],
  classes: {
    'view/map/MapSceneScript': MapSceneScript,
    'view/map/MapHeroListScript': MapHeroListScript,
    'view/map/JoystickScript': JoystickScript,
    'view/map/MiniMapScript': MiniMapScript,
    'view/map/SmallMapScript': SmallMapScript,
    'view/map/BigMapScript': BigMapScript,
    'view/map/SceneListItem': SceneListItem,
    'view/map/SceneBoxTipsScript': SceneBoxTipsScript,
  },
} satisfies FeatureViews;
