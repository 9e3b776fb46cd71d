import { joinCast } from '#combat/joinCast';
import { SpriteFactory } from '#combat/SpriteFactory';
import { clock } from '#engine/clock';
import { randomInt } from '#engine/random';
import { EAttrType } from '#frame/enums/EAttrType';
import { services } from '#frame/services';
import { SceneTick } from '#frame/settings/ClientConst';
import { GeneralRefMgr } from '#frame/tables/GeneralRefMgr';
import { MonsterRefMgr } from '#frame/tables/MonsterRefMgr';
import { GeneralVO } from '#hero/general/GeneralVO';
import { showFights } from '#view/battle/showFights';
import { MapGroupData } from '#world/path/MapGroupData';
import type { Scene } from '#world/scene/Scene';
import { ScenePos } from '#world/scene/ScenePos';
import { middle } from './lawn';

const [heroes, monsters] = [5, 30];
const [columns, rows] = [120, 200];

/** Five heroes against thirty monsters, as they fight by themselves; nobody falls. */
export async function startFight(scene: Scene) {
  const cell = { s: 2, b: 0, r: 0, a: 0, g: 1 };
  const rock = { ...cell, b: 2 };
  const ground = Array.from({ length: columns }, (_, column) =>
    Array.from({ length: rows }, (__, row) => ((row * 7 + column * 13) % 41 ? cell : rock)),
  );
  MapGroupData.it.initData(2, ground, columns, rows);
  joinCast();
  showFights();
  const kinds = MonsterRefMgr.it.getMonsterRefs();
  const fighters = [
    ...Array.from({ length: heroes }, (_, index) => {
      const { refId, skill } = GeneralRefMgr.it.getGeneralRefs()[index];
      const general = new GeneralVO(refId);
      general.attr.set(EAttrType.attack, 300);
      general.attr.set(EAttrType.hp, 1e7);
      general.skillIds = skill.split('#').map(Number);
      return SpriteFactory.createActor(services.player.playerId(), general)!;
    }),
    ...Array.from({ length: monsters }, (_, index) =>
      SpriteFactory.createMonster(kinds[(index * 7) % kinds.length], null),
    ),
  ];
  for (const sprite of fighters) {
    const [x, y] = [middle.x + randomInt(-330, 330), middle.y + randomInt(-450, 400)];
    sprite.birthPos = new ScenePos(x, y);
    sprite.initHp(1e7, 1e7);
    sprite.setPos(x, y);
    sprite.enterScene(scene);
    sprite.addToMap();
    sprite.changeState(2);
    sprite.changeVisible();
  }
  scene.startFrameUpdate();
  clock.loop(SceneTick, scene, scene.tick);
  await new Promise<void>(resolve => clock.once(6000, scene, resolve));
}
