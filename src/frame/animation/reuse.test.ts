import '#engine/headless';
import { beforeEach, expect, test } from 'vitest';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { freshStage, pass } from '#engine/testing';
import { tweenedTargets } from '#engine/tween/registry';
import { resetInstances } from '#mvc/instances';
import { AniMgr } from './AniMgr';
import { TweenUtil } from './TweenUtil';

beforeEach(() => {
  freshStage();
  resetInstances();
});

test('an animation is used again, unless it went with its parent', () => {
  const [parent, other] = [stage.addChild(new Node()), stage.addChild(new Node())];
  const make = (node: Node) => AniMgr.it.createAni('splash', node, 'owner');
  const first = make(parent);
  AniMgr.it.recycleUiAni(first);
  expect(make(parent)).toBe(first);
  parent.destroy();
  AniMgr.it.recycleUiAni(first);
  expect(make(other).destroyed).toBe(false);
});

test('what is shown twice within its delay grows once', async () => {
  const node = stage.addChild(new Node());
  const done: string[] = [];
  for (const name of ['first', 'second']) TweenUtil.showTweenScalex(node, 1, 100, () => done.push(name), 50);
  await pass(80);
  expect(tweenedTargets()).toEqual([node]);
  await pass(200);
  expect([done, node.scale.x]).toEqual([['second'], 1]);
});
