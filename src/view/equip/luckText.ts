import { EquipAttrColor } from '#frame/settings/colors';
import { PathUtil } from '#frame/tables/PathUtil';
import { HtmlUtil } from '#frame/ui/HtmlUtil';
import { AttrUtil } from '#hero/attr/AttrUtil';
import { EquipRefMgr } from '#hero/equip/EquipRefMgr';

const sign = { width: 26, height: 18 };
const quality = (number: number) =>
  `<img src='${PathUtil.getEquipAttrQuality(number)}' width='${sign.width}' height='${sign.height}'/> `;

/** What a piece has by luck, a line each, with the picture and in the colour of its quality. */
export const luckText = (ids: readonly number[]): string =>
  ids
    .flatMap(id => {
      const ref = EquipRefMgr.it.getRandomAttrRef(id);
      if (!ref) return [];
      const words = AttrUtil.getPropDescArr2(AttrUtil.getPropByStr(ref.attrs)).map(([name, value]) => name + value);
      return quality(ref.quality) + HtmlUtil.color(words.join('、'), EquipAttrColor[ref.quality]);
    })
    .join('<br/>');
