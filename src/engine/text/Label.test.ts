import '../headless';
import { beforeEach, expect, test } from 'vitest';
import { HBox } from '../controls/HBox';
import { Node } from '../Node';
import type { Stage } from '../Stage';
import { freshStage, tap } from '../testing';
import { Label } from './Label';
import { setLanguagePack } from './language';

let stage: Stage;
beforeEach(() => {
  stage = freshStage();
});

const label = (text: string, props: Partial<Label> = {}) => Object.assign(new Label(), { fontSize: 20, text }, props);

test('a label measures its text at once, and what depends on its size follows', () => {
  const row = stage.addChild(new HBox());
  const first = row.addChild(label('海盗'));
  const second = row.addChild(label('!'));
  expect([first.width, first.height, second.x]).toEqual([40, 20, 40]);
  const centred = stage.addChild(label('一二', { centerX: 0 }));
  expect(centred.x).toBe(340);
  first.text = '海盗船长';
  centred.fontSize = 40;
  expect([second.x, centred.x]).toEqual([80, 320]);
});

test('a new width lays a wrapped text out again', () => {
  const text = label('一二三四五六', { width: 60, wordWrap: true, leading: 5 });
  expect([text.textWidth, text.height]).toEqual([60, 45]);
  text.width = 40;
  expect([text.textWidth, text.height]).toEqual([40, 70]);
  text.width = Number.NaN;
  expect([text.width, text.height]).toEqual([120, 20]);
});

test('a text too large for its node shrinks, or ends early', () => {
  const small = label('一二三四五六', { width: 90, overflow: 'shrink' });
  expect([small.textWidth, small.textHeight]).toEqual([90, 15]);
  const short = label('一二三四五六', { width: 90, overflow: 'hidden' });
  expect(short.textWidth).toBeLessThanOrEqual(90);
  expect(short.textWidth).toBeGreaterThan(70);
  const low = label('一二三四五六七八九', { width: 60, height: 50, wordWrap: true, overflow: 'hidden' });
  expect(low.textHeight).toBe(46);
});

test('a caption lets taps through to what it stands on, unless somebody listens to it', () => {
  const taps: string[] = [];
  const button = stage.addChild(new Node().size(100, 40));
  const caption = stage.addChild(label('出航', { x: 30, y: 10 }));
  button.on('click', () => taps.push('button'));
  tap(caption);
  caption.on('click', () => taps.push('caption'));
  tap(caption);
  expect(taps).toEqual(['button', 'caption']);
});

test('texts are shown in the language of the pack', () => {
  setLanguagePack({ 海盗船: '海盜船' });
  expect(label('海盗船').text).toBe('海盜船');
  expect(label('constructor').text).toBe('constructor');
  setLanguagePack({});
});
