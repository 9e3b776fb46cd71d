import { EFnId } from '#frame/enums/EFnId';
import type { Feature } from '#frame/Feature';
import { LoginProxy } from '#login/account/LoginProxy';
import { NewQuestionnaireCmd } from './NewQuestionnaireCmd';
import { NewQuestionnaireProxy } from './NewQuestionnaireProxy';

export const questionnaireFeature: Feature = {
  proxies: [NewQuestionnaireProxy],
  commands: [NewQuestionnaireCmd],
  openRules: [[hasQuestions, EFnId.NewQuestionnaire]],
  views: async () => (await import('#view/newQuestionnaire/views')).default,
};

/** Nobody is asked while the game is under review. */
function hasQuestions(): boolean {
  const config = LoginProxy.re.gameConfig;
  return !!config && !config.audit && NewQuestionnaireProxy.re.isOpen();
}
