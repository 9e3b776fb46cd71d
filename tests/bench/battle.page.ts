import { MonsterSprite } from '#combat/actor/MonsterSprite';
import { displays } from '#combat/displays';
import { EActorState } from '#combat/enums';
import { SpriteFactory } from '#combat/SpriteFactory';
import { startStage } from '#engine/browser/startStage';
import { clock, Phase } from '#engine/clock';
import type { Panel } from '#engine/controls/Panel';
import { Node } from '#engine/Node';
import { random, randomInt, randomOf, seedRandom } from '#engine/random';
import { stage } from '#engine/Stage';
import { SceneTick } from '#frame/settings/ClientConst';
import { GeneralRefMgr } from '#frame/tables/GeneralRefMgr';
import { MonsterRefMgr } from '#frame/tables/MonsterRefMgr';
import { GeneralVO } from '#hero/general/GeneralVO';
import { MapFacade } from '#world/facade/MapFacade';
import { surroundings } from '#world/map/surroundings';
import { Scene } from '#world/scene/Scene';
import { ScenePos } from '#world/scene/ScenePos';
import { whereabouts } from '#world/scene/whereabouts';
import { mainScreen } from '../../src/gallery/entries/mainScreen';
import type { Report } from '../../tools/bench/Figure';

const sceneId = 2;
const [heroes, monsters] = [20, 100];
/** Each is seen for 0.9 seconds, so there are 40 at a time. */
const numbersInSecond = 45;
const counted = 600;
/** The lawn between the market and the pier. */
const middle = { x: 1860, y: 4900 };

/** The main screen, and under it everybody who fits onto the lawn in a fight. */
export async function run(report: Report) {
  document.head.append(Object.assign(document.createElement('base'), { href: '/' })); // where the game's files lie
  seedRandom(3);
  // The oldest timer is the first of each frame.
  const frame = { start: 0 };
  clock.frameLoop(1, frame, () => (frame.start = clock.stopwatch()));
  await startStage(stage, { size: () => ({ width: 720, height: 1280 }) });
  await mainScreen.show(stage);
  const ground = surroundings.objLayer()!;
  clock.clearAll(ground); // the entry's own figures rest
  const facade = MapFacade.it;
  const panel = ground.parent as Panel;
  facade.init(panel, ground, ground, panel.addChild(new Node()));
  facade.initActorPoint(middle.x, middle.y);
  const scene = new Scene(sceneId);
  whereabouts.sceneMap.set(sceneId, scene);
  whereabouts.curScene = sceneId;
  const actors = assemble(scene);
  scene.startFrameUpdate();
  clock.loop(SceneTick, scene, scene.tick);

  const act = () => {
    for (let count = 0; count < 6; count++) {
      const actor = randomOf(actors);
      if (random() < 0.5) actor.changeState(EActorState.Attack);
      else if (!actor.isCasting()) actor.changeState(EActorState.Move, somewhere());
    }
  };
  clock.loop(50, actors, act);
  let owed = 0;
  const hurt = () => {
    for (owed += (numbersInSecond * clock.delta) / 1000; owed >= 1; owed--) {
      displays.hurtNum(randomOf(actors), -randomInt(100, 90_000), random() < 0.3);
    }
  };
  clock.frameLoop(1, displays, hurt);

  await new Promise<void>(resolve => clock.once(3000, report, resolve));
  const scripts: number[] = [];
  const stop = clock.each(Phase.Late, () => scripts.push(clock.stopwatch() - frame.start));
  const began = performance.now();
  while (scripts.length < counted) await new Promise(requestAnimationFrame);
  const time = performance.now() - began;
  stop();
  const sorted = [...scripts].sort((one, other) => one - other);
  report('busy battle: median script of a frame', sorted[sorted.length >> 1], 'ms');
  report('busy battle: p95', sorted[Math.floor(sorted.length * 0.95)], 'ms');
  report('busy battle: time from frame to frame', time / counted, 'ms');
}

const somewhere = () => ({ x: middle.x + randomInt(-330, 330), y: middle.y + randomInt(-500, 400) });

function assemble(scene: Scene) {
  const generals = GeneralRefMgr.it.getGeneralRefs();
  const kinds = MonsterRefMgr.it.getMonsterRefs();
  const actors = [
    ...Array.from({ length: heroes }, (_, index) => {
      const general = new GeneralVO(generals[index % generals.length].refId);
      return SpriteFactory.createActor(0, general, 1e6 + index)!;
    }),
    ...Array.from({ length: monsters }, (_, index) => {
      return SpriteFactory.createMonster(kinds[(index * 7) % kinds.length], new ScenePos(middle.x, middle.y));
    }),
  ];
  for (const actor of actors) {
    const { x, y } = somewhere();
    actor.setPos(x, y);
    actor.enterScene(scene);
    actor.addToMap();
    actor.changeState(EActorState.Idle);
  }
  for (const actor of actors) if (actor instanceof MonsterSprite) actor.changeVisible();
  return actors;
}
