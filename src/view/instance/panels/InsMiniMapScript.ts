import type { ISprite } from '#combat/ISprite';
import { clock } from '#engine/clock';
import { Image } from '#engine/controls/Image';
import type { Panel } from '#engine/controls/Panel';
import { Node } from '#engine/Node';
import { AssetsRefMgr } from '#frame/tables/AssetsRefMgr';
import { MonsterRefMgr } from '#frame/tables/MonsterRefMgr';
import { SMediator } from '#frame/window/SMediator';
import { InsProxy } from '#instance/ins/InsProxy';
import { mui } from '#mui';
import { C_Player } from '#player/player/PlayerVO';
import { MapFacade } from '#world/facade/MapFacade';
import type { Point } from '#world/map/MapData';
import type { Scene } from '#world/scene/Scene';
import { SceneMgr } from '#world/scene/SceneMgr';

const interval = 250;
/** Of a player's mark. */
const size = 26;
const [own, friend, foe] = [21, 22, 23].map(number => `ui/main/dszz_${number}.png`);

/** Who and what is where in a fight, on the picture of its place: players, bosses, points to hold. */
export class InsMiniMapScript extends SMediator<Image> {
  static override readonly NAME = '#InsMiniMapScript';
  private panel: Panel | null = null;
  private scene: Scene | null = null;
  private follows = true;
  /** The player's own mark lies above the others. */
  private readonly layers = { others: new Node(), own: new Node() };
  private readonly marks = new Map<string, Node>();
  private readonly seen = new Set<string>();

  override onRegister() {
    this.view.addChild(this.layers.others);
    this.view.addChild(this.layers.own);
    this.view.on('loaded', this.begin, this);
  }

  override onRemove() {
    clock.clearAll(this);
    this.scene = null;
  }

  /** `follows`: the player's own mark stays in the middle. Without it he only begins there. */
  flush(panel: Panel, scrolls = true, follows = true) {
    clock.clearAll(this);
    Object.assign(this, { panel, follows });
    this.scene = SceneMgr.it.curSceneObj;
    const picture = this.scene?.ref.miniMap;
    if (!picture) return;
    panel.touchScroll = panel.wheelScroll = scrolls;
    this.view.skin = AssetsRefMgr.it.getAsset(picture);
  }

  /** What lies in the world under a touch of the picture. */
  placeUnder({ stageX, stageY }: { stageX: number; stageY: number }): Point | null {
    const { objLayer } = MapFacade.it;
    if (!objLayer) return null;
    const { x, y } = this.view.toLocal({ x: stageX, y: stageY });
    return { x: (x * objLayer.width) / this.view.width, y: (y * objLayer.height) / this.view.height };
  }

  private begin() {
    const { view, panel } = this;
    if (!panel) return;
    const fits = [panel.width / view.width, panel.height / view.height];
    // A small place fills the window that follows the player; the large map shows all of it.
    const scale = this.follows ? Math.max(1, ...fits) : Math.min(...fits);
    view.size(view.width * scale, view.height * scale);
    view.position.set(Math.max(0, (panel.width - view.width) / 2), Math.max(0, (panel.height - view.height) / 2));
    clock.loop(interval, this, this.tick);
    this.tick();
  }

  private tick() {
    const { scene } = this;
    if (!scene) return;
    this.seen.clear();
    for (const { refId, x, y, smallImg, posName } of scene.pvpPos) {
      const mark = this.place(`point ${refId}`, { x, y }, () => new mui.ui.ins.InsMiniMapPosUI());
      mark.img.skin = smallImg;
      mark.lblName.text = posName;
    }
    for (const boss of scene.context.allBoss.values) this.showBoss(boss);
    this.showPlayers(scene);
    for (const [key, mark] of this.marks) {
      if (this.seen.has(key)) continue;
      mark.destroy();
      this.marks.delete(key);
    }
  }

  private showBoss(boss: ISprite) {
    const mark = this.place(`boss ${boss.getID()}`, boss, () => new mui.ui.ins.InsMiniMapBossUI());
    mark.lblName.text = MonsterRefMgr.it.getMonsterRef(boss.id)?.name ?? '';
    mark.lblDead.visible = boss.isDead();
  }

  private showPlayers(scene: Scene) {
    const self = InsProxy.re.getPlayerDesc(C_Player.playerId);
    if (!self) return;
    for (const { playerId, campId } of InsProxy.re.insData!.players) {
      const hero = scene.getAlivePlayerActor(playerId);
      if (!hero) continue;
      const isOwn = playerId === self.playerId;
      const isNew = !this.marks.has(`player ${playerId}`);
      const skin = isOwn ? own : campId === self.campId ? friend : foe;
      const mark = this.place(`player ${playerId}`, hero, () => Object.assign(new Image(), dot, { skin }), isOwn);
      if (!isOwn) continue;
      if (this.follows) this.centre(mark);
      else if (isNew) clock.frameOnce(3, this, this.centre, mark);
    }
  }

  private place<T extends Node>(key: string, { x, y }: { x: number; y: number }, make: () => T, isOwn = false): T {
    const { objLayer } = MapFacade.it;
    const known = this.marks.get(key) as T | undefined;
    const mark = known ?? this.layers[isOwn ? 'own' : 'others'].addChild(make());
    this.marks.set(key, mark);
    this.seen.add(key);
    if (objLayer?.width)
      mark.position.set((x * this.view.width) / objLayer.width, (y * this.view.height) / objLayer.height);
    return mark;
  }

  private centre({ x, y, destroyed }: Node) {
    if (!destroyed) this.panel?.scrollTo(x - this.panel.width / 2, y - this.panel.height / 2);
  }
}

const dot = { width: size, height: size, anchorX: 0.5, anchorY: 0.5 };
