import { EFnId } from '#frame/enums/EFnId';
import { ZhanLingSub } from './ZhanLingSub';

/** The page of a pass. They differ in the picture at their head. */
const pageOf = (name: string, ofFnId: number, picture: string) =>
  class extends ZhanLingSub {
    static readonly NAME = name;
    static readonly fnId = ofFnId;

    protected setImgTopBg() {
      this.view.imgTopBg.skin = `single/activity/${picture}.png`;
    }
  };

export const passPages = {
  [EFnId.ZhanLingLevel]: pageOf('ZhanLingLevelSub', EFnId.ZhanLingLevel, 'zl_01_01'),
  [EFnId.ZhanLingStage]: pageOf('ZhanLingStageSub', EFnId.ZhanLingStage, 'zl_01_02'),
  [EFnId.ZhanLingTiLi]: pageOf('ZhanLingTiliSub', EFnId.ZhanLingTiLi, 'zl_01_03'),
  [EFnId.ZhanLingTower]: pageOf('ZhanLingTowerSub', EFnId.ZhanLingTower, 'zl_01_04'),
  [EFnId.ZhanLingArena]: pageOf('ZhanLingArenaSub', EFnId.ZhanLingArena, 'zl_01_05'),
};
