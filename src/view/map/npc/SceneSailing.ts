import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import { tween } from '#engine/tween/Tween';
import { Second } from '#frame/settings/ClientConst';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    SceneSailing: undefined;
  }
}

const hop = { height: 10, time: 100, delay: 50 };

/** Says that the ship is under way; once a second a wave runs through its letters. */
export class SceneSailing extends BaseMediator<mui.ui.map.SceneSailingUI> {
  static readonly NAME = 'SceneSailing';

  init() {
    this.toDialog(false, false);
    this._dialogFullScreen = true;
    this.maskAlpha = 0;
    this.viewComponent = new mui.ui.map.SceneSailingUI();
  }

  onInitUI() {
    this.wave();
    clock.loop(Second, this, this.wave);
  }

  private wave() {
    for (const [index, letter] of this.view.box.nodes.entries()) jump(letter, index * hop.delay);
  }
}

function jump(letter: Node, delay: number) {
  const { y } = letter;
  tween(letter, { y: y - hop.height }, hop.time, { delay, done: () => tween(letter, { y }, hop.time) });
}
