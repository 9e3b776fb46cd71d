import { clock } from '#engine/clock';
import { List } from '#engine/controls/List';
import { Node } from '#engine/Node';
import { Script } from '#engine/Script';

/** Rows are often on their way: until then nobody reads that there are none. */
const patience = 250;

/** Shows what it hangs on only while the list beside it is empty. */
export class EmptyListScript extends Script {
  private list?: List;

  protected override onAwake() {
    const { parent } = this.node;
    if (parent instanceof Node) this.list = parent.nodes.find(node => node instanceof List);
    this.list?.on('array', this.look, this);
    this.look();
  }

  private look() {
    clock.clear(this, this.admit);
    this.node.visible = false;
    if (!this.list?.length) clock.once(patience, this, this.admit);
  }

  private admit() {
    this.node.visible = true;
  }

  protected override onDestroy() {
    this.list?.off('array', this.look, this);
  }
}
