import { crewWindow } from '../../kit';

/** The hall of the guild: who it is, who belongs to it, what has happened. */
export default () => crewWindow('船团信息', ['信息', '成员', '记录', '船团列表'], 1066);
