import { looksPage, playerHead } from '../../kit';

/** For faces, and for the frames around them. */
export default () => looksPage(playerHead(214).as('uiHead'), 4);
