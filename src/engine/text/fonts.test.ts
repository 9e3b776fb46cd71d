/*
 * Checks how fonts are loaded and named, and how labels measure themselves with bitmap fonts that
 * come late or lose their page. `fonts` and `host` are shared by all tests here, so whatever a
 * test changes on them can reach the next one; the stage is made anew each time.
 */
import '../headless';
import { Texture, TextureSource } from 'pixi.js';
import { beforeEach, expect, test, vi } from 'vitest';
import { host } from '../host';
import { logger } from '../log';
import type { Stage } from '../Stage';
import { freshStage, pass } from '../testing';
import { registerBitmapFont } from './BitmapFont';
import { BitmapLabel } from './BitmapLabel';
import { fonts } from './fonts';
import type { GlyphRow } from './GlyphRow';
import { Label } from './Label';
import { readBitmapFont } from './readBitmapFont';

let stage: Stage;
beforeEach(() => {
  stage = freshStage();
});

// Both addresses give the name "big", so the second call gets the promise of the first and its own
// address is never fetched. The two loads of "A" are awaited one after the other: a failed load is
// forgotten only once it has ended, and a second call before that would share the failure.
test('a font file is loaded once, under its name or that of the file; a failure is told and can be tried again', async () => {
  const source = vi.spyOn(fonts, 'source').mockResolvedValue();
  const warn = vi.spyOn(logger, 'warn').mockImplementation(() => {});
  await Promise.all([fonts.load('res/ttf/Big.TTF?v=1'), fonts.load('other/big.ttf')]);
  expect(source.mock.calls).toEqual([['big', 'res/ttf/Big.TTF?v=1']]);
  source.mockRejectedValueOnce(new Error('gone'));
  expect([await fonts.load('a.ttf', 'A'), await fonts.load('a.ttf', 'A')]).toEqual([false, true]);
  expect(warn).toHaveBeenCalledOnce();
  vi.restoreAllMocks();
});

// The host is asked only when a chain is built, and chains are kept, so `changed()` must follow
// each change of the host. The mini-game name wins even where `ios` is set as well. Host and
// default font are put back before the expectation, so that a failure here does not spread.
test('a font is drawn with its fallbacks, the default font, and the name that the host knows it by', () => {
  const { default: before } = fonts;
  fonts.default = 'Body';
  fonts.setFallback('Title', 'Reading');
  fonts.phoneFamilies.set('Title', 'title-phone');
  fonts.miniGameFamilies.set('Title', 'title-mini');
  const chains = [{}, { ios: true }, { ios: true, miniGame: 'host' }].map(changes => {
    Object.assign(host, { ios: false, miniGame: '' }, changes);
    fonts.changed();
    return fonts.chain('Title');
  });
  Object.assign(host, { ios: false, miniGame: '' });
  fonts.default = before;
  expect(chains).toEqual([
    '"Title", "Reading", "Body", sans-serif',
    '"title-phone", "Reading", "Body", sans-serif',
    '"title-mini", "Reading", "Body", sans-serif',
  ]);
});

/**
 * The second letter has single quotes and leaves out its offsets and page, which must be read just
 * as well.
 */
const xml = `<?xml version="1.0"?><font><info face="x" size="20"/><common lineHeight="40" base="32" scaleW="80" scaleH="40" pages="1"/>
  <pages><page id="0" file="x.png"/></pages><chars count="2">
  <char id="49" x="0" y="0" width="20" height="40" xoffset="2" yoffset="1" xadvance="24" page="0"/>
  <char id='50' x='20' y='0' width='20' height='40' xadvance='24'/></chars></font>`;

/** A page at twice the design size. */
const makePage = () => new Texture({ source: new TextureSource({ width: 40, height: 20, resolution: 2 }) });

// The sheet is 80 wide and the page 40, so an advance of 24 becomes 12 and the line height of 40
// becomes 20. "12" is then 12 - 4 + 12 = 20 wide. Registered again with size 10 and no spacing, it
// is 24 wide, and 48 at font size 20.
test('bitmap letters have the size of the design, whatever the resolution of their page', () => {
  const description = readBitmapFont(xml)!;
  registerBitmapFont('digits', description, makePage(), { letterSpacing: -4 });
  const label = Object.assign(new Label(), { font: 'digits', text: '1 2', fontSize: 99 });
  const figure = Object.assign(new BitmapLabel(), { font: 'digits', text: 12 });
  expect([label.width, label.height, figure.width, figure.height]).toEqual([26, 20, 20, 20]);
  registerBitmapFont('digits', description, makePage(), { size: 10 });
  figure.fontSize = 20;
  expect(figure.width).toBe(48);
  expect(readBitmapFont('<font><common lineHeight="x" scaleW="1"/></font>')).toBeNull();
});

// The label hangs on its right edge, so its x tells its width: from 709 to 696 it grew by 13
// pixels. Until the bitmap font is there the label is drawn with other letters, while the
// BitmapLabel has no width at all.
test('texts follow when their bitmap font comes late, and when its page is gone', async () => {
  const label = stage.addChild(Object.assign(new Label(), { font: 'late', text: '11', fontSize: 10, right: 0 }));
  const figure = stage.addChild(Object.assign(new BitmapLabel(), { font: 'late', text: 11 }));
  expect([label.x, figure.width]).toEqual([709, 0]);
  const page = makePage();
  registerBitmapFont('late', readBitmapFont(xml)!, page);
  await pass();
  expect([label.x, figure.width]).toEqual([696, 24]);
  page.destroy(true);
  expect([label.x, figure.width]).toEqual([709, 0]);
  // The tiles must let go of the destroyed page, or the renderer would still be handed its
  // texture.
  expect((figure.children[0] as GlyphRow).mosaic.tiles.every(({ texture }) => texture === Texture.EMPTY)).toBe(true);
});
