import { escapeMarkup } from '#engine/text/markup';

/** Pieces of markup. `text` is taken as it is: escape what players wrote. */
export class HtmlUtil {
  static escape = escapeMarkup;

  static color(text: string, color: string): string {
    return `<font color='${escapeMarkup(color)}'>${text}</font>`;
  }

  static br(text = ''): string {
    return `${text}<br/>`;
  }

  /** The target comes back, decoded, with the text's 'link' event. */
  static link(text: string, target: string): string {
    return `<a href='${escapeMarkup(target)}'>${text}</a>`;
  }
}
