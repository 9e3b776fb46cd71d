import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** The questionnaire. */
export class NewQuestionnaireProxy extends BaseProxy {
  static readonly NAME = 'NewQuestionnaireProxy';

  static get re(): NewQuestionnaireProxy {
    return proxyOf(this);
  }

  isOpen(): boolean {
    return false;
  }

  clear() {}
}
