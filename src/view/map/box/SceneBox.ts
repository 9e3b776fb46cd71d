import { clock } from '#engine/clock';
import { strongOut } from '#engine/tween/ease';
import { stopTweens } from '#engine/tween/registry';
import { tween } from '#engine/tween/Tween';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { openWindow } from '#frame/window/openWindow';
import { mui } from '#mui';
import type { BoxVO } from '#world/box/BoxVO';
import type { ISceneBox } from '#world/cast';
import { MapFacade } from '#world/facade/MapFacade';
import { SceneMgr } from '#world/scene/SceneMgr';
import { SceneRefMgr } from '#world/scene/SceneRefMgr';
import { Part } from '../../battle/Part';
import { playBattleSound } from '../../battle/playBattleSound';
import { isTouched, PopUp } from '../npc/PopUp';
import { NpcShowDist } from '../npc/SceneNpc';
import { Sidestep } from '../npc/Sidestep';

/** The button keeps this distance from the lid. */
const headroom = 10;
/** In ms: a boss's chest jumps out, can be opened a little later, and spills over when the boss has gone in his cloud. */
const [growTime, restTime, spillTime] = [400, 600, 1100];

const looks = { washedUp: 'spine/map/baoxiang.sk', dropped: 'spine/map/jinbaoxiang.sk' };
export const lookOf = ({ boss }: BoxVO) => (boss ? looks.dropped : looks.washedUp);

/** A chest on the map, with a button above it for whoever is near. It goes when its record goes. */
export class SceneBox extends mui.ui.map.SceneBoxUI implements ISceneBox {
  private readonly popUp = new PopUp();
  private readonly sidestep = new Sidestep();
  private isResting = false;

  constructor(readonly vo: BoxVO) {
    super();
    this.name = vo.ref?.name ?? '';
    this.uiAni.url = lookOf(vo);
    this.pivot.set(this.width / 2, this.height);
    this.position.set(vo.x, vo.y);
    this.btnDetail.on('click', this.onClickDetail, this);
    AppFacade.dsp.on(NotifyName.MapSceneBoxDel, this, uids => {
      if (uids.includes(vo.uid) && !this.destroyed) this.destroy();
    });
  }

  get sceneId(): number {
    return this.vo.sceneId;
  }

  /** To its place in the world, on the layers of its islands. */
  setBoxPos(x: number, y: number) {
    const { boxDetail } = this;
    const group = SceneRefMgr.it.getSceneRef(this.sceneId || SceneMgr.it.curScene)?.group ?? 0;
    this.position.set(x, y);
    this.zOrder = y;
    MapFacade.it.getSceneObjLayer(group)?.addChild(this);
    boxDetail.pivot.set(boxDetail.width / 2, boxDetail.height);
    MapFacade.it.getSceneTopLayer(group)?.addChild(boxDetail);
    boxDetail.position.set(x, y - this.height - headroom);
    boxDetail.zOrder = boxDetail.y;
  }

  tickVisible() {
    if (this.isResting) return;
    const isNear = MapFacade.it.isNearActorPoint(this.x, this.y, 2 * NpcShowDist, NpcShowDist);
    this.popUp.show(this.boxDetail, isNear);
    if (this.boxDetail.visible) this.sidestep.look(this.boxDetail, this.btnDetail, 0.4 * this.width);
  }

  destroyOrExpire(): boolean {
    return this.destroyed || !this.vo.canOpen;
  }

  private onClickDetail() {
    if (!this.destroyOrExpire()) openWindow('SceneBoxDialog', this.vo);
  }

  /** It opens to whoever stands near, also without its button: in a fight that is hard to hit. */
  tap(x: number, y: number): boolean {
    if (this.destroyOrExpire()) return false; // the scene forgets it at its next tick
    const { actorPoint } = MapFacade.it;
    const isHit = Math.abs(x - this.x) < this.width / 2 && y > this.y - this.height && y < this.y;
    const isNear = Math.max(Math.abs(actorPoint.x - this.x), Math.abs(actorPoint.y - this.y)) < 2 * NpcShowDist;
    if (!isHit || !isNear || !this.boxDetail.visible) return false;
    this.onClickDetail();
    return true;
  }

  checkClick(x: number, y: number): boolean {
    const { destroyed, boxDetail, btnDetail } = this;
    return !destroyed && boxDetail.visible && isTouched(btnDetail, x, y);
  }

  bossDropBoxAni() {
    this.isResting = true;
    this.boxDetail.visible = false;
    clock.once(restTime, this, () => {
      this.isResting = false;
    });
    this.scale.set(0);
    tween(this, { scaleX: 1, scaleY: 1 }, growTime, { ease: strongOut });
    clock.once(spillTime, this, this.spill);
  }

  private spill() {
    const { x, y } = this;
    const coins = Part.create()
      .setAni('spine/effect/coins.sk')
      .setXY(x, y - this.height / 2);
    coins.setScaleXY(1.6, 1.6).addTo(MapFacade.it.effectLayer).oncePlay(1);
    playBattleSound('chest');
  }

  protected override onDestroy() {
    clock.clearAll(this);
    stopTweens(this);
    AppFacade.dsp.offCaller(this);
    if (!this.boxDetail.destroyed) this.boxDetail.destroy();
  }
}
