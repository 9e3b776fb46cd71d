import { EquipAttrColor } from '#frame/settings/colors';
import { HtmlUtil } from '#frame/ui/HtmlUtil';
import { AttrUtil } from '#hero/attr/AttrUtil';
import { EquipRefMgr } from '#hero/equip/EquipRefMgr';

/** What a piece has by luck, a line each, in the colour of its quality. */
export const luckText = (ids: readonly number[]): string =>
  ids
    .flatMap(id => {
      const ref = EquipRefMgr.it.getRandomAttrRef(id);
      if (!ref) return [];
      const words = AttrUtil.getPropDescArr2(AttrUtil.getPropByStr(ref.attrs)).map(([name, value]) => name + value);
      return HtmlUtil.color(words.join('、'), EquipAttrColor[ref.quality]);
    })
    .join('<br/>');
