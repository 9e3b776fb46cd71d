import '#engine/headless';
import { beforeEach, expect, test, vi } from 'vitest';
import { host } from '#engine/host';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { expectNoLeaks, freshStage, pass } from '#engine/testing';
import { HtmlText } from '#engine/text/HtmlText';
import { Label } from '#engine/text/Label';
import { AppFacade } from '#frame/AppFacade';
import { SysLog } from '#frame/log/loggers';
import { NotifyName } from '#frame/names/NotifyName';
import { ScreenAdapter } from '#frame/screen/ScreenAdapter';
import { ClickEffectScript } from './ClickEffectScript';
import { HTMLDivScript } from './HTMLDivScript';
import { ShakeAniScript } from './ShakeAniScript';
import { TallScript } from './TallScript';
import { TextJumpScript } from './TextJumpScript';
import { TweenEffectScript } from './TweenEffectScript';
import { ViewTweenScript } from './ViewTweenScript';

beforeEach(() => void freshStage());

const shown = (props: Partial<Node> = {}) =>
  stage.addChild(Object.assign(new Node().size(100, 60), { x: 50, y: 20 }, props));
const press = (node: Node) => stage.input.down(node.x, node.y);

test('a button gives way about its middle, and comes back under a finger that rests', async () => {
  const node = shown();
  const before = node.getBounds();
  node.addScript(ClickEffectScript);
  expect([node.anchorX, node.x, node.y]).toEqual([0.5, 100, 50]);
  expect(node.getBounds().x).toBe(before.x);
  press(node);
  await pass(150);
  expect([node.scaleX, node.x]).toEqual([0.9, 100]);
  await pass(4100);
  expect(node.scaleX).toBe(1);
  stage.input.up(node.x, node.y);
  press(node);
  stage.input.up(node.x, node.y);
  await pass(200);
  expect(node.scaleX).toBe(1);
  node.removeScripts();
  press(node);
  await pass(150);
  expect(node.scaleX).toBe(1);
});

test('a held button clicks until a handler has had enough', async () => {
  const node = shown();
  const handler = vi.fn().mockReturnValueOnce(true).mockReturnValue(false);
  node.on('click', handler, {});
  node.addScript(ClickEffectScript, { keepClicking: true });
  press(node);
  await pass(290);
  expect(handler).toHaveBeenCalledTimes(0);
  await pass(1500);
  expect(handler).toHaveBeenCalledTimes(2);
});

test('a text is written letter by letter, with its colours', async () => {
  const html = stage.addChild(new HtmlText());
  const script = html.addScript(HTMLDivScript, { color: '#abcdef' });
  const red = (text: string) => `<font color='red'>${text}</font>`;
  const text = `${red('ab')}<br><font color='#030303'>&lt;</font>`;
  const ended = vi.fn();
  void script.playBy(text, false, 100).then(ended);
  const seen: string[] = [html.innerHTML];
  for (let time = 0; time < 3; time++) {
    await pass(101);
    seen.push(html.innerHTML);
  }
  const all = `${red('ab')}<br/><font color='#abcdef'>&lt;</font>`;
  expect(seen).toEqual([red('a'), red('ab'), all, all]);
  expect(ended).toHaveBeenCalledWith(true);
  const left = script.playBy(text);
  script.playEnd();
  expect([await left, html.innerHTML]).toEqual([false, text]);
});

test('each run of an effect adds its legs to the loop', async () => {
  const node = shown({ y: 0 });
  const effect = node.addScript(TweenEffectScript, { effectType: 'up-down', duration: 100 });
  const highest = async () => {
    let most = 0;
    for (let time = 0; time < 30; time++) {
      await pass(10);
      most = Math.max(most, node.y);
    }
    return most;
  };
  expect(await highest()).toBeGreaterThan(15);
  expect(await highest()).toBeLessThanOrEqual(20);
  effect.removeAllTween();
  const { y } = node;
  await pass(100);
  expect(node.y).toBe(y);
});

test('letters jump in turn', async () => {
  const label = stage.addChild(Object.assign(new Label(), { fontSize: 20 }));
  label.addScript(TextJumpScript, { jumpText: 'abc' });
  const heights = () => label.nodes.map(letter => Math.round(letter.y));
  await pass(190);
  expect(Math.abs(heights()[2])).toBe(0);
  await pass(60);
  expect(heights()[2]).toBeLessThan(0);
  await pass(1000);
  expect(heights().map(Math.abs)).toEqual([0, 0, 0]);
});

test('a node comes in from its side to where it belongs', async () => {
  const node = shown({ right: 20 });
  const { x } = node;
  node.addScript(ViewTweenScript, { tweenType: 'Right_Left' });
  expect([node.right, node.x, node.alpha]).toEqual([-100, 720, 0]);
  await pass(450);
  expect([node.right, node.x, node.alpha]).toEqual([20, x, 1]);
});

test('what scripts began ends with them', () =>
  expectNoLeaks(async () => {
    const node = shown();
    node.addScript(ShakeAniScript);
    node.addScript(TweenEffectScript, { effectType: 'scale' });
    await pass(500);
    expect(node.angle).not.toBe(0);
    node.destroy();
  }));

test('a picture has its share of a tall screen, again when the screen changes', () => {
  vi.spyOn(SysLog, 'info').mockReturnValue();
  const node = shown({ y: 20 });
  const look = (height: number) => {
    Object.assign(host, { width: 720, height });
    ScreenAdapter.size();
    AppFacade.it.eventAll(NotifyName.StageResize);
    return [node.y, node.scaleX];
  };
  look(1280);
  node.addScript(TallScript, { grow: 0.2 });
  expect(look(1280)).toEqual([20, 1]);
  const [usual, longest] = [look(1558), look(1800)];
  expect(usual[0]).toBeGreaterThan(150);
  expect(usual[1]).toBeCloseTo(1.2, 2);
  expect(longest).toEqual(usual);
  expect(look(1280)).toEqual([20, 1]);
});
