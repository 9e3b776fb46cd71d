import { escapeMarkup, linkMarkup } from '#engine/text/markup';
import { tran } from '../texts/translate';

/** Text is shown letter by letter, whoever wrote it; what is markup says so. */
export type MarkupValue = string | number | { markup: string };

/** Pieces of markup. `text` is taken as it is: escape what players wrote, or let `fill` do it. */
export class HtmlUtil {
  static escape = escapeMarkup;

  /** Puts values into "{0}" to "{9}" of a text with markup. Names of players stay names, whatever is in them. */
  static fill(template: string, ...values: MarkupValue[]): string {
    return tran(template).replace(/\{(\d)\}/g, (placeholder, index) => {
      const value = values[Number(index)];
      if (value === undefined) return placeholder;
      return typeof value === 'object' ? value.markup : escapeMarkup(String(value));
    });
  }

  static color(text: string, color: string): string {
    return `<font color='${escapeMarkup(color)}'>${text}</font>`;
  }

  static br(text = ''): string {
    return `${text}<br/>`;
  }

  /** The target comes back, decoded, with the text's 'link' event. */
  static link = linkMarkup;
}
