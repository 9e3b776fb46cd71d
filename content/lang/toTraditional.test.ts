import { expect, test } from 'vitest';
import { toTraditional } from './toTraditional';

test('a letter follows its word', () => {
  const texts = {
    皇后在船后面: '皇后在船後面',
    发现头发: '發現頭髮',
    '击败{0}只红钳蟹，只差3只': '擊敗{0}隻紅鉗蟹，只差3隻',
    沉船里的面包: '沉船裡的麵包',
    '<font color="#fff">Lv.9</font>': '<font color="#fff">Lv.9</font>',
  };
  for (const [simple, traditional] of Object.entries(texts)) expect(toTraditional(simple)).toBe(traditional);
});
