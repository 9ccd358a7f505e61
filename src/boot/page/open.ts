import { readSettings } from './settings';
import { startPage } from './startPage';

startPage(readSettings(), () => import('../../main'));
