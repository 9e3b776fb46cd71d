import { SkillWarning } from './SkillWarning';

export class CircleWarning extends SkillWarning {
  setRadius(radius: number): this {
    return this.draw('circle', [radius], shape => shape.circle(0, 0, radius));
  }
}
