import { UIUtil } from '#frame/ui/UIUtil';
import { SMediator } from '#frame/window/SMediator';

/** A button that reads out a rule. Without one it hides. */
export class RuleTipsScript extends SMediator {
  static override NAME = '#RuleTipsScript';
  ruleId = 0;

  override onRegister() {
    this.owner.on('click', this.showRule, this);
    this.setRuleId(this.ruleId);
  }

  setRuleId(id: number) {
    this.ruleId = Number(id) || 0;
    this.owner.visible = this.ruleId > 0;
  }

  private showRule() {
    if (this.ruleId) UIUtil.showRule(this.ruleId);
  }
}
