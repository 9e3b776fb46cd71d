import { clock } from '#engine/clock';
import { NotifyName } from '#frame/names/NotifyName';
import { SMediator } from '#frame/window/SMediator';
import type { Reactions } from '#mvc/Reactions';
import type { Scene } from '#world/scene/Scene';
import { HolderPanel, type HolderView } from '../instance/boss/HolderPanel';

const interval = 500;

/** Keeps up to date who holds the boss of a neutral fight. */
export class WbAtkOtherScript extends SMediator<HolderView> {
  static override readonly NAME = '#WbAtkOtherScript';
  private scene: Scene | null = null;
  private panel: HolderPanel | null = null;

  /** It is asked for before the script has awoken. */
  private get holder(): HolderPanel {
    this.panel ??= new HolderPanel(this.view);
    return this.panel;
  }

  protected override reactions(): Reactions {
    return { [NotifyName.MapActorSelect]: () => this.refresh() };
  }

  override onRegister() {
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
    this.holder.show(this.scene.context.atkBossPlayer);
    this.view.visible = true;
  }
}
