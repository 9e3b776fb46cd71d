import type { Sprite } from '#combat/actor/Sprite';
import { displays } from '#combat/displays';
import { EActorState, ESpriteType } from '#combat/enums';
import { SpriteFactory } from '#combat/SpriteFactory';
import { clock } from '#engine/clock';
import { Node } from '#engine/Node';
import { randomInt, randomOf } from '#engine/random';
import type { Stage } from '#engine/Stage';
import { FontMgr } from '#frame/fonts/FontMgr';
import { addViews } from '#frame/start/registry';
import { GeneralRefMgr } from '#frame/tables/GeneralRefMgr';
import { MonsterRefMgr } from '#frame/tables/MonsterRefMgr';
import { RefLoader } from '#frame/tables/RefLoader';
import { Lang } from '#frame/texts/Lang';
import { MiscUtil } from '#frame/util/MiscUtil';
import { GeneralVO } from '#hero/general/GeneralVO';
import { PetRefMgr } from '#hero/pet/PetRefMgr';
import { CircleWarning } from '#view/battle/CircleWarning';
import type { DisplayActor } from '#view/battle/DisplayActor';
import { PartUtil } from '#view/battle/PartUtil';
import { PieWarning } from '#view/battle/PieWarning';
import { RectWarning } from '#view/battle/RectWarning';
import { MapFacade } from '#world/facade/MapFacade';
import { surroundings } from '#world/map/surroundings';
import ids from '../../../content/tables/ids/ItemRef.json';
import type { Entry } from '../main';
import { openMaps } from './island';

/** The lawn between the market and the pier. */
const lawn = { x: 1900, y: 4930 };
const monsters = ['红钳蟹', '章鱼怪', '石甲龟', '火纹蛇', '偷果猴', '骷髅水手', '蛙矛手', '巨钳蟹王'];
/** Around the middle of the squad. */
const formation = [
  [0, 0],
  [-95, -55],
  [95, -50],
  [-60, 75],
  [70, 80],
];

interface Walker {
  sprite: Sprite;
  /** From the middle of the squad. */
  place: readonly number[];
}

function stand(ground: Node, sprite: Sprite, x: number, y: number) {
  sprite.setPos(x, y, randomInt(0, 1) * 3);
  sprite.addTo(ground);
  sprite.setActorScale();
  sprite.changeState(EActorState.Idle);
  return sprite;
}

function gatherSquad(ground: Node): Walker[] {
  const squad = GeneralRefMgr.it
    .getGeneralRefs()
    .slice(0, formation.length)
    .map(({ refId }) => SpriteFactory.createActor(0, new GeneralVO(refId))! as Sprite);
  const pet = SpriteFactory.createPetActor(PetRefMgr.it.getPetRef(ids['pet/yingwu'])!, null);
  return [...squad, pet].map((sprite, index) => {
    const place = formation[index] ?? [-150, 20];
    return { sprite: stand(ground, sprite, lawn.x + place[0], lawn.y + place[1]), place };
  });
}

/** They go round the lawn for a while, then fight where they are. */
class Day {
  private angle = 0;
  private walks = false;

  constructor(
    private readonly squad: readonly Walker[],
    private readonly foes: readonly Sprite[],
  ) {}

  begin() {
    this.turn();
    clock.loop(6000, this, this.turn);
    clock.frameLoop(1, this, this.walk);
    clock.loop(220, this, this.fight);
    clock.loop(3000, this, this.warn);
    for (const [index, ani] of ['xuanyun', 'zhuoshao', 'zhongdu', 'hudun'].entries()) {
      const display = this.foes[index * 3].display as DisplayActor;
      PartUtil.addToTarget(display, index ? display.posBody : display.posHead, `spine/buff/${ani}.sk`);
    }
  }

  /** Where the next blows will land. */
  private warn() {
    const { x, y } = this.squad[0].sprite;
    const [circle, pie, strip] = [0, 7, 13].map(index => this.foes[index]);
    CircleWarning.createUI().setRadius(90).setPos(circle.x, circle.y).playAni();
    const angle = (Math.atan2(y - pie.y, x - pie.x) * 180) / Math.PI;
    PieWarning.createUI()
      .setPie(190, 60, angle - 30)
      .setPos(pie.x, pie.y)
      .playAni(1500, 300);
    const way = (Math.atan2(y - strip.y, x - strip.x) * 180) / Math.PI;
    RectWarning.createUI().setRect(260, 70, way).setPos(strip.x, strip.y).playAni(1500);
  }

  private turn() {
    this.walks = !this.walks;
    for (const { sprite } of this.squad) sprite.changeState(this.walks ? EActorState.Move : EActorState.Idle);
  }

  private walk() {
    for (const foe of this.foes) foe.display?.update();
    for (const { sprite } of this.squad) sprite.display?.update();
    if (!this.walks) return;
    this.angle += clock.delta / 900;
    for (const { sprite, place } of this.squad) {
      const x = lawn.x + place[0] + 70 * Math.sin(this.angle);
      const y = lawn.y + place[1] + 70 * (1 - Math.cos(this.angle));
      sprite.setPos(x, y, Math.atan2(y - sprite.y, x - sprite.x));
    }
  }

  private fight() {
    if (this.walks) return;
    const foe = randomOf(this.foes);
    const { sprite } = randomOf(this.squad);
    const [attacker, target] = randomInt(0, 3) ? [sprite, foe] : [foe, sprite];
    if (attacker.type === ESpriteType.Pet || target.type === ESpriteType.Pet || attacker.isCasting()) return;
    attacker.dir = Math.atan2(target.y - attacker.y, target.x - attacker.x);
    attacker.changeState(EActorState.Attack);
    clock.once(300, target, hurt, target);
  }
}

function hurt(target: Sprite) {
  const { display } = target;
  const luck = randomInt(0, 9);
  if (!luck) displays.hurtNum(target, 0, false, Lang.MISS);
  else if (luck === 1) displays.hurtNum(target, randomInt(100, 900));
  else {
    displays.hurtNum(target, -randomInt(100, 2000), luck > 7);
    if (target.beHitDisplay) MiscUtil.doBeHit(target.beHitDisplay);
  }
  display?.updateHpCom(randomInt(3, 10) / 10);
}

/** They walk in a circle, stop to fight, and one of them mounts. */
export const crowd: Entry = {
  name: 'crowd',
  async show(stage: Stage) {
    const island = await openMaps(stage, 2);
    await Promise.all([RefLoader.it.loadPreRef(), RefLoader.it.loadMainRef(), FontMgr.loadBMFonts()]);
    addViews((await import('#view/battle/views')).default);
    surroundings.isRegionUnlock = () => true;
    const ground = surroundings.objLayer()!;
    MapFacade.it.init(island, ground, ground, ground, ground, ground, island.addChild(new Node()));
    const squad = gatherSquad(ground);
    const refs = MonsterRefMgr.it.getMonsterRefs();
    const foes = Array.from({ length: 20 }, (_, index) => {
      const ref = refs.find(({ name }) => name === monsters[index === 19 ? 7 : index % 7])!;
      const angle = (index * Math.PI) / 10;
      const far = 1 + (index % 3) * 0.25;
      const sprite = SpriteFactory.createMonster(ref, null);
      return stand(ground, sprite, lawn.x + Math.cos(angle) * 260 * far, lawn.y + 20 + Math.sin(angle) * 330 * far);
    });
    const rider = squad[1].sprite.display as DisplayActor;
    rider.body.mountOf = () => ids['mount/liehu'];
    island.scrollTo(lawn.x - stage.width / 2, lawn.y - stage.height / 2);
    new Day(squad, foes).begin();
  },
};
