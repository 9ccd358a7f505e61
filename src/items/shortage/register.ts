/*
 * Makes MoneyUtil report shortages through showShortage, which picks the remedy.
 */
import { MoneyUtil } from '#core/money/MoneyUtil';
import { showShortage } from './showShortage';

MoneyUtil.showShortage = showShortage;
