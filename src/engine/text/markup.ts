import { logger } from '../log';
import type { TextStyle } from './TextLook';

/** A piece of marked-up text: an element, or plain text (`tag` is empty). */
export interface MarkupNode {
  tag: '' | Tag;
  /** Of plain text; "\n" breaks the line. */
  text: string;
  /** What an element changes for its content. */
  style: Partial<TextStyle>;
  /** Target of a link. */
  link?: string;
  image?: { source: string; width: number; height: number };
  children: MarkupNode[];
}

const tags = ['font', 'span', 'b', 'i', 'u', 'a', 'p', 'div', 'br', 'img'] as const;
type Tag = (typeof tags)[number];
const isEmpty = (tag: string) => tag === 'br' || tag === 'img';

/**
 * Reads the few elements that game texts use, and nothing else that a page would. What turns out to be no markup is
 * logged and stays as text; what is never closed ends with the text.
 */
export function parseMarkup(source: string): MarkupNode[] {
  const root = element('span', {});
  const open = [root];
  let from = 0;
  const addText = (to: number) => {
    if (to > from)
      open.at(-1)!.children.push({ tag: '', text: decode(source.slice(from, to)), style: {}, children: [] });
  };
  for (let at = source.indexOf('<'); at >= 0; at = source.indexOf('<', at)) {
    const tag = readTag(source, at);
    if (!tag) {
      if (/[a-z/]/i.test(source[++at] ?? '')) complain(source.slice(at - 1, at + 40));
      continue;
    }
    addText(at);
    from = at = tag.end;
    if (tag.closing) close(open, tag.name, source);
    else {
      const node = element(tag.name, tag.attributes);
      open.at(-1)!.children.push(node);
      if (!isEmpty(tag.name) && !tag.alone) open.push(node);
    }
  }
  addText(source.length);
  return root.children;
}

/** What can be read of it. */
export const plainText = (nodes: readonly MarkupNode[]): string =>
  nodes.map(node => (node.tag === 'br' ? '\n' : node.text + plainText(node.children))).join('');

function close(open: MarkupNode[], tag: Tag, source: string) {
  const index = open.findLastIndex(node => node.tag === tag);
  if (index > 0) open.length = index;
  else if (!isEmpty(tag)) complain(`</${tag}> without its beginning in ${source.slice(0, 80)}`);
}

const complaints = new Set<string>();

/** Once for each text: it may be shown again and again. */
function complain(part: string) {
  if (complaints.has(part) || complaints.size > 200) return;
  complaints.add(part);
  logger.warn(`Texts have no such markup: ${part}`);
}

// ---- reading one tag

const head = /<(\/?)([a-z]+)/iy;
const attribute = /\s+([\w-]+)(?:\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"'<>]+)))?/y;
const tail = /\s*(\/?)>/y;

function match(pattern: RegExp, source: string, at: number): RegExpExecArray | null {
  pattern.lastIndex = at;
  return pattern.exec(source);
}

function readTag(source: string, at: number) {
  const start = match(head, source, at);
  const name = start?.[2].toLowerCase() as Tag;
  if (!start || !tags.includes(name)) return null;
  const attributes: Record<string, string> = {};
  let end = at + start[0].length;
  for (let found = match(attribute, source, end); found; found = match(attribute, source, end)) {
    attributes[found[1].toLowerCase()] = decode(found[2] ?? found[3] ?? found[4] ?? '');
    end += found[0].length;
  }
  const last = match(tail, source, end);
  return last && { name, attributes, closing: !!start[1], alone: !!last[1], end: end + last[0].length };
}

// ---- what elements mean

function element(tag: Tag, attributes: Record<string, string>): MarkupNode {
  const { color, size, face, href, src, width, height } = attributes;
  const style = styleOf(attributes.style ?? '');
  if (color) style.color = color;
  if (Number.parseFloat(size) > 0) style.fontSize = Number.parseFloat(size);
  if (face) style.font = face;
  if (tag === 'b') style.bold = true;
  if (tag === 'i') style.italic = true;
  if (tag === 'u' || tag === 'a') style.underline = true;
  const node: MarkupNode = { tag, text: '', style, children: [] };
  if (tag === 'a') node.link = href ?? '';
  if (tag === 'img')
    node.image = { source: src ?? '', width: Number.parseFloat(width) || 0, height: Number.parseFloat(height) || 0 };
  return node;
}

function styleOf(css: string): Partial<TextStyle> {
  const style: Partial<TextStyle> = {};
  for (const rule of css.split(';')) {
    const [name, value = ''] = rule.split(':').map(part => part.trim());
    const length = Number.parseFloat(value);
    if (name === 'color') style.color = value;
    else if (name === 'font-family') style.font = value.replace(/["']/g, '');
    else if (name === 'font-size' && length > 0) style.fontSize = length;
    else if (name === 'letter-spacing') style.letterSpacing = length || 0;
    else if (name === 'font-weight') style.bold = value === 'bold' || length >= 600;
    else if (name === 'font-style') style.italic = value === 'italic';
    else if (name === 'text-decoration') style.underline = value === 'underline';
  }
  return style;
}

// ---- character references

const characters: Record<string, string> = { lt: '<', gt: '>', amp: '&', quot: '"', apos: "'", nbsp: '\u00a0' };

const decode = (text: string) =>
  text.replace(/&(?:#(\d{1,7})|#x([\da-f]{1,6})|(\w+));/gi, (whole, decimal, hex, name) => {
    if (name) return characters[name.toLowerCase()] ?? whole;
    const code = decimal ? Number(decimal) : Number.parseInt(hex, 16);
    return code > 0 && code <= 0x10ffff ? String.fromCodePoint(code) : whole;
  });

const references: Record<string, string> = { '<': '&lt;', '>': '&gt;', '&': '&amp;', '"': '&quot;', "'": '&#39;' };

/** Makes a text show as it is, also within an attribute. For names, and whatever else people write. */
export const escapeMarkup = (text: string): string => text.replace(/[<>&"']/g, character => references[character]);

/** Makes markup a link. Only the target and the colour are escaped. */
export function linkMarkup(markup: string, target: string, color = ''): string {
  const content = color ? `<font color='${escapeMarkup(color)}'>${markup}</font>` : markup;
  return `<a href='${escapeMarkup(target)}'>${content}</a>`;
}
