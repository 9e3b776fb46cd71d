import { picture, taskRow } from '../../kit';

/** A task of the day or the week. */
export default () => taskRow(656).put(picture('film', 34).set({ visible: false }).as('boxAD'), { right: 74, top: 42 });
