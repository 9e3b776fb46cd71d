/*
 * Sets short texts in lines and compares where the lines end, then the heights, baselines and
 * positions that come out. The helpers turn strings into pieces of one look and lines back into
 * strings, so that a case reads as text in, lines out.
 */
import '../headless';
import { expect, test } from 'vitest';
import { flowPieces, type Piece } from './flow';
import { lookOf, type TextStyle } from './TextLook';

const style = { font: '', fontSize: 20, color: '#fff', colors: null, letterSpacing: 0 } as unknown as TextStyle;
const words = (text: string, changes: Partial<TextStyle> = {}): Piece => ({
  text,
  look: lookOf({ ...style, ...changes }),
});

const linesOf = (pieces: Piece[], room: number) =>
  flowPieces(pieces, room, 0, 'left').lines.map(line => line.runs.map(run => run.text).join(''));

// Five Chinese letters of 20 pixels fill the room of 100. In the second case the comma would make
// 120, but no break is allowed before it, so the last break, after the fourth letter, counts and 五
// moves down too.
test.each([
  ['Chinese breaks anywhere', '一二三四五六七', ['一二三四五', '六七']],
  ['no line begins with a closing sign', '一二三四五，六七', ['一二三四', '五，六七']],
  ['no line ends with an opening sign', '一二三四（五六）', ['一二三四', '（五六）']],
  ['Latin words stay whole, spaces end lines', 'ahoy old friend', ['ahoy old', 'friend']],
  ['numbers stay whole', '一二三1,280枚', ['一二三', '1,280枚']],
  ['a word wider than the line is broken', 'aaaaaaaaaaaaaa', ['aaaaaaaaa', 'aaaaa']],
  ['line breaks of the text count', '一\n\n二', ['一', '', '二']],
  ['a pictured letter is never torn', '一二三四👨‍👩‍👧五', ['一二三四👨‍👩‍👧', '五']],
])('%s', (_, text, lines) => {
  expect(linesOf([words(text)], 100)).toEqual(lines);
});

test('a sign does not part from the word before it when their colours differ', () => {
  expect(linesOf([words('一二三四五', { color: 'red' }), words('！六')], 100)).toEqual(['一二三四', '五！六']);
});

// The second line starts at 40 + 6 = 46 and ends at 96. The first baseline is 40 * 0.92 = 36.8.
// Both lines are 60 wide, so aligning right shifts nothing.
test('a line is as high as its largest letters or its picture, and all letters of it stand on one level', () => {
  const picture: Piece = { image: 'x.png', width: 40, height: 50 };
  const { lines, width, height } = flowPieces(
    [words('小'), words('大', { fontSize: 40 }), words('\n图'), picture],
    500,
    6,
    'right',
  );
  expect(lines.map(line => [line.y, line.height])).toEqual([
    [0, 40],
    [46, 50],
  ]);
  expect([width, height]).toEqual([60, 96]);
  expect(lines[0].baseline).toBeCloseTo(36.8);
  expect(lines[0].runs.map(run => run.x)).toEqual([0, 20]);
});
