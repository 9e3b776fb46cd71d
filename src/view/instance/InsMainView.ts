import { isHunt, isShared, rulesIn, rulesOf } from '#combat/FightRules';
import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import { AppFacade } from '#frame/AppFacade';
import { ResMgr } from '#frame/assets/ResMgr';
import { ELimitTimeGiftCondType } from '#frame/enums/shared';
import { NotifyName } from '#frame/names/NotifyName';
import { services } from '#frame/services';
import { Second } from '#frame/settings/ClientConst';
import { GameSetting } from '#frame/settings/GameSetting';
import { SoundMgr } from '#frame/sound/SoundMgr';
import { fightMode } from '#frame/start/registry';
import { UIUtil } from '#frame/ui/UIUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { openWindow } from '#frame/window/openWindow';
import { ViewMgr } from '#frame/window/ViewMgr';
import type { InsArg } from '#instance/ins/InsArg';
import { InsProxy } from '#instance/ins/InsProxy';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { C_Player } from '#player/player/PlayerVO';
import type { net } from '#protocol';
import { WorldBossProxy } from '#pvp/worldBoss/WorldBossProxy';
import { MapFacade } from '#world/facade/MapFacade';
import { ETileProperty } from '#world/map/mapEnums';
import { AutoPathMgr } from '#world/path/AutoPathMgr';
import type { Scene } from '#world/scene/Scene';
import { SceneMgr } from '#world/scene/SceneMgr';
import { SceneProxy } from '#world/scene/SceneProxy';
import { SceneRefMgr } from '#world/scene/SceneRefMgr';
import { LayoutScript } from '../battle/LayoutScript';
import { MainChatBar } from '../main/widgets/MainChatBar';
import { SceneBoxTipsScript } from '../map/box/SceneBoxTipsScript';
import { JoystickScript } from '../map/JoystickScript';
import { MapHeroListScript } from '../map/MapHeroListScript';
import { SquadCamera } from '../map/SquadCamera';
import { whenInSight } from '../map/whenInSight';
import { BaseInsCtrl } from './BaseInsCtrl';
import { WbNearestScript } from './boss/WbNearestScript';
import type { BattleResult, FightMode } from './FightMode';
import { AutoBattle } from './fight/AutoBattle';
import { rise } from './fight/applyAoi';
import { dropItems } from './fight/dropItems';
import { isFinished } from './fight/endRule';
import { Field } from './fight/Field';
import { addPushedBuff, attackOther, lockCamp, nameOfKiller } from './fight/orders';
import { WalkUp } from './fight/WalkUp';
import { InsMiniMapScript } from './panels/InsMiniMapScript';
import { LimitSpineScript } from './panels/LimitSpineScript';
import { PvpTimeTickScript } from './panels/PvpTimeTickScript';
import { SceneTipsScript } from './panels/SceneTipsScript';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    InsMainView: InsArg;
  }
}

/** How often the client looks whether the fight is over, and what it grants the last one to fall. */
const [watchInterval, lastFall] = [500, 3 * Second];
/** The fight begins then, whatever is still loading. */
const longestLoad = 5 * Second;
/** Between the end and its result. */
const breath = 2 * Second;
/** Between the heads at the left, the clock above and the stick below. */
const free = { side: 100, top: 0.1, bottom: 0.28 };
/** Where many fight, there are a boss's bar and lists up there. */
const freeAmongMany = { ...free, top: 0.24, watches: true };

export interface Settlement {
  /** Says how it ended. */
  dialog?: boolean;
  /** Nothing is shown, and nothing waited for. */
  now?: boolean;
  /** Says that it has ended. */
  tip?: boolean;
}

/**
 * The one screen of all fights that have a place of their own, from the way in to the way out. What is particular about
 * a kind of fight comes from its feature: see `FightMode`. The server judges; the first verdict counts.
 */
export class InsMainView extends BaseMediator<mui.ui.ins.InsMainViewUI, InsArg> {
  static readonly NAME = 'InsMainView';

  launch!: InsArg;
  /** What the result tells: modes may put in their own. None at all is not the same as an empty list. */
  reward: readonly net.CmdItemVO[] | null = null;
  ext: unknown;
  /** A defeat may be taken back, for a price. */
  canRevive = true;
  /** The player is asked whether he wants that, or was just now. */
  isReviving = false;
  private mode!: FightMode;
  private ctrl!: BaseInsCtrl;
  private field!: Field;
  private auto!: AutoBattle;
  private readonly walkUp = new WalkUp();
  private camera!: SquadCamera;
  private top: Node | null = null;
  /** Who has come since the server let us in, while the place is still being fetched. */
  private early: net.CmdSceneAoiBC[] | null = null;
  private isLoaded = false;
  private isWon = false;
  private isResultShown = false;
  /** How many have been shown. Only the last one has consequences. */
  private results = 0;
  private isClosed = false;

  init() {
    this.viewComponent = new mui.ui.ins.InsMainViewUI();
    this.foldPadFull = true;
    this.launch = this._args;
    this.mode = fightMode(this.launch.insType);
    this.camera = new SquadCamera(() => this.view.panel, isShared(rulesOf(this.launch.insType)) ? freeAmongMany : free);
  }

  get scene(): Scene | null {
    return this.field.scene;
  }

  private get isHunt(): boolean {
    return isHunt(rulesOf(this.launch.insType));
  }

  protected override reactions(): Reactions {
    const verdict = (won: boolean) => {
      this.reward = InsProxy.re.insData?.rewards ?? [];
      this.settle(won);
    };
    return {
      [NotifyName.StartJoystickAngle]: () => {
        this.walkUp.yield(true);
        this.rest(true);
      },
      [NotifyName.StopJoystickAngle]: () => {
        this.walkUp.yield(false);
        this.rest(false);
      },
      [NotifyName.MapInsEnter]: () => void this.enter(),
      [NotifyName.MapInsInitError]: () => this.settle(false, { now: true }),
      [NotifyName.MapInsCDCmp]: () => this.ctrl.insTickStart(true),
      [NotifyName.MapInsTickStart]: () => {
        this.startTick();
        this.ctrl.setInsStartTime();
      },
      [NotifyName.MapInsTickStartLater]: () => {
        this.completeLoad();
        clock.frameOnce(10, this, this.startTick);
      },
      [CmdCode.InsStartBc]: () => {
        this.startTick();
        const startTime = InsProxy.re.insData?.startTime;
        if (this.scene && startTime) this.scene.context.startTime = startTime;
      },
      [NotifyName.MapDropItem]: drops => this.scene && dropItems(this.view, this.top, drops),
      [NotifyName.MapInsTimeEnd]: limit => this.endTime(limit),
      [CmdCode.SceneAoiBc]: push => (this.scene ? this.update(push) : this.early?.push(push)),
      [CmdCode.RebirthBc]: push => this.onServerRevival(push),
      [NotifyName.NetError]: code => {
        if (code !== 0) return;
        this.isReviving = false;
        this.close();
      },
      [NotifyName.MapWorldBossNearest]: () =>
        this.scene && UIUtil.regScript(this.view.uiNearest, WbNearestScript)?.flush(this.scene, this.launch),
      [NotifyName.MapWorldBossAtkOther]: target => this.scene && attackOther(this.scene, ...target),
      [NotifyName.MapLockCamp]: ({ s, wc, c }) => this.scene && s !== C_Player.playerId && lockCamp(this.scene, wc, c),
      [NotifyName.AddBuffBhv]: addPushedBuff,
      [NotifyName.MapFbActorAllDead]: killer => {
        if (AutoPathMgr.it.isAutoPath) AutoPathMgr.it.stop(); // they will stand up elsewhere
        const name = killer && nameOfKiller(killer, this.launch);
        if (name) WorldBossProxy.re.killMeTarget = name;
      },
      [NotifyName.MapAreaChange]: area => this.tellArea(area),
      [NotifyName.MapFbClickBtnWaive]: () => void this.waive(true),
      [CmdCode.PrivilegeAutoChange]: () => this.auto.flush(),
      ...(this.mode.isJudgedByMode ? {} : { [CmdCode.InsSettlement]: verdict }),
      ...this.mode.settles?.(this),
    };
  }

  // ---- the way in

  onInitUI() {
    const { view, launch, mode } = this;
    Object.assign(InsProxy.re, { insJumpIns: null, fnAfterwards: 0 });
    openWindow('MapLoading', 2);
    ResMgr.it.gc();
    this.ext = launch.ext;
    this.field = new Field(view, launch);
    this.auto = new AutoBattle(view, launch);
    this.ctrl = new (mode.controller ?? BaseInsCtrl)();
    for (const part of [view.miniMap, view.uiHero, view.joystick]) part.visible = false; // each comes when it works
    view.btnWaive.on('click', this.onLeave, this);
    view.btnMask.on('click', () => UIUtil.showTips('取消自动战斗后可自由操控角色移动'));
    UIUtil.regScript(view.uiCD, PvpTimeTickScript);
    mode.opens?.(this);
    this.ctrl.initCtrl(launch);
    SceneMgr.it.sendSceneLeave();
    this.ctrl.insEnter();
  }

  /** The server has let us in. */
  private async enter() {
    const data = InsProxy.re.insData;
    if (!data || this.scene || this.isClosed) return;
    const { launch, ctrl, view } = this;
    if (data.refId !== launch.insId || data.lv !== launch.insLv) launch.changeLevel(data.refId, data.lv);
    this.early = [];
    const scene = await this.field.open(data, ctrl);
    if (this.isClosed) return;
    if (!scene) return this.settle(false, { now: true });
    this.top = ctrl.getExtUI(scene);
    if (this.top) view.addChildAt(this.top, view.getChildIndex(view.panel) + 1).position.set(102, 14);
    if (this.mode.hasHeads) UIUtil.regScript(view.uiHero, MapHeroListScript)?.flush(scene);
    if (this.mode.map) this.showMap(scene.ref.name, this.mode.map);
    if (this.mode.hasChat) {
      view.uiChat.visible = true;
      UIUtil.regScript(view.uiChat, MainChatBar);
    }
    SceneMgr.it.sendSceneEnter();
    SceneMgr.it.syncPosTimer(true);
    if (launch.isNeutrality)
      for (const monster of scene.monsters.values) if (monster.isBoss) scene.context.addSyncMonster(monster.getID());
    clock.once(longestLoad, this, this.completeLoad);
    this.centre(); // what lies there is painted now
    MapFacade.it.loadMapBgRes(MapFacade.it.actorPoint, () => void whenInSight().then(() => this.completeLoad()));
    ctrl.sceneCreated(scene);
    for (const push of this.early.splice(0)) this.update(push);
    const crowded = services.config.extConfig()?.limitSpineFb?.split('#') ?? [];
    if (crowded.includes(String(launch.insType))) UIUtil.regScript(view, LimitSpineScript)?.flush(scene);
  }

  private update(push: net.CmdSceneAoiBC) {
    this.field.update(push);
    this.ctrl.updateAoi(push);
  }

  private showMap(name: string, explains: readonly [bosses: boolean, points: boolean]) {
    const { miniMap } = this.view;
    miniMap.visible = true;
    miniMap.lblName.text = name;
    miniMap.btnMap.on('click', () => openWindow('InsMiniMapDialog', explains));
    UIUtil.regScript(miniMap.imgMap, InsMiniMapScript)?.flush(miniMap.panel, false);
  }

  /** Everything can be seen, or has taken too long. */
  private completeLoad() {
    const { scene, view, launch } = this;
    clock.clear(this, this.completeLoad);
    if (this.isLoaded || this.isClosed || !scene || view.objUI.destroyed) return;
    this.isLoaded = true;
    this.placeJoystick();
    clock.frameOnce(3, this, this.centre);
    clock.frameOnce(9, this, this.uncover);
    if (this.isHunt) this.camera.start(); // many gather before it begins
    UIUtil.regScript(view, LayoutScript);
    AppFacade.it.eventAll(NotifyName.MapHeroChange);
    const middle = view.objUI.width / 2;
    for (const actor of [...scene.actors.values, ...scene.monsters.values])
      actor.setPos(actor.x, actor.y, actor.x > middle ? 180 : 0);
    UIUtil.regScript(view.uiBoxTips, SceneBoxTipsScript)?.flush(scene);
    if (launch.tipsType) {
      const page = view.addChildAt(new mui.ui.map.SceneTipsUI(), view.getChildIndex(view.uiHero));
      Object.assign(page, { centerX: 44, top: 372 }); // beside the heads
      UIUtil.regScript(page, SceneTipsScript)?.flush(scene, launch.tipsType);
    }
  }

  private centre() {
    MapFacade.it.worldCenterPos(MapFacade.it.actorPoint);
  }

  private uncover() {
    ViewMgr.it.popByName('MapLoading');
    SoundMgr.it.playMusic(this.launch.bgm); // the last to be fetched
    this.ctrl.insLoaded(InsProxy.re.insData);
  }

  // ---- the fight

  private startTick() {
    const { scene } = this;
    if (!scene || this.isClosed || this.isResultShown) return;
    SceneMgr.it.startTick();
    this.camera.start();
    clock.frameOnce(1, this, this.showJoystick);
    scene.context.startTime = TimeUtil.serverTime;
    this.watchEnd();
    this.auto.flush(scene, true);
    this.goToEnemy(scene);
  }

  /** On nobody's ground the player chooses himself when he leaves the safe part. */
  private goToEnemy(scene: Scene) {
    if ((this.isHunt && !this.launch.isNeutrality) || this.mode.seeks) this.walkUp.start(scene, this.mode.seeks);
  }

  private placeJoystick() {
    const { joystick, width, height } = this.view;
    joystick.position.set(width / 2, height - 200 - joystick.height / 2);
  }

  private showJoystick() {
    this.placeJoystick();
    UIUtil.regScript(this.view.joystick, JoystickScript)?.flush(this.view.panel);
  }

  /** Whoever steers must not hit a button with his thumb. */
  private rest(isResting: boolean) {
    const { boxDetail, btnWaive, uiChat, uiPos, uiNearest, miniMap } = this.view;
    for (const part of [boxDetail, btnWaive, uiChat, uiPos, uiNearest, miniMap, this.top])
      if (part && !part.destroyed) part.mouseEnabled = !isResting;
  }

  /** Where players fight each other, some ground is safe. */
  private tellArea(area = ETileProperty.none) {
    if (!this.launch.isNeutrality && !this.mode.hasSafeGround) return;
    if (area === ETileProperty.green) UIUtil.showTips('进入 安全区');
    else if (area === ETileProperty.none) UIUtil.showTips('进入 挑战区');
  }

  private watchEnd() {
    if (this.launch.clientEnd) clock.loop(watchInterval, this, this.lookForEnd);
  }

  private get isFinished(): boolean {
    return !!this.scene && isFinished(this.scene, this.launch.finishType);
  }

  private lookForEnd() {
    const { scene, launch } = this;
    if (!scene) return;
    if (scene.myActorsAllDead) return void this.waive();
    if (launch.isNeutrality || !this.isFinished) return;
    const waited = TimeUtil.serverTime - scene.context.lastSpriteDeadTime;
    if (launch.arenaPre || waited >= lastFall) void this.waive();
  }

  private endTime(limit: number) {
    const { scene, launch } = this;
    if (!scene || !launch.clientEnd || (!scene.myActorsAllDead && this.isFinished)) return;
    scene.context.endTime = scene.context.startTime + limit;
    this.canRevive = false;
    void this.waive();
  }

  private stopWatching() {
    for (const method of [this.lookForEnd, this.completeLoad, this.startTick]) clock.clear(this, method);
    this.walkUp.stop();
    clock.clearAll(this.ctrl);
  }

  // ---- the end

  private onLeave() {
    const { leaveConfirm, insType } = this.launch;
    if (leaveConfirm) openWindow('InsLeaveDialog', insType);
    else void this.waive(true);
  }

  /** The player gives up; or the client has seen the end, and the server will judge it. */
  private async waive(giveUp = false) {
    const { scene, launch, ctrl } = this;
    if (this.isResultShown || this.isClosed) return;
    if (giveUp) this.canRevive = false;
    if (scene) scene.context.endTime = TimeUtil.serverTime;
    this.stopWatching();
    if (!giveUp) this.reportDead();
    await SceneProxy.re.syncDeadSprites500ms();
    if (this.isResultShown || this.isClosed) return;
    this.isReviving = this.canRevive && !!scene && !this.isFinished && SceneRefMgr.it.sceneCanRebirth(launch.sceneId);
    if (this.isReviving) return this.settle(false);
    if (!giveUp && !launch.arenaPre) return;
    try {
      await ctrl.insLeave(giveUp);
    } catch {
      this.settle(false, { now: true }); // the server knows nothing of this fight
    }
  }

  /** Once more: an earlier word may have been lost with the line. */
  private reportDead() {
    const { scene } = this;
    for (const sprite of [...(scene?.monsters.values ?? []), ...this.field.heroes])
      if (sprite.isDead()) SceneProxy.re.appendDeadSprite(sprite.toLabileVO());
  }

  /** It is over, and something is told of it before the verdict. */
  halt() {
    if (this.isClosed || this.isResultShown) return;
    if (this.scene) this.scene.context.endTime = TimeUtil.serverTime;
    this.stopWatching();
    this.auto.stop();
    UIUtil.showTips('挑战结束');
  }

  /** The first verdict is shown; later ones only tell how it ended. */
  settle(won: boolean, { dialog = true, now = false, tip = true }: Settlement = {}) {
    if (this.isClosed) return;
    for (const name of ['PvpRebirthWaitDialog', 'InsLeaveDialog']) ViewMgr.it.popByName(name);
    this.isWon = won;
    if (this.scene) this.scene.context.endTime = TimeUtil.serverTime;
    this.stopWatching();
    this.auto.stop();
    if (this.isResultShown) return;
    this.isResultShown = true;
    if (now || !this.isLoaded) return this.close();
    this.view.mouseEnabled = false;
    if (!tip) return this.end(dialog);
    UIUtil.showTips('挑战结束');
    clock.once(breath, this, this.end, dialog);
  }

  /** The fight has ended for all while the player was asked whether his crew should get up: he is told that instead. */
  withdrawRevival() {
    this.canRevive = false;
    if (!this.isReviving) return;
    this.isReviving = this.isResultShown = false;
    this.results++;
    clock.clear(this, this.end);
    ViewMgr.it.popByName('BattleResultFail');
  }

  private end(dialog: boolean) {
    if (!dialog) return this.close();
    const number = ++this.results;
    const { launch, mode, scene } = this;
    const rewards = this.reward && ItemFactory.it.data2Items([...this.reward]).sort(GoodsUtils.sortFn);
    const result: BattleResult = {
      win: this.isWon,
      sceneId: launch.sceneId,
      isFb: true,
      insType: launch.insType,
      rewards: rewards ?? undefined,
      ext: this.ext,
      battleTime: scene?.context.battleTime ?? -1,
      showRevive: this.canRevive,
      cb: revived => number === this.results && this.onResultClosed(revived),
    };
    if (mode.showResult) mode.showResult(result);
    else openWindow(this.isWon ? 'BattleResultWin' : 'BattleResultFail', result);
  }

  // ---- after it

  private onResultClosed(revived = false) {
    if (this.isClosed) return;
    const { scene } = this;
    const backToStart = !revived && !!SceneRefMgr.it.sceneRebirthPos(this.launch.sceneId);
    if (this.isReviving && scene && !this.isFinished && (revived || backToStart)) void this.goOn(scene, backToStart);
    else this.close();
  }

  private async goOn(scene: Scene, atStart: boolean) {
    const start = scene.context.initMapPos;
    if (atStart && start) this.moveTo(start);
    for (const hero of this.field.heroes) {
      if (!hero.isDead()) continue;
      if (atStart && start) hero.birthPos = start;
      hero.onRebirth(scene);
    }
    await SceneMgr.it.syncPosition();
    if (!this.isClosed) this.fightOn(scene);
  }

  private moveTo(place: { x: number; y: number }) {
    MapFacade.it.updateActorPoint(place.x, place.y);
    this.centre();
  }

  private fightOn(scene: Scene) {
    this.isReviving = false;
    this.isResultShown = false;
    InsProxy.re.setIAtkTarget(null); // whoever has fallen has forgotten him
    scene.context.goOn(TimeUtil.serverTime, isShared(rulesIn(scene)));
    this.watchEnd();
    this.view.mouseEnabled = true;
    this.auto.flush();
    this.goToEnemy(scene);
  }

  private onServerRevival({ vos, centerPos }: net.CmdRebirthBC) {
    const { scene } = this;
    if (!scene) return;
    for (const hero of this.field.heroes) {
      const record = vos.find(({ uid }) => uid === hero.getID());
      if (!record) continue;
      rise(scene, hero, record.pos);
      if (record.hp) hero.hpInfo?.setHp(record.hp.cur);
    }
    if (centerPos) this.moveTo(centerPos);
    AppFacade.it.eventAll(NotifyName.MapHeroChange); // all stand in one place, and may have somebody to fight there
    this.fightOn(scene);
  }

  /** Back to the islands, or on to what follows. */
  close() {
    if (this.isClosed) return;
    this.ctrl.insExit();
    this.goBack();
    this.destroy();
    if (!this.isWon) this.sendNotification(NotifyName.LimitTimeGiftActive, ELimitTimeGiftCondType.Failed);
  }

  private goBack() {
    openWindow('MapLoading', 2);
    this.tearDown();
    SceneMgr.it.sendSceneLeave();
    this.sendNotification(NotifyName.MapInsClose, this.isWon);
  }

  /** The player is led to something on the islands, by a task for instance: all windows have closed. */
  private giveUp() {
    void this.ctrl.insLeave(true);
    this.goBack();
  }

  private tearDown() {
    this.isClosed = true;
    this.stopWatching();
    this.auto.stop();
    this.camera.end();
    InsProxy.re.setIAtkTarget(null);
    this.field.close();
  }

  override onClose() {
    if (!this.isClosed && GameSetting.isEnterGame) this.giveUp();
    else if (!this.isClosed) this.tearDown(); // the player has logged out
    SceneMgr.it.syncPosTimer();
    for (const name of ['ChatMain', 'VarazizazuDataDialog', 'InsMiniMapDialog']) ViewMgr.it.popByName(name);
    ResMgr.it.gc();
  }
}
