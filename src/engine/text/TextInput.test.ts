import '../headless';
import { beforeEach, expect, test } from 'vitest';
import type { Stage } from '../Stage';
import { freshStage, tap } from '../testing';
import { TextInput } from './TextInput';

let stage: Stage;
let input: TextInput;
let events: string[];

beforeEach(() => {
  stage = freshStage();
  input = stage.addChild(Object.assign(new TextInput(), { width: 200, height: 40 }));
  events = [];
  for (const event of ['focus', 'input', 'enter', 'change', 'blur'])
    input.on(event, () => events.push(`${event} ${input.text}`));
});

test('a tap on its frame gives the focus; writing, entering and leaving are told in order', () => {
  input.text = 'a';
  input.frame = '0,0,80,0';
  stage.input.down(270, 20);
  stage.input.up(270, 20);
  input.type('b');
  input.enter();
  expect(events).toEqual(['focus a', 'input ab', 'change ab', 'enter ab', 'blur ab']);
});

test('only one input has the focus, and none that is taken away', () => {
  const other = stage.addChild(Object.assign(new TextInput(), { width: 200, height: 40, y: 100 }));
  input.type('x');
  tap(other);
  expect([input.focused, other.focused]).toEqual([false, true]);
  other.removeSelf();
  expect(other.focused).toBe(false);
  expect(events).toEqual(['focus ', 'input x', 'change x', 'blur x']);
});

test.each([
  ['restrict', { restrict: '0-9' }, '1a2-3', '123'],
  ['restrict, in full width', { restrict: '0-9' }, '１２', '12'],
  ['maxChars', { maxChars: 4 }, '一二三四五', '一二三四'],
  ['maxChars tears no letter', { maxChars: 4 }, '一二三👍', '一二三'],
  ['one line', {}, 'a\nb', 'a b'],
  ['several lines', { multiline: true }, 'a\nb', 'a\nb'],
])('takes only what it may hold: %s', (_, props, written, text) => {
  Object.assign(input, props).type(written);
  expect(input.text).toBe(text);
});

test('a handler may shorten the text while it is written', () => {
  input.on('input', () => (input.text = input.text.slice(0, 2)));
  input.type('abc');
  expect(input.text).toBe('ab');
});

test('what can be read of it is the prompt, or dots for a password', () => {
  Object.assign(input, { prompt: '密码', password: true });
  expect(input.shownText).toBe('密码');
  input.type('key');
  expect([input.text, input.shownText]).toEqual(['key', '●●●']);
});
