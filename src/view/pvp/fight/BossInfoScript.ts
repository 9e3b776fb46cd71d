import type { MonsterSprite } from '#combat/actor/MonsterSprite';
import { ESpriteType } from '#combat/enums';
import { monstersIn } from '#combat/fighters';
import { calcDistance } from '#combat/rules/geometry';
import { clock } from '#engine/clock';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { UIUtil } from '#frame/ui/UIUtil';
import { SMediator } from '#frame/window/SMediator';
import { InsProxy } from '#instance/ins/InsProxy';
import type { mui } from '#mui';
import { C_Player } from '#player/player/PlayerVO';
import { PvpUtil } from '#pvp/camps/PvpUtil';
import { VuzOzozuzProxy } from '#pvp/vuzOzozuz/VuzOzozuzProxy';
import { MapFacade } from '#world/facade/MapFacade';
import type { Scene } from '#world/scene/Scene';
import type { PlayerHead } from '../../common/PlayerHead';
import { WbBossHpScript } from '../../instance/boss/WbBossHpScript';
import { campSign, colourMark } from '../looks';

const interval = 500;
/** Pixels of the map. */
const sight = 1000;

/** The nearest boss of the battle, whom he follows, and the way to take him from there. */
export class BossInfoScript extends SMediator<mui.ui.pvp.item.VuzOzozuzTopUI> {
  static override readonly NAME = '#BosInfoScript';
  private scene: Scene | null = null;
  private bareFrame = '';
  private offered = 0;

  private get head(): PlayerHead {
    return this.view.uiAtk.uiHead as PlayerHead;
  }

  override onRegister() {
    this.bareFrame = this.head.imgFrame.skin;
    this.reveal(false);
    this.view.uiAtk.btnAtk.on('click', () =>
      AppFacade.it.eventAll(NotifyName.MapWorldBossAtkOther, [this.offered, ESpriteType.Actor]),
    );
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
    uiBossHp.visible = lblBossName.visible = uiAtk.visible = isShown;
    if (!isShown) imgIconColor.visible = imgIcon.visible = false;
  }

  private tick() {
    const boss = this.nearest;
    this.reveal(!!boss);
    if (!boss) return;
    UIUtil.regScript(this.view.uiBossHp, WbBossHpScript)?.flush(boss);
    this.view.lblBossName.text = boss.ref?.name ?? '';
    this.showHolder(PvpUtil.getBossState(InsProxy.re.vuzOzozuzData, boss.getID())?.ownerId ?? 0);
  }

  private showHolder(id: number) {
    const { uiAtk, imgIconColor, imgIcon } = this.view;
    const { campInfo, refs } = VuzOzozuzProxy.re;
    const holder = InsProxy.re.getPlayerDesc(id);
    const isSelf = !!id && id === C_Player.playerId;
    const isFoe = !!holder && !isSelf && holder.campId !== campInfo.camp;
    const isTarget = isFoe && InsProxy.re.isIAtkTarget(id);
    this.offered = id;
    uiAtk.lblTips.visible = isSelf;
    uiAtk.lblTips2.visible = isTarget;
    uiAtk.btnAtk.visible = isFoe && !isTarget;
    uiAtk.lblName.text = isSelf ? C_Player.nickname : (holder?.name ?? '暂无');
    if (isSelf) this.head.setThisData();
    else if (holder) this.head.setPersonality(holder.personality);
    else {
      this.head.setIcon('');
      this.head.setFrameSkin(this.bareFrame);
    }
    const camp = holder && refs.getCampRef(holder.campId);
    imgIconColor.visible = imgIcon.visible = !!camp;
    if (!camp) return;
    imgIconColor.skin = colourMark(camp.campId === campInfo.camp);
    imgIcon.skin = campSign(camp === refs.idx0CampRef);
  }
}
