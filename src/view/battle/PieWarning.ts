import { SkillWarning } from './SkillWarning';

/** A sector: it begins at `rotation`, clockwise; both in degrees. */
export class PieWarning extends SkillWarning {
  setPie(radius: number, degrees: number, rotation = 0): this {
    this.angle = rotation;
    const end = (degrees * Math.PI) / 180;
    return this.draw('pie', [radius, degrees], shape => shape.moveTo(0, 0).arc(0, 0, radius, 0, end).closePath());
  }
}
