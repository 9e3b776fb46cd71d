/** The skills of a sprite, in the order in which it got them. */
export class SkillComponent {
  private readonly ids: number[] = [];

  get skillIds(): readonly number[] {
    return this.ids;
  }

  addSkill(id: number) {
    if (!this.ids.includes(id)) this.ids.push(id);
  }

  tick(_now: number) {}

  onRecycle() {
    this.ids.length = 0;
  }
}
