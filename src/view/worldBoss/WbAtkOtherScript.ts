import { ESpriteType } from '#combat/enums';
import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/text/Label';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { SMediator } from '#frame/window/SMediator';
import { InsProxy } from '#instance/ins/InsProxy';
import type { Reactions } from '#mvc/Reactions';
import { C_Player } from '#player/player/PlayerVO';
import type { Scene } from '#world/scene/Scene';
import type { PlayerHead } from '../common/PlayerHead';

const interval = 500;

type Panel = Node & { uiHead: Node; lblName: Label; lblTips: Node; lblTips2: Node; btnAtk: Node };

/** Who holds the boss for whom players fight each other, and the way to take him from there. */
export class WbAtkOtherScript extends SMediator<Panel> {
  static override readonly NAME = '#WbAtkOtherScript';
  private scene: Scene | null = null;
  private bareFrame = '';
  private shown = 0;

  private get head(): PlayerHead {
    return this.view.uiHead as PlayerHead;
  }

  protected override reactions(): Reactions {
    return { [NotifyName.MapActorSelect]: () => this.refresh() };
  }

  override onRegister() {
    this.bareFrame = this.head.imgFrame.skin;
    this.view.btnAtk.on('click', () =>
      AppFacade.it.eventAll(NotifyName.MapWorldBossAtkOther, [this.shown, ESpriteType.Actor]),
    );
    clock.loop(interval, this, this.refresh);
  }

  override onRemove() {
    clock.clear(this, this.refresh);
    this.scene = null;
  }

  flush(scene: Scene) {
    this.scene = scene;
    this.refresh();
  }

  private refresh() {
    if (!this.scene) return;
    const { lblName, lblTips, lblTips2, btnAtk } = this.view;
    const id = this.scene.context.atkBossPlayer;
    const isOwn = !!id && id === C_Player.playerId;
    const other = isOwn ? undefined : InsProxy.re.getPlayerDesc(id);
    const isTarget = !!other && InsProxy.re.isIAtkTarget(id);
    this.shown = id;
    lblTips.visible = isOwn;
    lblTips2.visible = isTarget;
    btnAtk.visible = !!other && !isTarget;
    lblName.text = isOwn ? C_Player.nickname : (other?.name ?? '暂无');
    if (isOwn) this.head.setThisData();
    else if (other) this.head.setPersonality(other.personality);
    else {
      this.head.setIcon('');
      this.head.setFrameSkin(this.bareFrame);
    }
    this.view.visible = true;
  }
}
