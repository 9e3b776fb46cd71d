import { rankDialog } from '../../kit';

/** The ranking of an event. */
export default () => rankDialog('排行榜', 'list');
