import { AttrUtil } from '../attr/AttrUtil';
import { type Attributes, readAttributes } from '../attr/attributes';

/** A row that tells what an attribute is now, and what it will be. */
export class PetAtrVO {
  id = 0;
  name = '';
  curAtrNum = '';
  nextAtrNum = '';
  isMaxLevel = false;
  nameColor = '#595959';
  curAtrNumColor = '#595959';
  nextAtrNumColor = '#147b00';
  sizeD = 22;

  /** For all that `next` gives. Without a next step it is what there is now. */
  static listOf(now: string | undefined, next: string | undefined, isMaxLevel: boolean): PetAtrVO[] {
    const base: Attributes = readAttributes(now);
    return AttrUtil.getPropDescArr2(readAttributes(next)).map(([name, nextAtrNum, id]) => {
      const curAtrNum = AttrUtil.getPropDescById(id, base.get(id) ?? 0)![1];
      return Object.assign(new PetAtrVO(), { id, name, curAtrNum, nextAtrNum, isMaxLevel });
    });
  }
}
