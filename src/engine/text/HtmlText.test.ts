import '../headless';
import { beforeEach, expect, test } from 'vitest';
import type { Stage } from '../Stage';
import { freshStage, pass } from '../testing';
import { HtmlText } from './HtmlText';
import { linkMarkup } from './markup';

let stage: Stage;
beforeEach(() => {
  stage = freshStage();
});

const html = (innerHTML: string, style: Partial<HtmlText['style']> = {}) => {
  const text = stage.addChild(new HtmlText());
  text.style = { fontSize: 20, leading: 5, ...style };
  text.innerHTML = innerHTML;
  return text;
};

test('its height is known at once, and a new width lays it out again', () => {
  const text = html("一二<font color='red'>三四</font>五六<br/>", { width: 80 });
  expect([text.contextWidth, text.contextHeight, text.height]).toEqual([80, 45, 45]);
  text.style.width = 40;
  expect(text.contentHeight).toBe(70);
  text.innerHTML = '';
  expect(text.contextHeight).toBe(0);
});

test.each([
  ['<p>一</p><p>二</p>', 2],
  ['一<div>二</div>三', 3],
  ['<div><p>一</p></div>二<br><br>三', 4],
  ["一<img src='x.png' height='30'>", 1.25],
])('blocks and pictures make lines: %s', (source, lines) => {
  expect(html(source, { leading: 0 }).contextHeight).toBe(lines * (source.includes('img') ? 24 : 20));
});

test('a tap on a link, or close beside it, tells the target; other taps go through', () => {
  const text = html(`一二${linkMarkup('三', '{"goods":"1"}')}四五六七八${linkMarkup('九', 'nine')}`, { width: 100 });
  const targets: string[] = [];
  text.on('link', target => targets.push(target));
  const tapAt = (x: number, y: number) => {
    stage.input.down(x, y);
    stage.input.up(x, y);
  };
  tapAt(50, 10);
  tapAt(66, -6);
  tapAt(5, 10);
  tapAt(70, 40);
  expect(targets).toEqual(['{"goods":"1"}', '{"goods":"1"}', 'nine']);
  expect(stage.input.nodeAt(5, 10)).toBe(stage);
});

test('pictures inside are nodes that come and go with the text', async () => {
  const text = html("一<img src='data:,' width='10' height='10'/><img src='data:,' width='10' height='10'/>");
  await pass();
  expect(text.nodes.map(node => [node.x, node.y, node.width])).toEqual([
    [20, 5, 10],
    [30, 5, 10],
  ]);
  text.innerHTML = '一';
  await pass();
  expect(text.nodes).toEqual([]);
});
