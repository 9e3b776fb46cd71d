import type { Node } from '#engine/Node';
import { randomInt } from '#engine/random';
import { Script } from '#engine/Script';
import { bounceOut, sineInOut } from '#engine/tween/ease';
import { Timeline } from '#engine/tween/Timeline';

/**
 * Keeps a decoration in motion. Code that adds it sets the properties and then calls `flush`. Every run adds its legs to
 * those of the runs before.
 */
export class TweenEffectScript extends Script {
  effectType = '';
  duration: number | string = 500;
  delay = 0;
  param?: number;
  private timelines: Timeline[] = [];

  protected override onAwake() {
    this.runTween(this.effectType);
  }

  flush() {
    this.runTween(this.effectType);
  }

  runTween(effectType: string) {
    effects[effectType]?.(this.node, {
      duration: Number(this.duration),
      delay: this.delay,
      param: this.param || 0,
      timeline: index => (this.timelines[index] ??= new Timeline()),
    });
  }

  removeAllTween() {
    for (const timeline of this.timelines) timeline?.reset();
    this.timelines = [];
  }

  protected override onDestroy() {
    this.removeAllTween();
  }
}

interface Motion {
  duration: number;
  delay: number;
  param: number;
  timeline(index: number): Timeline;
}

const effects: Record<string, (node: Node, motion: Motion) => void> = {
  'up-down'(node, { duration, delay, param, timeline }) {
    const { y } = node;
    const offset = delay;
    timeline(0)
      .to(node, { y: y + (param || 20) }, duration, { offset })
      .to(node, { y }, duration, { offset })
      .play(true);
  },

  shake(node, { timeline }) {
    const { angle } = node;
    for (const turn of [10, 0, -10, 0]) timeline(0).to(node, { angle: angle + turn }, 200);
    timeline(0).play(true);
  },

  'left-right'(node, { timeline }) {
    const { x } = node;
    const [distance, time] = [randomInt(20, 50), randomInt(2000, 3500)];
    timeline(0)
      .to(node, { x: x + distance }, time)
      .to(node, { x }, time)
      .play(true);
  },

  clock(node, { timeline }) {
    node.nodes.forEach((child, index) => {
      const { y } = child;
      const offset = 100 * index;
      timeline(index)
        .to(child, { y: y + 5 }, 300, { offset })
        .to(child, { y }, 300, { offset })
        .play(true);
    });
  },

  scale(node, { duration, param, timeline }) {
    const { scaleX, scaleY } = node;
    const share = param || 0.7;
    const ease = sineInOut;
    timeline(0)
      .to(node, { scaleX: scaleX * share, scaleY: scaleY * share }, duration, { ease })
      .to(node, { scaleX, scaleY }, duration, { ease })
      .play(true);
  },

  alpha(node, { duration, timeline }) {
    timeline(0).to(node, { alpha: 0 }, duration).to(node, { alpha: 1 }, duration).play(true);
  },

  bounce(node, { duration, delay, timeline }) {
    const { scaleX, scaleY } = node;
    node.scaleY = 0;
    timeline(0).to(node, { scaleX, scaleY }, duration, { ease: bounceOut, offset: delay }).play();
  },

  rotation(node, { duration, param, timeline }) {
    node.angle = 0;
    timeline(0).to(node, { angle: param }, duration).play(true);
  },
};
