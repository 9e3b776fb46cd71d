import type { List } from '#engine/controls/List';
import type { View } from '#engine/scene/View';
import { TweenUtil } from '#frame/animation/TweenUtil';
import { SubMediator } from '#frame/window/SubMediator';

/** A page whose rows fade in once each time that its tab is chosen, as soon as they are there. */
export abstract class FadingSub<V extends View> extends SubMediator<V> {
  private hasFadedIn = false;
  private hasRows = false;

  protected abstract readonly list: List;

  override byTabChanged(_index: number) {
    this.hasFadedIn = false;
    this.fadeIn();
  }

  protected showRows(rows: readonly unknown[]) {
    this.list.updateArray([...rows]);
    this.rowsShown();
  }

  /** To be called when something else has filled the list. */
  protected rowsShown() {
    this.hasRows = true;
    this.fadeIn();
  }

  private fadeIn() {
    if (this.hasFadedIn || !this.hasRows) return;
    this.hasFadedIn = true;
    TweenUtil.listFadeIn(this, this.list);
  }

  override onClose() {
    TweenUtil.clearListFadeIn(this);
  }
}
