import { GemTypeName } from '#frame/texts/captions';
import { GemProxy } from '#hero/gem/GemProxy';
import { GemRefMgr, type GemTypeRef } from '#hero/gem/GemRefMgr';
import { ItemFactory } from '#items/item/ItemFactory';
import { EquipBtnItem } from '../bag/EquipBtnItem';

/** A type or a level of gems: a tap chooses it, another one lets it go. It works on the filter that it was made with. */
export class GemOkeDecItem extends EquipBtnItem {
  private readonly filter = GemProxy.re.getGemDecVO()!;
  private type = 0;
  private level = 0;

  setGemData({ refId, name, colour }: GemTypeRef) {
    this.type = refId;
    Object.assign(this.lblName, { text: name, color: colour });
    const gem = GemRefMgr.it.getGemTypeRefs([refId])[0];
    this.showPicture(gem && ItemFactory.it.refId2Item(gem.refId).getIcon());
    this.showChoice();
  }

  setGemLevel(level: number) {
    this.level = level;
    this.lblName.text = GemTypeName[level - 1];
    this.showPicture();
    this.showChoice();
  }

  protected override toggle() {
    if (this.type) this.filter.setTypeData(this.type);
    else this.filter.setLevelData(this.level);
  }

  protected override get isChosen(): boolean {
    const { selectTypes, selectLevels } = this.filter;
    return this.type ? selectTypes.includes(this.type) : selectLevels.includes(this.level);
  }
}
