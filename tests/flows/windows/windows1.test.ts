import { openEveryWindow } from './everyWindow';

openEveryWindow(0);
