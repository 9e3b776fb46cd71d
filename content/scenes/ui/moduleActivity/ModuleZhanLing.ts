import { ownWindow } from '../../kit';
import pass from '../zhanLing/base/ZhanLingSub';

/** The pass of a festival. */
export default () => ownWindow(pass, '海滩通行证');
