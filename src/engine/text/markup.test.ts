/*
 * Parses small pieces of markup and compares the styles, links and plain text of the resulting
 * nodes. The logger is replaced throughout, because the number of warnings is part of what is
 * expected.
 */
import '../headless';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { logger } from '../log';
import { escapeMarkup, linkMarkup, parseMarkup, plainText } from './markup';

const warn = vi.spyOn(logger, 'warn');
// A reset also drops the silent implementation, so it is set again each time. `void` matters:
// Vitest would take a returned function, here the mock, for a cleanup.
beforeEach(() => void warn.mockReset().mockImplementation(() => {}));
afterEach(() => warn.mockReset());

test('elements bring their styles, whatever the quotes', () => {
  const [font, line, span, image] = parseMarkup(
    `<font color='#ff0' size="30">金<b>币</b></font><BR/><span style="letter-spacing: 4px; color:red">x</span><img src='a.png' width='25' height='20'></img>`,
  );
  // A node holds just the styles of its own element: the inner one is bold but does not repeat
  // colour or size.
  expect([font.style, font.children[1].style, plainText([font])]).toEqual([
    { color: '#ff0', fontSize: 30 },
    { bold: true },
    '金币',
  ]);
  expect(line.tag).toBe('br');
  expect(span.style).toEqual({ letterSpacing: 4, color: 'red' });
  expect(image.image).toEqual({ source: 'a.png', width: 25, height: 20 });
  expect(warn).not.toHaveBeenCalled();
});

// The last column counts warnings: an unknown element costs two, one for each of its tags, while a
// lone "<" or an unknown entity costs none.
test.each([
  ['1 < 2 & 3 > 2', '1 < 2 & 3 > 2', 0],
  ['a <script>alert(1)</script>', 'a <script>alert(1)</script>', 2],
  ['<font color="red>未完', '<font color="red>未完', 1],
  ['<b>粗</i>体', '粗体', 1],
  ['&lt;&#39;&#x4e00;&nbsp;&unknown;&#0;', "<'一\u00a0&unknown;&#0;", 0],
])('what is no markup stays as text: %s', (source, text, complaints) => {
  expect(plainText(parseMarkup(source))).toBe(text);
  expect(warn).toHaveBeenCalledTimes(complaints);
});

// The name already contains `&lt;`, which must not come back as "<". The quote in the colour must
// not end its attribute, or a font size of 99 would appear beside it.
test('escaped texts and link targets come back as they were', () => {
  const name = `<b>O'Neil</b> & "co" &lt;`;
  const target = `{"name":"it's <x>"}`;
  const [link] = parseMarkup(linkMarkup(escapeMarkup(name), target, `red' size='99`));
  expect(link.link).toBe(target);
  expect(plainText([link])).toBe(name);
  expect(link.children[0].style).toEqual({ color: `red' size='99` });
});
