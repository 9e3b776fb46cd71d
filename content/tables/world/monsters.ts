// Which monsters live where: the islands say it beside their land.
import { archipelagos, piecesOf } from '../../maps/archipelagos';
import '#world/scene/sceneRefs';
import { monster } from '../ids';
import { table } from '../table';

const tile = 64;

export const refreshMonsterRef = table(
  'RefreshMonsterRef',
  archipelagos.flatMap(piecesOf).flatMap(({ island, insetX, insetY }) =>
    Object.entries(island.monsters).map(
      ([
        mark,
        {
          kind,
          at: [x, y],
          count = 1,
          radius = 1,
        },
      ]) => ({
        refId: island.sceneId * 100 + Number(mark),
        sceneId: island.sceneId,
        monsterId: monster(kind),
        mapIndex: Number(mark),
        posX: Math.round((x + insetX) * tile),
        posY: Math.round((y + insetY) * tile),
        count,
        radius: Math.round(radius * tile),
        type: kind.startsWith('boss/') ? 2 : 1,
      }),
    ),
  ),
);
