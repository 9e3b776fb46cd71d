import { messages, silence, talkPage } from './ChatSystem';

export default () => talkPage().add(messages(14, 12)).add(silence());
