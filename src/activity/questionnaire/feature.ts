import type { Feature } from '#frame/Feature';
import { NewQuestionnaireProxy } from './NewQuestionnaireProxy';

export const questionnaireFeature: Feature = { proxies: [NewQuestionnaireProxy] };
