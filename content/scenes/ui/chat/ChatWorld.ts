import { messages, talkPage } from './ChatSystem';

export default () => talkPage().add(messages(14, 12));
