import type { MonsterSprite } from '#combat/actor/MonsterSprite';
import { monstersIn } from '#combat/fighters';
import { calcDistance } from '#combat/rules/geometry';
import { clock } from '#engine/clock';
import { UIUtil } from '#frame/ui/UIUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { SMediator } from '#frame/window/SMediator';
import { InsProxy } from '#instance/ins/InsProxy';
import type { mui } from '#mui';
import { PvpUtil } from '#pvp/camps/PvpUtil';
import { VuzOzozuzProxy } from '#pvp/vuzOzozuz/VuzOzozuzProxy';
import { MapFacade } from '#world/facade/MapFacade';
import type { Scene } from '#world/scene/Scene';
import { HolderPanel } from '../../instance/boss/HolderPanel';
import { WbBossHpScript } from '../../instance/boss/WbBossHpScript';
import { campSign, colourMark } from '../looks';

const interval = 500;
/** Pixels of the map. */
const sight = 1000;

/** The nearest boss of the battle, whom he follows, and the way to take him from there. */
export class BossInfoScript extends SMediator<mui.ui.pvp.item.VuzOzozuzTopUI> {
  static override readonly NAME = '#BosInfoScript';
  private scene: Scene | null = null;
  private panel: HolderPanel | null = null;

  /** It is asked for before the script has awoken. */
  private get holder(): HolderPanel {
    this.panel ??= new HolderPanel(this.view.uiAtk);
    return this.panel;
  }

  override onRemove() {
    clock.clear(this, this.tick);
    this.scene = null;
  }

  flush(scene: Scene) {
    this.scene = scene;
    clock.loop(interval, this, this.tick);
    this.tick();
  }

  private get nearest(): MonsterSprite | null {
    const { actorPoint } = MapFacade.it;
    let [found, least] = [null as MonsterSprite | null, sight];
    for (const monster of this.scene ? monstersIn(this.scene) : []) {
      const distance = calcDistance(monster, actorPoint);
      if (monster.isDead() || distance > least) continue;
      [found, least] = [monster, distance];
    }
    return found;
  }

  private reveal(isShown: boolean) {
    const { uiBossHp, lblBossName, uiAtk, imgIconColor, imgIcon } = this.view;
    uiBossHp.visible = lblBossName.visible = isShown;
    const { startTime = 0 } = InsProxy.re.insData ?? {};
    uiAtk.visible = isShown && startTime <= TimeUtil.serverTime; // before, the time to the start stands there
    if (!isShown) imgIconColor.visible = imgIcon.visible = false;
  }

  private tick() {
    const boss = this.nearest;
    UIUtil.regScript(this.view.uiBossHp, WbBossHpScript)?.flush(boss); // the bar shows itself while it has a boss
    this.reveal(!!boss);
    if (!boss) return;
    this.view.lblBossName.text = boss.ref?.name ?? '';
    this.showHolder(PvpUtil.getBossState(InsProxy.re.vuzOzozuzData, boss.getID())?.ownerId ?? 0);
  }

  private showHolder(id: number) {
    const { imgIconColor, imgIcon } = this.view;
    const { campInfo, refs } = VuzOzozuzProxy.re;
    this.holder.show(id, ({ campId }) => campId === campInfo.camp);
    const camp = refs.getCampRef(InsProxy.re.getPlayerDesc(id)?.campId ?? 0);
    imgIconColor.visible = imgIcon.visible = !!camp;
    if (!camp) return;
    imgIconColor.skin = colourMark(camp.campId === campInfo.camp);
    imgIcon.skin = campSign(camp === refs.idx0CampRef);
  }
}
