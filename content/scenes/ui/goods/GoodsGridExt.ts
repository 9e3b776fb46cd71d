import { box, goodsFrame, goodsSize, image, label, Piece, picture, text } from '../../kit';

const { size, left, top } = goodsFrame;
const right = goodsSize.width - left - size;
const bottom = goodsSize.height - top - size;

const veil = () => image('ui/itemBox/veil.png', size);
const small = { size: 19, strokeWidth: 4 };

/** What few goods cells show. Each part is built when a cell first needs it. */
export default () => {
  const whole = new Piece('View', goodsSize.width, goodsSize.height, { mouseThrough: true });
  whole.put(veil().named('imgMask'), { left, top });
  whole.put(picture('plus-green', 52).named('imgAdd'), { left: left + 34, top: top + 34 });
  whole.put(box(size, size).named('imgLock').put(picture('lock', 52)), { left, top });
  whole.put(picture('lock', 34).named('imgLock1'), { left: left + 4, top: top + 4 });
  const amount = label('', text.count, small).named('lblProg');
  const bar = new Piece('ProgressBar', size - 8, 26, { skin: 'ui/gg/jdt_03_02.png' });
  whole.put(bar.named('prog').put(amount), { left: left + 4, bottom: bottom + 5 });
  whole.put(picture('seal-green', 46).named('imgWear'), { right: right - 4, top: top - 4 });
  whole.put(veil().put(picture('tick', 58)).named('imgMaskSelect'), { left, top });
  const gear = box(size, 36).named('boxEquip');
  gear.put(picture('gg_05_01', 32).named('imgType'), { left: 3, top: 3 });
  gear.put(label('', text.count, small).named('lblStage'), { right: 9, top: 6 });
  whole.put(gear, { left, top });
  whole.put(mark('随机').named('imgRandom'), { left: left - 4, top: top - 2 });
  return whole.put(picture('zy_03', 34).named('imgDebris'), { left: left + 4, top: top + 4 });
};

const mark = (words: string) =>
  picture('tag-blue', 62, 30).put(label(words, text.count, { size: 19, strokeWidth: 4 }), { left: 7, top: 1 });
