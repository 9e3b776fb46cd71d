import '#engine/controls'; // scenes name them by type
import type { FeatureViews } from '#frame/Feature';
import { BigMapScript } from './BigMapScript';
import { JoystickScript } from './JoystickScript';
import { MapDialog } from './MapDialog';
import { MapHeroListScript } from './MapHeroListScript';
import { MapLoading } from './MapLoading';
import { MapSceneScript } from './MapSceneScript';
import { MiniMapScript } from './MiniMapScript';
import { SmallMapScript } from './SmallMapScript';

export default {
  windows: [MapLoading, MapDialog],
  classes: {
    'view/map/MapSceneScript': MapSceneScript,
    'view/map/MapHeroListScript': MapHeroListScript,
    'view/map/JoystickScript': JoystickScript,
    'view/map/MiniMapScript': MiniMapScript,
    'view/map/SmallMapScript': SmallMapScript,
    'view/map/BigMapScript': BigMapScript,
  },
} satisfies FeatureViews;
