import { SkillWarning } from './SkillWarning';

/** A strip that leads away from its place, `rotation` degrees from the right. */
export class RectWarning extends SkillWarning {
  setRect(width: number, height: number, rotation = 0): this {
    this.angle = rotation;
    return this.draw('rect', [width, height], shape => shape.rect(0, -height / 2, width, height));
  }

  protected override fillUpTo(share: number) {
    this.fill.scale.x = share;
  }
}
