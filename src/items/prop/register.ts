/*
 * Ties six config tables to the item manager's stores. Each store is passed as a function, so the
 * manager isn't looked up in these lines themselves.
 */
import { registerRows } from '#core/config/tables';
import { PropManager } from './PropManager';

registerRows('prop', () => PropManager.getInstance().props);
registerRows('equip', () => PropManager.getInstance().equips);
registerRows('jewel', () => PropManager.getInstance().jewels);
registerRows('treasure', () => PropManager.getInstance().treasures);
registerRows('equipSuit', () => PropManager.getInstance().suits);
registerRows('propLink', () => PropManager.getInstance().links);
