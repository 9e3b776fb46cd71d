import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { cast } from '#world/cast';
import { MapFacade } from '#world/facade/MapFacade';
import { MapGroupData } from '#world/path/MapGroupData';
import { SceneMgr } from '#world/scene/SceneMgr';
import { EActorState } from '../enums';
import type { IOwnSprite } from '../ISprite';
import { LayoutMgr } from '../layout/LayoutMgr';
import { ActorSprite } from './ActorSprite';

/** Farther from his place than this he has fallen behind; pixels. */
const behind = 100;

/**
 * One who walks with the own squad: under the joystick straight to his place in formation, afterwards by a way that is
 * looked for.
 */
export abstract class SquadSprite extends ActorSprite implements IOwnSprite {
  override selfActor = true;
  /** The joystick steers the squad. */
  rocking = false;
  /** He is stuck, and finds his way himself for a while: until this server time. */
  aiRocking = false;
  stopAiRockT = 0;
  rockingDir: number | null = null;

  protected listenToJoystick() {
    AppFacade.dsp.on(NotifyName.RecalcGeneralPos, this, this.endRocking);
    AppFacade.dsp.on(NotifyName.UpdateJoystickAngle, this, this.startRocking);
  }

  private get isPaused(): boolean {
    return !!this.scene?.context.pause;
  }

  startRocking(radian: number) {
    if (this.isDead() || this.isPaused) return;
    if (!this.rocking && !this.isStateOf(EActorState.Move)) this.changeState(EActorState.Move, radian);
    this.rocking = true;
    this.rockingDir = radian;
    this.inSafeArea = MapFacade.it.actorPointInSafe;
  }

  endRocking() {
    this.rocking = false;
    this.aiRocking = false;
    this.rockingDir = null;
    this.inSafeArea = MapFacade.it.actorPointInSafe;
    if (this.isDead() || this.isPaused) return;
    if (this.isStateOf(EActorState.Move)) this.changeState(EActorState.Idle);
    const { x, y } = LayoutMgr.it.actorPoint(this.getID());
    const end = this.spritePathComponent.getEndTrack();
    if (end?.x === x && end.y === y) return;
    this.spritePathComponent.clearPath();
    this.spritePathComponent.findPathMoveTo({ x, y });
  }

  override update() {
    if (this.rocking && !this.aiRocking && !this.fellBehind && !this.isStunned()) this.keepPace();
    super.update();
  }

  /** Who is nearly there steps right onto his place, or he would tremble around it. */
  private keepPace() {
    const place = LayoutMgr.it.actorPoint(this.getID());
    const distance = Math.hypot(place.x - this.x, place.y - this.y);
    if (distance <= this.mapMoveSpeed && MapGroupData.it.isMovableXy(place.x, place.y)) {
      this.setPos(place.x, place.y);
      this.turnTo(this.rockingDir ?? this.dir);
    }
    this.changeState(EActorState.Move, place);
  }

  protected lookForSquad() {
    const { x, y } = LayoutMgr.it.actorPoint(this.getID());
    this.fellBehind = this.rocking && Math.hypot(x - this.x, y - this.y) > behind;
  }

  /** The squad fights or rests as a whole: nobody stands idle beside his mates because his own place lies in a safe area. */
  override asyncPos() {
    super.asyncPos();
    this.inSafeArea = MapFacade.it.actorPointInSafe;
  }

  override setPos(x: number, y: number, dir?: number) {
    if (this.display?.destroyed) {
      this.display = null; // it has gone with the place where he fought
      this.bindDisplay();
    }
    super.setPos(x, y, dir);
    SceneMgr.it.syncPositionLater();
  }

  override get actorInMapSpeed(): number {
    return MapFacade.myMoveSpeed;
  }

  /** Without a look at where he is to go. */
  protected stopRocking() {
    if (this.stopAiRockT) MapFacade.findPathMult = 1;
    this.stopAiRockT = 0;
    this.rocking = false;
    this.aiRocking = false;
  }

  fly2ap() {
    if (MapFacade.it.inMapWindow(this.x, this.y)) return;
    const { x, y } = LayoutMgr.it.findEmptyPos(this);
    this.spritePathComponent.jumpTo(x, y); // or he would walk back to where his way began
    cast.enterAni(this);
  }

  override onRecycle() {
    super.onRecycle();
    this.stopRocking();
    this.rockingDir = null;
  }
}
