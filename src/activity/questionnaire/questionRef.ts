/** The only row that a questionnaire brings along. */
export interface QuestionRef {
  refId: number;
  title: string;
  /** What it is about, with markup. */
  count: string;
  reward: string;
  /** The page with the questions. */
  url: string;
}

declare module '#activity/delivery/DActivityRef' {
  interface ActivityTables {
    question: QuestionRef;
  }
}
