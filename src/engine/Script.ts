import { clock, Phase } from './clock';
import type { Node } from './Node';
import { stopTweens } from './tween/registry';

/** `create`: where a pooled script class takes its instances from. */
export interface ScriptClass<T extends Script = Script> {
  new (): T;
  create?(): T;
}

/**
 * A behaviour that hangs on a node. It wakes once, when the node first joins the shown tree; then it is enabled and
 * disabled as the node comes and goes. Its timers and tweens end with it.
 */
export class Script {
  node!: Node;
  private awake = false;
  private enabled = false;
  private stopUpdates: (() => void) | null = null;

  /** Before the script wakes: the node is there, perhaps without its children and siblings. */
  protected onJoin() {}
  protected onAwake() {}
  protected onEnable() {}
  protected onDisable() {}
  protected onDestroy() {}
  /** Every frame while the node is shown. */
  protected onUpdate?(): void;

  /** For the node alone, from here on. */
  join(node: Node) {
    this.node = node;
    this.onJoin();
  }

  show() {
    if (this.enabled) return;
    this.enabled = true;
    if (!this.awake) {
      this.awake = true;
      this.onAwake();
    }
    if (!this.enabled) return; // waking took the node away
    if (this.onUpdate) this.stopUpdates = clock.each(Phase.Scripts, () => this.onUpdate?.());
    this.onEnable();
  }

  hide() {
    if (!this.enabled) return;
    this.enabled = false;
    this.stopUpdates?.();
    this.stopUpdates = null;
    this.onDisable();
  }

  leave() {
    this.hide();
    clock.clearAll(this);
    stopTweens(this);
    this.onDestroy();
    this.awake = false;
  }
}
