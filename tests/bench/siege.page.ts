/*
 * Stages a crowded fight, one monster amid 120 heroes, and measures the scripts while it runs. The
 * scene, its type and an even ground are set up first, then the sprites are placed and the scene's
 * tick is started. Measuring begins only after the fight has run for a while on the engine's
 * clock.
 */
import { EInsType } from '#combat/enums';
import { joinCast } from '#combat/joinCast';
import { SpriteFactory } from '#combat/SpriteFactory';
import { clock } from '#engine/clock';
import { EAttrType } from '#frame/enums/EAttrType';
import { services } from '#frame/services';
import { SceneTick } from '#frame/settings/ClientConst';
import { installFeatures } from '#frame/start/registry';
import { GeneralRefMgr } from '#frame/tables/GeneralRefMgr';
import { MonsterRefMgr } from '#frame/tables/MonsterRefMgr';
import { GeneralVO } from '#hero/general/GeneralVO';
import { worldBossFeature } from '#pvp/worldBoss/feature';
import { showFights } from '#view/battle/showFights';
import { MapGroupData } from '#world/path/MapGroupData';
import { ScenePos } from '#world/scene/ScenePos';
import monsters from '../../content/tables/ids/MonsterRef.json';
import type { Report } from '../../tools/bench/Figure';
import { drawNothing, measureScripts, middle, openLawn } from './game/lawn';

const [crews, heroes] = [20, 6];
/**
 * Given to the monster and to every hero, so that the number of fighters holds while it is
 * measured.
 */
const life = 1e9;

/** The player's crew and nineteen others around one beast. All of them strike, and nobody falls. */
export async function run(report: Report) {
  drawNothing();
  const { scene, frame } = await openLawn();
  installFeatures([worldBossFeature]);
  scene.context.insType = EInsType.WorldBoss;
  const cell = { s: 2, b: 0, r: 0, a: 0, g: 1 };
  // All 24000 places share one cell object, so a write to one would show in all.
  const ground = Array.from({ length: 120 }, () => Array.from({ length: 200 }, () => cell));
  MapGroupData.it.initData(2, ground, 120, 200);
  joinCast();
  showFights();
  const place = (sprite: ReturnType<typeof SpriteFactory.createMonster>, x: number, y: number) => {
    sprite.birthPos = new ScenePos(x, y);
    sprite.initHp(life, life);
    sprite.setPos(x, y);
    sprite.enterScene(scene);
    sprite.addToMap();
    sprite.changeState(2);
    sprite.changeVisible();
  };
  place(
    SpriteFactory.createMonster(MonsterRefMgr.it.getMonsterRef(monsters['world-boss/near-1/citun/30'])!, null),
    middle.x,
    middle.y - 100,
  );
  const generals = GeneralRefMgr.it.getGeneralRefs();
  for (let index = 0; index < crews * heroes; index++) {
    // Starts again from the first general when the table has fewer than 120.
    const { refId, skill } = generals[index % generals.length];
    const general = new GeneralVO(refId);
    general.attr.set(EAttrType.attack, 300);
    general.attr.set(EAttrType.hp, life);
    // A text such as "11#12" becomes [11, 12].
    general.skillIds = skill.split('#').map(Number);
    const isOwn = index < heroes;
    const hero = SpriteFactory.createActor(isOwn ? services.player.playerId() : 1000 + index, general, 5e6 + index)!;
    // The first six fan out on the side of greater y, half a radian to either side of π / 2. The
    // others spread over the opposite half circle.
    const way = isOwn ? Math.PI / 2 + (index - 2.5) * 0.2 : -Math.PI * (index / (crews * heroes));
    // Five distances in turn, 150 to 310 in steps of 40, around the monster's own place.
    const reach = 150 + (index % 5) * 40;
    place(hero as never, middle.x + Math.cos(way) * reach, middle.y - 100 + Math.sin(way) * reach);
  }
  scene.startFrameUpdate();
  clock.loop(SceneTick, scene, scene.tick);
  await new Promise<void>(resolve => clock.once(6000, scene, resolve));
  await measureScripts(frame, 'twenty crews against one boss', report);
}
