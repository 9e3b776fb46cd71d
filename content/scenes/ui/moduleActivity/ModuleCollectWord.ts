import { ownWindow } from '../../kit';
import letters from '../collect/CollectWordSub';

/** The letters of a festival. */
export default () => ownWindow(letters, '海滩集字');
