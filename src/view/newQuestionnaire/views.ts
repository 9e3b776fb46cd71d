import { RPNewQuestionnaireCtrl } from '#activity/questionnaire/RPNewQuestionnaireCtrl';
import type { FeatureViews } from '#frame/Feature';
import { NewQuestionnaireMain } from './NewQuestionnaireMain';

export default { windows: [NewQuestionnaireMain], redPoints: [RPNewQuestionnaireCtrl] } satisfies FeatureViews;
