/** What the map shows of the tasks on an island; those who keep tasks fill it in. */
export const mapTasks = {
  /** In percent. */
  progressOf: (_sceneId: number): number => 0,
};
