import type { IOwnSprite } from '#combat/ISprite';
import { clock } from '#engine/clock';
import type { Panel } from '#engine/controls/Panel';
import { randomInt } from '#engine/random';
import { linear, strongInOut } from '#engine/tween/ease';
import { stopTweens } from '#engine/tween/registry';
import { tween } from '#engine/tween/Tween';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { GameSetting } from '#frame/settings/GameSetting';
import { SoundMgr } from '#frame/sound/SoundMgr';
import { cast } from '#world/cast';
import { MapFacade } from '#world/facade/MapFacade';
import { AutoPathMgr } from '#world/path/AutoPathMgr';
import { MapGroupData } from '#world/path/MapGroupData';
import { SceneMgr } from '#world/scene/SceneMgr';
import type { SceneTransferArg } from '#world/scene/SceneTransferArg';

/** How small the world becomes while one travels, and how long that takes; times in ms. */
const [farScale, scaleTime] = [0.75, 600];
const glideTime = 1200;
const exitTime = 2000;
const plainExitTime = 300;
const arrivalTime = 1500;

type Stage = 'rest' | 'leaving' | 'gliding' | 'arriving';

/**
 * The squad travels to another place of the same islands: the world draws back, the heroes vanish, the camera glides,
 * they appear. One journey at a time; `finish` ends it at its goal at once.
 */
export class Journey {
  /** What the camera looks at. */
  private readonly eye = { x: 0, y: 0 };
  private stage: Stage = 'rest';
  private target!: SceneTransferArg;

  constructor(
    private readonly mapWindow: Panel,
    private readonly hooks: {
      /** Nobody is there any more, and the camera sets out for that place. */
      leaving(to: { x: number; y: number }): void;
      /** The squad stands in the new scene. */
      moved(sceneId: number): void;
      arriving(sceneId: number): void;
      /** All is as before. */
      ended(): void;
    },
  ) {}

  start(target: SceneTransferArg) {
    this.finish();
    const { mapWindow, eye } = this;
    if (AutoPathMgr.it.isAutoPath) AutoPathMgr.it.stop();
    this.target = target;
    this.stage = 'leaving';
    eye.x = (mapWindow.hScrollBar?.value ?? 0) + mapWindow.width / 2;
    eye.y = (mapWindow.vScrollBar?.value ?? 0) + mapWindow.height / 2;
    MapFacade.it.mapMoving = true;
    GameSetting.isGameStop = true;
    SceneMgr.it.curSceneObj?.whenSceneChange();
    if (!SceneMgr.it.loadScene(target.toSceneId)) {
      this.stage = 'rest';
      this.release();
      return;
    }
    clock.frameLoop(1, this, this.look);
    this.scaleTo(farScale, this.leave);
  }

  private look() {
    MapFacade.it.worldCenterXy(this.eye.x, this.eye.y);
  }

  private scaleTo(scale: number, done: () => void) {
    if (!this.target.isAni) return done.call(this);
    tween(this.mapWindow, { scaleX: scale, scaleY: scale }, scaleTime, {
      ease: linear,
      replace: true,
      done: () => done.call(this),
    });
  }

  private leave() {
    SceneMgr.it.sendSceneLeave();
    if (!this.target.isAni) return clock.once(plainExitTime, this, this.move);
    SoundMgr.it.playSound('teleport');
    for (const sprite of travellers()) after(randomInt(50, 700), sprite, cast.outAni);
    clock.once(exitTime, this, this.move);
  }

  private move() {
    this.stage = 'gliding';
    this.hooks.leaving(this.target.toPoint);
    this.settle();
    tween(this.eye, { ...this.target.toPoint }, glideTime, { ease: strongInOut, done: () => this.arrive() });
  }

  /** The squad is there, though nobody sees it yet. */
  private settle() {
    const { toSceneId, toPoint } = this.target;
    const scene = SceneMgr.it.sceneMap.get(toSceneId)!;
    SceneMgr.it.onSceneChange(toSceneId, scene.ref.mapId);
    MapFacade.it.updateActorPoint(toPoint.x, toPoint.y, 0);
    this.hooks.moved(toSceneId);
    for (const hero of cast.heroes()) {
      if (hero.isDead()) continue;
      hero.setPos(toPoint.x, toPoint.y);
      hero.enterScene(scene);
    }
  }

  private arrive() {
    this.stage = 'arriving';
    for (const sprite of travellers()) {
      lineUp(sprite);
      cast.enterAni(sprite, randomInt(1, 500));
    }
    this.enter();
    clock.once(arrivalTime, this, this.comeNear);
  }

  private enter() {
    SceneMgr.it.sendSceneEnter();
    SceneMgr.it.syncSprite();
    this.hooks.arriving(this.target.toSceneId);
  }

  private comeNear() {
    this.scaleTo(1, this.end);
    AppFacade.it.eventAll(NotifyName.MapHeroChange);
  }

  private end() {
    this.stage = 'rest';
    this.release();
    this.hooks.ended();
  }

  private release() {
    clock.clearAll(this);
    stopTweens(this.eye);
    MapFacade.it.mapMoving = false;
    GameSetting.isGameStop = false;
  }

  /** For whoever cannot wait: another journey, or an instance. */
  finish() {
    const { stage } = this;
    if (stage === 'rest') return;
    stopTweens(this.mapWindow);
    if (stage === 'leaving') {
      if (!clock.has(this, this.move)) SceneMgr.it.sendSceneLeave();
      this.settle();
    }
    if (stage !== 'arriving') {
      travellers().forEach(appear);
      this.enter();
    }
    Object.assign(this.mapWindow, { scaleX: 1, scaleY: 1 });
    this.stage = 'rest';
    this.release();
    MapFacade.it.worldCenterPos(MapFacade.it.actorPoint);
  }

  /** The map is gone. */
  stop() {
    this.stage = 'rest';
    clock.clearAll(this);
    stopTweens(this.eye);
  }
}

/** The living heroes and the pet. */
const travellers = (): IOwnSprite[] => {
  const pet = cast.pet();
  return [...cast.heroes().filter(hero => !hero.isDead()), ...(pet ? [pet] : [])];
};

/** To his place in formation, or to the middle when nobody can stand there. */
function lineUp(sprite: IOwnSprite) {
  const { actorPoint } = MapFacade.it;
  const place = cast.formationPoint(sprite);
  const { x, y } = place && MapGroupData.it.isMovableXy(place.x, place.y) ? place : actorPoint;
  sprite.setPos(x, y);
}

/** He may have vanished already, or be about to. */
function appear(sprite: IOwnSprite) {
  clock.clear(sprite, cast.outAni);
  lineUp(sprite);
  cast.enterAni(sprite);
}

/** On the sprite's own timer: it ends with him. */
const after = (ms: number, sprite: IOwnSprite, run: (sprite: IOwnSprite) => void) =>
  clock.once(ms, sprite, run, sprite);
