import { MonsterSprite } from '#combat/actor/MonsterSprite';
import { displays } from '#combat/displays';
import { EActorState } from '#combat/enums';
import { SpriteFactory } from '#combat/SpriteFactory';
import { clock } from '#engine/clock';
import { random, randomInt, randomOf } from '#engine/random';
import { SceneTick } from '#frame/settings/ClientConst';
import { GeneralRefMgr } from '#frame/tables/GeneralRefMgr';
import { MonsterRefMgr } from '#frame/tables/MonsterRefMgr';
import { GeneralVO } from '#hero/general/GeneralVO';
import type { Scene } from '#world/scene/Scene';
import { ScenePos } from '#world/scene/ScenePos';
import type { Report } from '../../tools/bench/Figure';
import { drawNothing, measureScripts, middle, openLawn } from './game/lawn';

const [heroes, monsters] = [20, 100];
/** Each is seen for 0.9 seconds, so there are 40 at a time. */
const numbersInSecond = 45;

/** The main screen, and under it everybody who fits onto the lawn in a fight. */
export async function run(report: Report) {
  drawNothing();
  const { scene, frame } = await openLawn();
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
  await measureScripts(frame, 'busy battle', report);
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
