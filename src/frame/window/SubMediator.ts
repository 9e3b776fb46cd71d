import type { View } from '#engine/scene/View';
import { BaseMediator } from './BaseMediator';

/** A page of a tabbed window: like a window, but not on the view stack, and without records of its own. */
export abstract class SubMediator<V extends View = View, A = unknown> extends BaseMediator<V, A> {
  protected _isSub = true;

  /** Another tab was chosen; this page is about to be hidden. */
  byBeforeTabChanged(_index: number) {}
  /** This page is there and visible: the place to refresh it. */
  byTabChanged(_index: number) {}
  /** An existing page is chosen again, perhaps for another tab. */
  onReuse(_index: number) {}

  protected override logEvent(open: boolean) {
    if (!this._isSub) super.logEvent(open);
  }
}
