import { openEveryWindow } from './everyWindow';

openEveryWindow(2);
