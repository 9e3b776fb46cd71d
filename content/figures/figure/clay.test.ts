import { expect, test } from 'vitest';
import { paintAnew } from '../../art/paint';
import { svg } from '../drawing';
import { clay, disc, line, mirrored, type Softness, shape } from './clay';

test.each<[what: string, softness: Softness, shapes: string]>([
  ['curves beyond their points', 2, shape('M-30 0Q0 -60 30 0T60 0L10 40Z', '#c33')],
  ['steps from point to point', 1, shape('M-20 -10q10 -30 20 0t20 0h6v20l-30 8c-10 4 -20 4 -16 -20z', '#3c3')],
  ['an upright line', 4, line('M0 -30V30', '#33c', 12)],
  ['sharp corners', 4, shape('M-30 20L0 -20L30 20', '#cc3', 'stroke="#000" stroke-width="9"')],
  ['both sides', 8, mirrored(disc(30, 0, 14, '#3cc'))],
  ['what is turned', 2, `<g transform="rotate(40)">${disc(40, 0, 9, '#c3c')}</g>`],
])('light is computed near the shapes alone, and no pixel shows it: %s', async (_what, softness, shapes) => {
  const near = clay(softness, shapes);
  const everywhere = near.replace(
    / x="-?\d+" y="-?\d+" width="\d+" height="\d+"/,
    ' x="-99" y="-99" width="198" height="198"',
  );
  const [one, other] = await Promise.all(
    [near, everywhere].map(body => paintAnew(svg(160, 160, `<g transform="translate(80 80)">${body}</g>`), 2)),
  );
  expect(one.equals(other)).toBe(true);
});
