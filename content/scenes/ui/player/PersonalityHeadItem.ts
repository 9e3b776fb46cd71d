import { label, lookCell, playerHead, text } from '../../kit';

export default () => lookCell(149, 196, playerHead(116).as('uiHead'), label('', text.name, { size: 22 }).as('lblName'));
