import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { questionnaire } from '../../content/balance/occasions';
import { planOf } from '../../content/balance/week';
import { reward } from '../../content/tables/values';
import type { Context } from '../Context';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import { visitorOf } from '../login/secrets';
import { activityOf, planActivity, roundOf, roundsOf, runningOf, sendLeftovers, visitor } from './activities';
import { closedPage, questionPage, thanksPage } from './surveyPages';

/** A questionnaire on a page of its own, which the player's browser opens. Whoever has sent it may fetch his reward. */
export const questionnaireFeature = new Feature('questionnaire');

const { Question } = net.CmdEnumActivityType;
const { Accepted, Achieved, Finished } = net.TaskState;
const path = '/survey/';

planActivity({
  id: 'Question',
  type: Question,
  ...planOf('NewQuestionnaire'),
  tables: {
    question: [
      {
        refId: 1,
        title: '给港口提个意见',
        count: "哪里好玩，哪里硌脚？写下来，扔进海里。<br/><font color='#1b6fc4'>一共四题，一杯椰汁的工夫。</font>",
        reward: reward(...questionnaire),
        url: `${path}${visitor}`,
      },
    ],
  },
});

const newRound = () => ({ state: Accepted as net.TaskState, answers: {} as Record<string, string> });
const data = questionnaireFeature.data({} as Record<string, ReturnType<typeof newRound>>);

function enter(context: Context, activityId: string) {
  const { info, rowsOf } = activityOf(context, activityId, Question);
  const [row = context.fail(ErrorCode.ActivityOver)] = rowsOf('question');
  return { row, round: roundOf(data(context.player), info, newRound) };
}

questionnaireFeature.handle(CmdCode.QuestionInfo, (_, { activityId }, context) => ({
  state: enter(context, activityId).round.state,
}));

/** The player has sent his answers. */
questionnaireFeature.command('answer', (_, _argument, context) => {
  const { activityId } = runningOf(context, Question) ?? context.fail(ErrorCode.ActivityOver);
  const { round } = enter(context, activityId);
  if (round.state === Accepted) round.state = Achieved;
});

/** He is on his way to the page; that alone changes nothing. */
questionnaireFeature.handle(CmdCode.QuestionAchieve, (_, { activityId }, context) => ({
  state: enter(context, activityId).round.state,
}));

questionnaireFeature.handle(CmdCode.QuestionFinish, (_, { activityId }, context) => {
  const { row, round } = enter(context, activityId);
  if (round.state === Finished) return context.fail(ErrorCode.AlreadyTaken);
  if (round.state !== Achieved) return context.fail(ErrorCode.NothingToTake);
  round.state = Finished;
  return { state: round.state, reward: context.give(row.reward) };
});

questionnaireFeature.on('daily', (player, context) => {
  for (const { activity, round, isOver } of roundsOf(context, data(player)))
    if (isOver && round.state === Achieved) sendLeftovers(context, activity.name, [reward(...questionnaire)]);
});

const longestAnswer = 500;

questionnaireFeature.servePage(/^\/survey\/[\w-]+$/, ({ path: address, form }, world) => {
  const player = visitorOf(world, address.slice(path.length));
  if (!player) return closedPage;
  let page = closedPage;
  world.act(player, context => {
    const running = runningOf(context, Question);
    if (!running) return;
    const { round } = enter(context, running.activityId);
    if (round.state === Accepted && form.sent) {
      round.state = Achieved;
      const answers = Object.entries(form).filter(([name]) => /^[a-z]+$/.test(name) && name !== 'sent');
      round.answers = Object.fromEntries(answers.map(([name, text]) => [name, text.slice(0, longestAnswer)]));
    }
    page = round.state === Accepted ? questionPage : thanksPage;
  });
  return page;
});
