import { rankDialog } from '../../kit';

/** All places of a rank race. */
export default () => rankDialog('冲榜排名', 'listRank');
