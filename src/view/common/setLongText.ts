import type { Panel } from '#engine/controls/Panel';
import type { View } from '#engine/scene/View';
import type { HtmlText } from '#engine/text/HtmlText';
import { fitWindow } from './fitWindow';

/** Short texts have at least this room. */
const lowest = 150;
/** How high the scenes have made them. */
const heights = new WeakMap<Panel, number>();

/** Fills the scrolling text of a dialog and begins at its top. The dialog is no higher than the text needs. */
export function setLongText(view: View & { panel: Panel; htmlContent: HtmlText }, content: string) {
  const { panel, htmlContent } = view;
  htmlContent.innerHTML = content;
  htmlContent.height = htmlContent.contextHeight;
  const tallest = heights.get(panel) ?? panel.height;
  heights.set(panel, tallest);
  fitWindow(view, panel, Math.min(tallest, Math.max(lowest, htmlContent.height)));
  panel.scrollTo();
}
