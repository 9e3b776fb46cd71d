import { clock } from '#engine/clock';
import { Script } from '#engine/Script';
import type { Label } from '#engine/text/Label';
import { EActivityState } from '#frame/enums/client';
import { Lang } from '#frame/texts/Lang';
import { FnProxy } from '#player/fn/FnProxy';

/** Counts down to an activity, or to its end, on the function's cell. Set `isOnGoing` and `endDelete` before `fnId`. */
export class FnExtCountDownScript extends Script {
  /** Also counts down to the end. */
  isOnGoing = false;
  /** Hides when the activity is over. */
  endDelete = false;
  private id: number | null = null;

  get fnId(): number | null {
    return this.id;
  }

  set fnId(value: number | null) {
    this.id = value;
    this.refresh();
  }

  private get activity() {
    return this.id ? FnProxy.re.getActivity(this.id) : null;
  }

  private get label(): Label | null {
    return this.node.findNode('lblCD') as Label | null;
  }

  private refresh() {
    clock.clearAll(this);
    const { activity } = this;
    const state = activity?.getState() ?? EActivityState.NoStart;
    this.node.visible = state !== EActivityState.NoStart && !(state === EActivityState.End && this.endDelete);
    if (!this.node.visible) return;
    if (state === EActivityState.End) this.write(Lang.l43, '#ff8080', '#853029');
    else if (state === EActivityState.OnGoing && !this.isOnGoing) this.write(Lang.l42);
    else {
      clock.loop(1000, this, this.count, state);
      this.count(state);
    }
  }

  private count(state: EActivityState) {
    const { activity } = this;
    if (activity) this.write(state === EActivityState.CountDown ? activity.getStartLeft() : activity.getEndLeft());
  }

  private write(text: string, color = '#75f742', strokeColor = '#000000') {
    if (this.label) Object.assign(this.label, { text, color, strokeColor });
  }
}
