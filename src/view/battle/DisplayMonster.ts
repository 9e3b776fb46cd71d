import { DisplayActor } from './DisplayActor';

/** A monster that nobody sees stands still. */
export class DisplayMonster extends DisplayActor {
  override get visible(): boolean {
    return super.visible;
  }

  override set visible(value: boolean) {
    super.visible = value;
    // The constructor of the node sets it before there is a body.
    this.body?.changeSkUpdate(!value);
  }
}
