import type { Panel } from '#engine/controls/Panel';
import type { HtmlText } from '#engine/text/HtmlText';

/** Fills the scrolling text of a dialog and begins at its top. */
export function setLongText({ panel, htmlContent }: { panel: Panel; htmlContent: HtmlText }, content: string) {
  htmlContent.innerHTML = content;
  htmlContent.height = htmlContent.contextHeight;
  panel.scrollTo();
}
