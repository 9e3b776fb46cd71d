import '../headless';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '../clock';
import type { AtlasFile, FrameAnimationFile, SkeletonFile } from '../load/formats';
import { loader } from '../load/Loader';
import { serveFiles } from '../load/testFiles';
import { logger } from '../log';
import { placeSize } from '../Mosaic';
import { Node } from '../Node';
import type { Stage } from '../Stage';
import { freshStage, pass } from '../testing';
import { FrameAnimation } from './FrameAnimation';
import { flash } from './flash';
import { playingCount } from './player';
import { Skeleton } from './Skeleton';
import { skeletonTemplates } from './SkeletonTemplate';

const frame = { x: 0, y: 0, width: 10, height: 20 };
const atlas: AtlasFile = {
  image: 'a.webp',
  resolution: 1,
  frames: { leg: frame, arm: frame, sword: frame, axe: frame },
};
const figure: SkeletonFile = {
  atlases: ['a.atlas'],
  bounds: { x: -20, y: -90, width: 40, height: 90 },
  bones: [{ name: 'root' }, { name: 'arm', parent: 'root', x: 10, y: -50, angle: 90 }],
  slots: [
    { name: 'leg', bone: 'root', image: 'leg' },
    { name: 'hand', bone: 'arm', image: 'sword', x: 5, alpha: 0.5 },
  ],
  animations: [
    {
      name: 'idle',
      duration: 400,
      bones: {
        root: {
          y: [
            [0, 0],
            [200, 8],
            [400, 0],
          ],
        },
      },
    },
    {
      name: 'attack',
      duration: 300,
      bones: {
        arm: {
          angle: [
            [0, 0, 'linear'],
            [300, -90],
          ],
          scaleX: [[0, 2]],
        },
      },
      slots: {
        hand: {
          image: [[150, 'axe']],
          alpha: [
            [0, 1],
            [300, 0],
          ],
        },
      },
      events: [
        [0, 'begin'],
        [200, 'hit'],
        [300, 'end'],
      ],
    },
  ],
};

let stage: Stage;
beforeEach(() => {
  stage = freshStage();
  serveFiles({
    'x.sk': figure,
    'y.sk': figure,
    'a.atlas': atlas,
    'a.webp': { width: 64, height: 64 },
    'x.ani': frames,
  });
});
afterEach(() => {
  stage.destroy();
  expect(skeletonTemplates.inUse()).toEqual([]);
});

const frames: FrameAnimationFile = {
  atlases: ['a.atlas'],
  interval: 50,
  actions: { go: ['leg', 'arm', 'sword'], stay: ['axe'] },
};

async function shown(url = 'x.sk') {
  const skeleton = stage.addChild(new Skeleton());
  skeleton.load(url);
  await pass();
  skeleton.blendTime = 0;
  return skeleton;
}

/** What a slot shows, where it is, and how much of it can be seen. */
const slotOf = ({ mosaic }: Skeleton, index: number) => {
  const [, , , , x, y, alpha] = mosaic.places.subarray(index * placeSize, (index + 1) * placeSize);
  return { image: mosaic.tiles[index].texture.label, x, y, alpha };
};

test('bones carry their slots; angles and shifts add to the rest pose, scales multiply; pictures change at their time', async () => {
  const skeleton = await shown();
  skeleton.play('attack', false);
  const hand = () => slotOf(skeleton, 1);
  const place = () => [hand().x, hand().y, hand().alpha].map(number => +number.toFixed(3));
  expect(place()).toEqual([10, -40, 0.5]); // 5 pixels along an arm that points down, twice as long
  expect(hand().image).toBe('sword');
  await pass(300);
  expect(place()).toEqual([20, -50, 0]);
  expect(hand().image).toBe('axe');
  skeleton.play('idle');
  expect(hand().image).toBe('sword');
  await pass(200);
  expect(slotOf(skeleton, 0).y).toBeCloseTo(8, 1);
});

test('tells of its events and its end once; a play that is replaced is silent, and a handler may begin the next', async () => {
  const skeleton = await shown();
  expect([skeleton.animationName, skeleton.animationLength('attack'), skeleton.animationLength(0)]).toEqual([
    'idle',
    300,
    400,
  ]);
  const log: string[] = [];
  skeleton.on('event' as 'added', name => log.push(String(name)));
  skeleton.on('stopped' as 'added', () => log.push('stopped'));
  skeleton.play('attack', false, () => log.push('first'));
  await pass(100);
  skeleton.play('attack', false, () => {
    log.push('second');
    skeleton.play('idle');
  });
  await pass(1000);
  expect(log).toEqual(['begin', 'begin', 'hit', 'end', 'stopped', 'second']);
  skeleton.playbackRate = 2;
  skeleton.play('attack', false);
  await pass(60);
  skeleton.pause();
  await pass(500);
  expect(skeleton.animationName).toBe('attack');
  skeleton.resume();
  skeleton.stopFlag = true;
  await pass(500);
  expect(log.length).toBe(7);
  skeleton.stopFlag = false;
  await pass(100);
  expect(log.slice(7)).toEqual(['hit', 'end', 'stopped']);
});

test('who waits for an animation that cannot be had is told all the same', async () => {
  const warn = vi.spyOn(logger, 'warn').mockImplementation(() => {});
  const log: string[] = [];
  const skeleton = await shown();
  skeleton.play('dance', false, () => log.push('dance'));
  await pass();
  expect([log, skeleton.animationName]).toEqual([['dance'], 'idle']);
  skeleton.load('gone.sk', loaded => log.push(`loaded ${loaded}`));
  skeleton.play('attack', false, () => log.push('attack'));
  await pass(400);
  expect(log).toEqual(['dance', 'loaded false', 'attack']);
  expect([skeleton.url, skeleton.ready, skeleton.children.length]).toEqual(['', false, 0]);
  warn.mockRestore();
});

test('a template is shared, counted, and given back by loads that come too late', async () => {
  const [one, two, late] = [await shown(), await shown(), new Skeleton()];
  expect(skeletonTemplates.inUse()).toEqual([{ path: 'x.sk', users: 2 }]);
  const told: boolean[] = [];
  late.load('x.sk', loaded => told.push(loaded));
  late.destroy();
  one.load('x.sk', loaded => told.push(loaded));
  one.load('y.sk', loaded => told.push(loaded));
  await pass();
  expect([told, one.url]).toEqual([[true], 'y.sk']);
  expect(skeletonTemplates.inUse().map(({ users }) => users)).toEqual([1, 1]);
  one.destroy();
  two.destroy();
  loader.dropUnused();
  expect([skeletonTemplates.inUse(), loader.loaded()]).toEqual([[], []]);
  await pass();
  expect(playingCount()).toBe(0);
});

test('what shows itself for a moment has its picture all the time, so that the same is drawn', async () => {
  const flash = { name: 'flash', bone: 'arm', image: '' };
  const image: [number, string][] = [
    [100, 'axe'],
    [200, ''],
  ];
  const [idle, attack] = figure.animations;
  const animations = [idle, { ...attack, slots: { flash: { image } } }];
  const file = { ...figure, slots: [...figure.slots, flash], animations };
  serveFiles({ 'z.sk': file, 'a.atlas': atlas, 'a.webp': { width: 64, height: 64 } });
  const skeleton = await shown('z.sk');
  const seen = () => {
    const { image, alpha } = slotOf(skeleton, 2);
    return `${image} ${alpha}`;
  };
  const moments = [seen()];
  skeleton.play('attack', false);
  for (const wait of [50, 100, 100]) {
    await pass(wait);
    moments.push(seen());
  }
  expect(moments).toEqual(['axe 0', 'axe 0', 'axe 1', 'axe 0']);
});

test('goes over softly from one animation to another', async () => {
  const skeleton = await shown();
  skeleton.blendTime = 100;
  await pass(200);
  const heights: number[] = [slotOf(skeleton, 0).y];
  skeleton.play('attack');
  for (let step = 0; step < 3; step++) {
    await pass(50);
    heights.push(slotOf(skeleton, 0).y);
  }
  expect(heights.map(Math.round)).toEqual([8, 4, 0, 0]);
});

test('a hit paints all figures of a node for a while', async () => {
  const skeleton = await shown();
  const body = stage.addChild(new Node());
  body.addChild(skeleton);
  flash(body);
  await pass(150);
  flash(body);
  await pass(150);
  expect(skeleton.look).toBe('hit');
  await pass(60);
  expect(skeleton.look).toBe('');
});

test('takes taps where its body is, and only when somebody listens', async () => {
  const skeleton = await shown();
  skeleton.position.set(100, 200);
  skeleton.scaleX = -1;
  expect(stage.input.nodeAt(110, 150)).toBe(stage);
  skeleton.on('click', () => {});
  expect([stage.input.nodeAt(110, 150), stage.input.nodeAt(130, 150)]).toEqual([skeleton, stage]);
});

test('a frame animation plays from a frame, loops or stops, and can be told before its file is there', async () => {
  const animation = stage.addChild(new FrameAnimation());
  let stops = 0;
  animation.on('stopped' as 'added', () => stops++);
  animation.load('x.ani');
  animation.play(1, false);
  await pass();
  expect([animation.width, animation.height, animation.index]).toEqual([10, 20, 1]);
  await pass(110);
  expect([animation.index, stops, animation.autoPlay]).toEqual([2, 1, false]);
  animation.autoPlay = true;
  animation.loop = true;
  await pass(60);
  expect(animation.index).toBe(0);
  animation.removeSelf();
  await pass();
  expect(playingCount()).toBe(0);
  stage.addChild(animation);
  animation.interval = 12;
  await pass(20);
  expect(animation.index).toBe(2);
  animation.clear();
  animation.play(0, false);
  clock.step();
  expect(stops).toBe(2);
});
