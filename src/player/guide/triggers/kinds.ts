import { EGuideTrigger } from '../guideRefs';
import { GuideCustomTrigger } from './GuideCustomTrigger';
import { triggerKinds } from './GuideFactory';
import { GuideMainTaskTrigger } from './GuideMainTaskTrigger';
import { GuideNearNpcTrigger } from './GuideNearNpcTrigger';

triggerKinds[EGuideTrigger.MainTask] = GuideMainTaskTrigger;
triggerKinds[EGuideTrigger.NearNpc] = GuideNearNpcTrigger;
triggerKinds[EGuideTrigger.Custom] = GuideCustomTrigger;
