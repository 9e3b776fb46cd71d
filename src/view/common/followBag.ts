import type { Node } from '#engine/Node';
import { Script } from '#engine/Script';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';

class FollowBagScript extends Script {
  refresh!: () => void;

  protected override onJoin() {
    AppFacade.dsp.on(NotifyName.ItemsUpdate, this, this.onChange);
  }

  private onChange() {
    this.refresh();
  }

  protected override onDestroy() {
    AppFacade.dsp.offCaller(this);
  }
}

/** Runs now, and whenever the bag has changed, as long as the node lives. A node follows in one way at a time. */
export function followBag(node: Node, refresh: () => void) {
  const script = node.getScript(FollowBagScript);
  if (script) script.refresh = refresh;
  else node.addScript(FollowBagScript, { refresh });
  refresh();
}
