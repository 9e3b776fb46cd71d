import { crewWindow } from '../../kit';

/** The yard and the workshop, where all give something and all get something. */
export default () => crewWindow('船团建设', ['建设', '科技'], 1066);
