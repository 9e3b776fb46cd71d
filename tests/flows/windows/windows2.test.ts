import { openEveryWindow } from './everyWindow';

openEveryWindow(1);
