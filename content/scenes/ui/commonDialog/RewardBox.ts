import { dialog, rewardList } from '../../kit';

/** What a chest or a rank holds. */
export default () => dialog({ title: '奖励预览', titleWidth: 300, rows: [rewardList(4)] });
