import { Image } from '../controls/Image';
import type { PointerEvent } from '../Pointer';
import { registerClass } from '../scene/registry';
import { type Figure, type Flow, flowPieces } from './flow';
import { translated } from './language';
import { escapeMarkup, type MarkupNode, parseMarkup, plainText } from './markup';
import { piecesOf } from './piecesOf';
import type { TextStyle } from './TextLook';
import { type BlockStyle, TextNode } from './TextNode';

/** A finger that misses a link by so many pixels still means it. */
const linkMargin = 14;

/** What `style` takes: the node's own properties. */
export type HtmlStyle = TextStyle & BlockStyle & { width: number; height: number };

/**
 * A text with markup (see `parseMarkup`): colours, sizes, pictures, links. Its size is known as soon as `innerHTML` is
 * set. Lines end at the node's width unless `wordWrap` is off. Emits 'link' with the target of a tapped link.
 */
export class HtmlText extends TextNode {
  private source = '';
  private markup: MarkupNode[] = [];
  private images: Image[] = [];

  constructor() {
    super();
    this.wordWrap = true;
  }

  get innerHTML(): string {
    return this.source;
  }

  set innerHTML(value: string) {
    const source = translated(String(value ?? ''));
    if (source === this.source) return;
    this.source = source;
    this.markup = parseMarkup(source);
    this.changed(true);
  }

  /** What can be read. Setting it shows a text as it is, without markup. */
  get text(): string {
    return plainText(this.markup);
  }

  set text(value: string) {
    this.innerHTML = escapeMarkup(String(value ?? ''));
  }

  /** The node itself, for those who are used to style sheets: `html.style.color = 'red'`. */
  get style(): HtmlStyle {
    return this;
  }

  set style(style: Partial<HtmlStyle>) {
    Object.assign(this, style);
  }

  get contextWidth(): number {
    return this.textWidth;
  }

  get contextHeight(): number {
    return this.textHeight;
  }

  get contentWidth(): number {
    return this.textWidth;
  }

  get contentHeight(): number {
    return this.textHeight;
  }

  /** Where its lines begin, from the first one. */
  get lineTops(): number[] {
    return this.flow.lines.map(({ y }) => y);
  }

  protected override layOut(): Flow {
    const room = this.wordWrap && this.hasOwnWidth ? this.width : Number.POSITIVE_INFINITY;
    return flowPieces(piecesOf(this.markup, this.styling, this.looksGray), room, this.leading, this.align);
  }

  // ---- pictures

  protected override drawFlow(flow: Flow, x: number, y: number) {
    super.drawFlow(flow, x, y);
    let used = 0;
    for (const line of flow.lines)
      for (const { piece, x: start } of line.runs)
        if ('image' in piece) this.showImage(used++, piece, x + start, y + line.y + (line.height - piece.height) / 2);
    while (this.images.length > used) this.images.pop()!.destroy();
  }

  private showImage(index: number, figure: Figure, x: number, y: number) {
    let image = this.images[index];
    if (!image) {
      this.images.push((image = this.addChild(new Image())));
      image.on('loaded', this.imageCame, this);
    }
    image.skin = figure.image;
    image.size(figure.width, figure.height);
    image.position.set(Math.round(x), Math.round(y));
  }

  /** It may have the size that the text had to guess. */
  private imageCame() {
    this.changed(true);
  }

  // ---- links

  override hits(x: number, y: number): boolean {
    return this.linkAt(x, y) !== undefined || super.hits(x, y);
  }

  /** It takes taps on its links alone. */
  override get answersTaps(): boolean {
    return this.listenerCount('link') > 0;
  }

  override onPointer(event: PointerEvent) {
    if (event.type !== 'click') return;
    const { x, y } = this.toLocal({ x: event.stageX, y: event.stageY });
    const link = this.linkAt(x, y);
    if (link !== undefined) this.emit('link', link);
  }

  /** The target of the link nearest to a point, if that is near enough. */
  private linkAt(x: number, y: number): string | undefined {
    const { flow } = this;
    const origin = this.originOf(flow);
    let nearest = linkMargin;
    let link: string | undefined;
    for (const line of flow.lines)
      for (const run of line.runs) {
        if (run.piece.link === undefined) continue;
        const distance = Math.hypot(
          beyond(x - origin.x - run.x, run.width),
          beyond(y - origin.y - line.y, line.height),
        );
        if (distance >= nearest) continue;
        nearest = distance;
        link = run.piece.link;
      }
    return link;
  }
}

/** How far a place lies outside a stretch that begins at 0. */
const beyond = (place: number, length: number) => Math.max(-place, 0, place - length);

registerClass('HtmlText', HtmlText);
