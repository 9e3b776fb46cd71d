import { stopTweens } from '#engine/tween/registry';
import { tween } from '#engine/tween/Tween';
import { mui } from '#mui';
import { RPMgr } from '#player/redpoint/RPMgr';

export type ChestState = 'far' | 'ready' | 'taken';

/** A chest over its place on a bar. One that can be opened shines and hops. */
export class TierChest extends mui.ui.common.TierChestUI {
  private state: ChestState | null = null;

  update(state: ChestState, need: number, picture: string) {
    this.lblNeed.text = need;
    this.imgChest.skin = picture;
    if (state === this.state) return;
    this.state = state;
    const isReady = state === 'ready';
    this.boxLight.visible = isReady;
    this.imgTaken.visible = state === 'taken';
    this.imgChest.gray = state === 'taken';
    this.imgDot.gray = state === 'far';
    this.lblNeed.color = state === 'far' ? '#ffffff' : '#ffd23f';
    this.boxChest.scale.set(isReady ? 1.18 : 1);
    RPMgr.setIcon(isReady, this.boxChest);
    stopTweens(this.boxChest);
    this.boxChest.angle = 0;
    if (isReady) this.rock();
  }

  private rock(side = 1) {
    const { boxChest } = this;
    const to = (angle: number, done: () => void, delay = 0) => tween(boxChest, { angle }, 70, { done, delay });
    to(6 * side, () => to(-6 * side, () => to(4 * side, () => to(0, () => this.rock(-side)))), 1500);
  }
}
