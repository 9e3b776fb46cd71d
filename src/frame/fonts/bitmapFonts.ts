/** Fonts whose letters are pictures, in the order of their registration, with the space between letters. */
export const bitmapFontSpacing = {
  zhujiemianzhanlizi_0: -4,
  zhujiemianzhanlizi_1: -4,
  zhujiemianzhanlizi_2: -4,
  jueseliebiaozi: -4,
  zhandouzi_0: -4,
  zhandouzi_1: -4,
  zhandouzi_2: -5,
  zhandouzi_3: -6,
  zhandouzi_4: -4,
  viptequanzi: -4,
  shijiebosszi: 0,
  zhuangbeijiejizi: 0,
  xianshilibaozi: -18,
  jianianhuazi: 0,
  dengluhaolizi_0: -4,
  dengluhaolizi_1: 0,
  haizeituanshengjizi: 0,
  renyichongzhizi: -4,
  dingshangzhanzhengzi_0: 0,
  dingshangzhanzhengzi_1: 0,
  dingshangzhanzhengzi_2: 0,
} as const;

export type BitmapFontName = keyof typeof bitmapFontSpacing;

/** Those of fights and of growing power are needed from the first steps; the others lie in an atlas of their own. */
export const isFirstFont = (name: string) => /^(zhandouzi|zhujiemianzhanlizi)_/.test(name);
