import { crewWindow } from '../../kit';

/** How the guilds have done, and what their places bring. */
export default () => crewWindow('伤害排行', ['伤害排行', '排名奖励'], 1066);
