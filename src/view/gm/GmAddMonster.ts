import { EActorState } from '#combat/enums';
import { SpriteFactory } from '#combat/SpriteFactory';
import { clock } from '#engine/clock';
import { randomInt } from '#engine/random';
import { MonsterRefMgr } from '#frame/tables/MonsterRefMgr';
import { Lang } from '#frame/texts/Lang';
import { UIUtil } from '#frame/ui/UIUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import { MapFacade } from '#world/facade/MapFacade';
import { ScenePos } from '#world/scene/ScenePos';
import { whereabouts } from '#world/scene/whereabouts';
import { assetOf, showFigure } from './showFigure';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    GmAddMonster: undefined;
  }
}

/** How far from the squad, in pixels. */
const reach = { x: 300, y: 550 };

function placeNearby() {
  const { x, y } = MapFacade.it.actorPoint;
  return { x: x + randomInt(-reach.x, reach.x), y: y + randomInt(-reach.y, reach.y) };
}

/** Puts monsters onto the map. The server knows nothing of them. */
export class GmAddMonster extends BaseMediator<mui.ui.test.GmAddMonsterUI> {
  static readonly NAME = 'GmAddMonster';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.test.GmAddMonsterUI();
  }

  onInitUI() {
    const { lblPos, tiId, tiX, tiY, btn1, btn2 } = this.view;
    const { x, y } = MapFacade.it.actorPoint;
    lblPos.text = `${Lang.b42}${Math.ceil(x)},${Math.ceil(y)}`;
    [tiX.text, tiY.text] = [Math.ceil(x), Math.ceil(y)];
    clock.callLater(this, this.preview);
    tiId.on('blur', this.preview, this);
    btn1.on('click', () => this.add(() => ({ x: Number(tiX.text), y: Number(tiY.text) })));
    btn2.on('click', () => this.add(placeNearby));
  }

  private get monster() {
    return MonsterRefMgr.it.getMonsterRef(Number(this.view.tiId.text));
  }

  private preview() {
    const { monster } = this;
    const { lblName, boxSk } = this.view;
    lblName.visible = !!monster;
    if (monster) lblName.text = `${monster.name}(${monster.refId})`;
    showFigure(boxSk, assetOf(monster?.model), GmAddMonster.NAME);
  }

  private add(place: () => { x: number; y: number }) {
    const { monster } = this;
    const scene = whereabouts.curSceneObj;
    if (!monster) return UIUtil.showTips(Lang.b41);
    if (!scene) return;
    for (let count = Number(this.view.tiC.text); count > 0; count--) {
      const { x, y } = place();
      const sprite = SpriteFactory.createMonster(monster, new ScenePos(x, y));
      sprite.setPos(x, y);
      sprite.enterScene(scene);
      sprite.addToMap();
      sprite.changeState(EActorState.Idle);
    }
    this.destroy();
  }
}
