import { FrameAnimation } from '#engine/animation/FrameAnimation';
import { flash } from '#engine/animation/flash';
import { Skeleton } from '#engine/animation/Skeleton';
import { Image } from '#engine/controls/Image';
import type { AtlasFile, FrameAnimationFile, SkeletonFile } from '#engine/load/formats';
import { loader } from '#engine/load/Loader';
import type { Look } from '#engine/load/looks';
import type { Stage } from '#engine/Stage';

/** A sailor of a few shapes, painted here, so that the engine can be looked at without the game's content. */
const parts: Record<string, [width: number, height: number, colour: string]> = {
  head: [56, 56, '#ffcf9a'],
  body: [64, 76, '#d3271b'],
  arm: [20, 56, '#a81d13'],
  leg: [22, 44, '#3a2a55'],
  sword: [14, 84, '#dfe9f5'],
};

const frames: AtlasFile['frames'] = {};
let right = 4;
for (const [name, [width, height]] of Object.entries(parts)) {
  frames[`demo/${name}.png`] = { x: right * 2, y: 8, width: width * 2, height: height * 2 };
  right += width + 4;
}
frames['demo/frame.png'] = { x: 8, y: 200, width: 96, height: 96, slice: [16, 16, 16, 16] };
const atlas: AtlasFile = { image: 'demo.webp', resolution: 2, frames };

function paintAtlas(): HTMLCanvasElement {
  const canvas = Object.assign(document.createElement('canvas'), { width: right * 2, height: 304 });
  const context = canvas.getContext('2d')!;
  context.lineWidth = 5;
  context.strokeStyle = '#3b1a08';
  for (const [name, [, , colour]] of Object.entries(parts)) {
    const { x, y, width, height } = frames[`demo/${name}.png`];
    context.fillStyle = colour;
    context.beginPath();
    context.roundRect(x + 3, y + 3, width - 6, height - 6, Math.min(width, height) / 2.5);
    context.fill();
    context.stroke();
  }
  context.fillStyle = '#ffefc4';
  context.beginPath();
  context.roundRect(12, 204, 88, 88, 24);
  context.fill();
  context.stroke();
  return canvas;
}

const swing = (from: number, to: number, duration: number) => ({
  angle: [
    [0, from],
    [duration / 2, to],
    [duration, from],
  ] as [number, number][],
});

const sailor: SkeletonFile = {
  atlases: ['demo.atlas'],
  bounds: { x: -45, y: -170, width: 90, height: 170 },
  bones: [
    { name: 'root' },
    { name: 'legL', parent: 'root', x: -14, y: -40 },
    { name: 'legR', parent: 'root', x: 14, y: -40 },
    { name: 'body', parent: 'root', y: -44 },
    { name: 'armL', parent: 'body', x: -30, y: -58, angle: 20 },
    { name: 'armR', parent: 'body', x: 30, y: -58, angle: -30 },
    { name: 'hand', parent: 'armR', y: 44, angle: 75 },
    { name: 'head', parent: 'body', y: -66 },
  ],
  slots: [
    { name: 'legL', bone: 'legL', image: 'demo/leg.png', anchorY: 0.1 },
    { name: 'legR', bone: 'legR', image: 'demo/leg.png', anchorY: 0.1 },
    { name: 'armL', bone: 'armL', image: 'demo/arm.png', anchorY: 0.15 },
    { name: 'body', bone: 'body', image: 'demo/body.png', anchorY: 0.9 },
    { name: 'head', bone: 'head', image: 'demo/head.png', anchorY: 0.85 },
    { name: 'weapon', bone: 'hand', image: 'demo/sword.png', anchorY: 0.9 },
    { name: 'armR', bone: 'armR', image: 'demo/arm.png', anchorY: 0.15 },
  ],
  animations: [
    {
      name: 'idle',
      duration: 1200,
      bones: {
        body: {
          scaleY: [
            [0, 1],
            [600, 0.96],
            [1200, 1],
          ],
        },
        armR: swing(0, -8, 1200),
      },
    },
    {
      name: 'move',
      duration: 560,
      bones: { legL: swing(30, -30, 560), legR: swing(-30, 30, 560), armL: swing(-30, 30, 560) },
    },
    {
      name: 'attack',
      duration: 520,
      bones: {
        armR: {
          angle: [
            [0, 0],
            [180, -120, 'in'],
            [300, 10],
            [520, 0],
          ],
        },
        body: swing(0, 6, 520),
      },
      events: [[280, 'hit']],
    },
  ],
};

const flicker: FrameAnimationFile = {
  atlases: ['demo.atlas'],
  interval: 200,
  actions: { all: Object.keys(parts).map(name => `demo/${name}.png`) },
};

export const animation = {
  name: 'pictures and animations',
  async show(stage: Stage) {
    const page = loader.source;
    const painted = paintAtlas();
    const files: Record<string, unknown> = { 'demo.atlas': atlas, 'demo.sk': sailor, 'demo.ani': flicker };
    loader.source = async (address, kind, signal) => {
      if (address === 'demo.webp') return painted;
      return address in files ? JSON.stringify(files[address]) : page(address, kind, signal);
    };
    await loader.load('demo.atlas');
    const image = (props: Partial<Image>) => stage.addChild(Object.assign(new Image(), props));
    const figure = (x: number, y: number, act: string, props: Partial<Skeleton> = {}) => {
      const skeleton = stage.addChild(Object.assign(new Skeleton(), { x, y, ...props }));
      skeleton.load('demo.sk');
      skeleton.play(act);
      return skeleton;
    };

    image({ skin: 'demo/frame.png', x: 20, y: 20 });
    image({ skin: 'demo/frame.png', x: 90, y: 20, width: 300, height: 100 });
    image({ skin: 'demo/frame.png', x: 410, y: 20, width: 120, height: 100, gray: true });
    image({ skin: 'demo/frame.png', x: 550, y: 20, width: 120, height: 100, tint: 0x66ff99 });
    for (const [index, look] of (['', 'gray', 'hit', 'bright'] as (Look | '')[]).entries())
      image({ skin: 'demo/body.png', x: 20 + index * 90, y: 150, look });
    image({ skin: 'demo/body.png', x: 380, y: 150, blendMode: 'add' });
    image({ skin: 'demo/body.png', x: 470, y: 150, alpha: 0.5, scaleX: -1, anchorX: 0.5 });
    image({ skin: painted.toDataURL(), x: 20, y: 260, width: 640, height: 200 });

    figure(90, 660, 'idle');
    figure(230, 660, 'move');
    figure(370, 660, 'attack');
    figure(510, 660, 'idle', { gray: true });
    figure(640, 660, 'idle', { look: 'hit' });
    figure(90, 880, 'move', { scaleX: -1 });
    figure(270, 880, 'idle', { tint: 0x8899ff });
    figure(455, 880, 'idle', { blendMode: 'add' });
    const hit = figure(640, 880, 'attack');
    hit.on('event' as 'added', () => flash(hit));

    const changing = stage.addChild(Object.assign(new FrameAnimation(), { url: 'demo.ani', x: 60, y: 940 }));
    changing.play();
    for (let index = 0; index < 5; index++)
      image({ skin: 'demo/head.png', x: 200 + index * 90, y: 940, scaleX: 1 - index * 0.2, scaleY: 1 - index * 0.2 });
  },
};
