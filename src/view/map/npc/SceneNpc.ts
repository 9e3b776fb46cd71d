import { TaskProxy } from '#activity/task/TaskProxy';
import { ENpcType } from '#combat/enums';
import type { Skeleton } from '#engine/animation/Skeleton';
import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import type { PointerEvent } from '#engine/Pointer';
import { AppFacade } from '#frame/AppFacade';
import { AniMgr } from '#frame/animation/AniMgr';
import { NotifyName } from '#frame/names/NotifyName';
import { Second } from '#frame/settings/ClientConst';
import { AssetsRefMgr } from '#frame/tables/AssetsRefMgr';
import { GlobalRefMgr } from '#frame/tables/GlobalRefMgr';
import { SpineStyleRefMgr } from '#frame/tables/SpineStyleRefMgr';
import { Lang } from '#frame/texts/Lang';
import { tran } from '#frame/texts/translate';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { FloatGoodsMgr } from '#items/item/FloatGoodsMgr';
import { mui } from '#mui';
import { CmdCode } from '#net/CmdCode';
import { getCondIsMeet } from '#player/fn/conditions';
import type { ISceneNpc } from '#world/cast';
import { MapFacade } from '#world/facade/MapFacade';
import { SceneMgr } from '#world/scene/SceneMgr';
import { SceneProxy } from '#world/scene/SceneProxy';
import { SceneRefMgr } from '#world/scene/SceneRefMgr';
import type { NpcRef } from '#world/scene/sceneRefs';
import { battleOwner } from '../../battle/battleOwner';
import type { House } from '../../battle/clearView';
import { isTouched, PopUp } from './PopUp';
import { SceneTaskScript } from './SceneTaskScript';
import { Sidestep } from './Sidestep';

/** So near the squad must come, in pixels. */
export const NpcShowDist = 160;

const unlockLight = 'spine/gongnengjiesuo.sk';
const bossMark = 'spine/map/bossbiaoshi.sk';
/** What is handed in flies; then he is asked. A tap within the pause counts as the same. */
const [flightTime, tapPause] = [1500, 5 * Second];
/** What floats above somebody keeps this distance. */
const headroom = 16;
/** He wants to be met on his own pier: the way to him is narrow. */
const shyNpc = { refId: 4, reach: 120 };
/** What a tap does, by kind. */
const captions: Readonly<Record<number, string>> = {
  [ENpcType.Transfer]: '传送',
  [ENpcType.FuncOpen]: '进入',
  [ENpcType.DirectTrans]: '出海',
  [ENpcType.TransferNh]: '上船',
};
/** Animations of things, by number. */
const [open, locked] = [1, 2];

/**
 * Somebody who stands on the map: his figure among the others, and above it either what he asks for or what can be done
 * with him, as soon as the squad is near. Kinds differ in what follows a tap.
 */
export class SceneNpc extends mui.ui.map.SceneNpcUI implements ISceneNpc, House {
  protected readonly ref: NpcRef;
  protected ske: Skeleton | null = null;
  /** An effect is under way: nothing else about him changes meanwhile. */
  protected playing = false;
  /** Whether winning him over is celebrated. */
  protected readonly hasUnlockAni: boolean = false;
  private canUse = false;
  private isGone = false;
  private hideAndStop = false;
  private bubble: mui.ui.map.SceneTaskUI | null = null;
  private bossSke: Skeleton | null = null;
  private lastTap = Number.NEGATIVE_INFINITY;
  private readonly popUp = new PopUp();
  private readonly sidestep = new Sidestep();

  constructor(ref: NpcRef) {
    super();
    this.ref = ref;
    this.dataSource = ref;
    this.name = ref.name;
    this.btnDetail.on('click', this.onClickDetail, this);
    this.lblDetail.text = captions[ref.type] ?? '对话';
  }

  /** After the constructor, when the kind's own fields are there. */
  init(): this {
    this.checkCanUse();
    this.addDisplaySke();
    this.addTaskUI();
    this.resetPos();
    clock.frameOnce(3, this, this.resetSubUI); // by then he stands at his place
    this.setRedPoint(true);
    AppFacade.dsp.on(CmdCode.SceneNpcUnlockBc, this, this.hideBossUI);
    return this;
  }

  get npcType(): ENpcType {
    return this.ref.type;
  }

  get refId(): number {
    return this.ref.refId;
  }

  /** People have a way to stand. */
  get isHouse(): boolean {
    return this.ref.type === ENpcType.FuncOpen && !this.ref.action;
  }

  get taskUI(): Node | null {
    return this.bubble;
  }

  /** Whoever asks for nothing is won over as soon as he can be met. */
  protected get isWon(): boolean {
    return SceneProxy.re.isNpcUnlock(this.refId) || (!this.ref.cost && this.canUse);
  }

  // ---- who may meet him

  private readonly checkCanUse = () => {
    if (this.canUse) return;
    const { dsp } = AppFacade;
    const news = [CmdCode.TaskInfoVobc, NotifyName.FnOpen, NotifyName.PlayerUpLevel] as const;
    for (const name of news) dsp.off(name, this, this.checkCanUse);
    this.canUse = this.isMet();
    if (!this.canUse) {
      for (const name of news) dsp.on(name, this, this.checkCanUse);
      return;
    }
    this.lblName.text = this.ref.name;
    this.lblName.visible = !!this.ref.name;
    if (this.ske) this.showState();
  };

  protected isMet(): boolean {
    return getCondIsMeet(this.ref.finishCondition);
  }

  // ---- how he looks

  private addDisplaySke() {
    const style = SpineStyleRefMgr.it.getRef(this.ref.ani);
    if (!style) return;
    const { battleScale } = style;
    if (style.size) {
      const [width, height] = StrUtil.split2Int(this.ref.size, '_');
      this.size(width * battleScale, height * battleScale);
    }
    const path = AssetsRefMgr.it.getAsset(style.name);
    const ske = AniMgr.it.addSpine(path, this.img, this.width / 2, this.height, battleOwner, () => this.showState());
    ske.scale.set(battleScale);
    ske.once('failed', () => {
      if (this.ske === ske) this.ske = null;
    });
    this.ske = ske;
  }

  /** At rest: his own way to stand, or what shows whether he is won over. */
  protected showState() {
    const { ske } = this;
    if (!ske?.ready || this.playing) return;
    const [animation, loops] = this.ref.action.split('_');
    if (animation && loops === '1') ske.play(animation);
    else if (animation) {
      Object.assign(ske, { visible: false, playbackRate: 10 }); // he is there in its last pose
      ske.play(animation, false, () => Object.assign(ske, { visible: true, playbackRate: 1 }));
    } else if (this.hasUnlockAni) ske.play(this.isWon ? open : locked);
  }

  private resetPos() {
    this.pivot.set(this.width / 2, this.height);
    this.position.set(this.ref.posX, this.ref.posY);
  }

  private resetSubUI() {
    const { topLayer } = MapFacade.it;
    if (!topLayer) return;
    for (const node of [this.bubble, this.boxDetail]) if (node && !node.destroyed) this.float(node, topLayer);
    this.addOtherWidget(topLayer);
  }

  /** Its pointer's tip over his head. */
  protected float(node: Node, layer: Node) {
    node.pivot.set(node.width / 2, node.height);
    layer.addChild(node);
    node.position.set(this.x, this.y - this.height - headroom);
    node.zOrder = this.y;
  }

  protected addOtherWidget(_layer: Node) {}
  protected setRedPoint(_on: boolean) {}

  // ---- what he asks for

  private addTaskUI() {
    const { cost, refId } = this.ref;
    if (!cost || SceneProxy.re.isNpcUnlock(refId)) return;
    const bubble = new mui.ui.map.SceneTaskUI();
    bubble.visible = false;
    this.bubble = bubble;
    bubble.on('click', this.onClickUI, this);
    this.showWish();
    const script = UIUtil.regScript(bubble, SceneTaskScript);
    if (script) script.isLocked = () => !!this.friendFirst;
    script?.flush(cost);
  }

  /** Who must have been won over before him. */
  private get friendFirst(): NpcRef | null {
    const { miwuUnlockCon } = this.ref;
    return SceneProxy.re.isNpcUnlock(miwuUnlockCon) ? null : SceneRefMgr.it.getNpcRef(miwuUnlockCon);
  }

  /** Somebody guards him: he must be beaten first. */
  get showBossUI(): boolean {
    return !!this.ref.bossId && !SceneProxy.re.isNpcBossUnlock(this.ref.bossId);
  }

  private showWish() {
    const { bubble } = this;
    if (!bubble) return;
    const isGuarded = this.showBossUI;
    bubble.img.visible = !isGuarded;
    bubble.getScript(SceneTaskScript)?.colour();
    if (!isGuarded) {
      this.bossSke?.destroy();
      this.bossSke = null;
    } else this.bossSke ??= AniMgr.it.addSpine(bossMark, bubble, bubble.width / 2, bubble.height, battleOwner);
  }

  /** The server has told whom the player has won over. */
  readonly hideBossUI = () => {
    if (this.checkNpcUnlock(false)) this.showState();
    else this.showWish();
  };

  private destroyTaskUI() {
    clock.clear(this, this.onClickTask);
    this.bubble?.destroy();
    this.bubble = this.bossSke = null;
  }

  // ---- who is near

  tickVisible() {
    if (this.playing) return;
    if (this.hideAndStop) {
      this.boxDetail.visible = false;
      if (this.bubble) this.bubble.visible = false;
    }
    this.visible = !this.hideAndStop && !this.isGone && MapFacade.it.isNearActorPoint(this.x, this.y);
    if (this.visible && this.canUse && !MapFacade.it.mapMoving) this.tickBtn();
  }

  private tickBtn() {
    const { bubble, boxDetail, popUp, x, y } = this;
    const { actorPoint } = MapFacade.it;
    const isShy = this.refId === shyNpc.refId && !!bubble;
    const isNear = isShy
      ? MapFacade.it.isNearActorPoint(x, y, shyNpc.reach, shyNpc.reach)
      : MapFacade.it.isNearActorPoint(x, y, 2 * NpcShowDist, NpcShowDist);
    if (!isNear) {
      popUp.show(boxDetail, false);
      popUp.show(bubble, false);
      return;
    }
    SceneProxy.re.npcGuideTrigger(this.refId, Math.hypot(actorPoint.x - x, actorPoint.y - y));
    if (bubble) popUp.show(bubble, true);
    else popUp.show(boxDetail, this.hasDetail);
    if (boxDetail.visible) this.sidestep.look(boxDetail, this.btnDetail, 0.4 * this.width);
  }

  /** Whether a tap on him leads to anything. */
  protected get hasDetail(): boolean {
    return true;
  }

  checkClick(x: number, y: number): boolean {
    const { boxDetail, btnDetail, bubble } = this;
    // The box reaches from its own place to where its button has stepped aside.
    return (boxDetail.visible && isTouched(btnDetail, x, y)) || isTouched(bubble, x, y);
  }

  get isHideAndStop(): boolean {
    return this.hideAndStop;
  }

  setHideAndStop(flag: boolean) {
    this.hideAndStop = flag;
    this.tickVisible();
  }

  addTo(parent: Node) {
    parent.addChild(this);
  }

  // ---- taps

  onClickDetail() {
    void this.mainTaskCmp;
  }

  /** False, and he says why, while the story has not come to him. */
  get mainTaskCmp(): boolean {
    const { mainTaskId, activeTips } = this.ref;
    const tasks = mainTaskId ? TaskProxy.re.getMainTasks() : null;
    const order = tasks?.getTaskRef(mainTaskId)?.order;
    const current = tasks?.getCurTask()?.getRef()?.order;
    if (!order || !current || current >= order) return true;
    UIUtil.showTips(activeTips);
    return false;
  }

  onClickUI(event: PointerEvent) {
    event.stopPropagation();
    const { ref, bubble } = this;
    if (!bubble || !this.mainTaskCmp) return;
    if (this.showBossUI) {
      AppFacade.it.eventAll(NotifyName.MapNpcBossDialog, [ref, this.x, this.y]);
      return;
    }
    const script = bubble.getScript(SceneTaskScript);
    const refusal = this.whyNot(!!script?.itemEnough());
    if (refusal) return UIUtil.showTips(refusal);
    if (clock.now - this.lastTap < tapPause) return;
    this.lastTap = clock.now;
    const start = MapFacade.it.objLayer?.toGlobal(MapFacade.it.actorPoint);
    const end = bubble.toGlobal({ x: bubble.width / 2, y: bubble.height / 2 });
    if (start) FloatGoodsMgr.it.parabola([script!.vo], start, [end]);
    clock.once(flightTime, this, this.onClickTask);
    if (this.hasUnlockAni) AniMgr.it.saveSpine2Mediator(unlockLight, battleOwner);
  }

  private whyNot(isEnough: boolean): string {
    if (!isEnough) return tran(Lang.z3);
    const { friendFirst } = this;
    if (friendFirst) return StrUtil.format(tran(Lang.z120), tran(friendFirst.name));
    const reach = GlobalRefMgr.it.ref.NpcMonsterDist;
    const monsters = (reach && SceneMgr.it.curSceneObj?.monsters.values) || [];
    const isDanger = monsters.some(
      each => !each.isDead() && !each.isHideAndStop() && Math.hypot(each.x - this.x, each.y - this.y) < reach,
    );
    return isDanger ? tran(Lang.z35) : '';
  }

  onClickTask() {
    void this.sendNpcUnlock();
  }

  // ---- winning him over

  /** Whether he is; a refusal has been told to the player. */
  async sendNpcUnlock(): Promise<boolean> {
    await SceneProxy.re.sendNpcUnlock(this.refId).catch(() => {});
    return !this.destroyed && this.checkNpcUnlock();
  }

  checkNpcUnlock(playEffect = true): boolean {
    if (!SceneProxy.re.isNpcUnlock(this.refId)) return false;
    this.destroyTaskUI();
    if (this.ref.cmpHide) this.isGone = true;
    if (this.hasUnlockAni && playEffect) this.addUnlockAni();
    return true;
  }

  private addUnlockAni() {
    const { ske } = this;
    if (!ske || this.playing) return this.unlockFinish();
    this.playing = true;
    const light = AniMgr.it.addSpine(unlockLight, ske.parent as Node, ske.x, ske.y, battleOwner, () => {
      light.scale.copyFrom(ske.scale);
      ske.visible = false;
      light.play(1, false, finish);
    });
    const finish = () => {
      light.destroy();
      this.unlockFinish();
    };
    light.once('failed', finish);
  }

  protected unlockFinish() {
    this.playing = false;
    if (!this.ske) return;
    this.ske.visible = true;
    this.showState();
  }

  protected override onDestroy() {
    clock.clearAll(this);
    AppFacade.dsp.offCaller(this);
    this.setRedPoint(false);
    this.destroyTaskUI();
    if (!this.boxDetail.destroyed) this.boxDetail.destroy();
  }
}
