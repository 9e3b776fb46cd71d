import { NotifyName } from '#frame/names/NotifyName';
import { SubMediator } from '#frame/window/SubMediator';
import { TreasureVO } from '#hero/treasure/TreasureVO';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { showHeroes } from '../general/showHeroes';

/** The heroes whom a treasure makes stronger. */
export class TreasureAssociated extends SubMediator<mui.ui.treasure.TreasureAssociatedUI, number> {
  static readonly NAME = 'TreasureAssociated';

  init() {
    this.viewComponent = new mui.ui.treasure.TreasureAssociatedUI();
  }

  protected override reactions(): Reactions {
    return {
      [NotifyName.TreasureSwitch]: refId => {
        this.args = refId;
        this.show();
      },
    };
  }

  /** It is filled when it is shown. */
  onInitUI() {}

  override byTabChanged() {
    this.show();
  }

  private show() {
    showHeroes(this.view.list, Object.assign(new TreasureVO(), { refId: this._args }).getGeneralIds());
  }
}
