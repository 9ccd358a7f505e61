/*
 * Importing this module registers the controller of the panel for missing items, and the parser
 * that hands the `itemNotEnough` table to its manager.
 */
import { registerController } from '#core/app/controllers';
import { registerTable } from '#core/config/tables';
import { ItemNotEnoughShowController } from './ItemNotEnoughShowController';
import { ItemNotEnoughShowManager, type ItemNotEnoughTable } from './ItemNotEnoughShowManager';

registerController(ItemNotEnoughShowController);
registerTable('itemNotEnough', (table: ItemNotEnoughTable) =>
  ItemNotEnoughShowManager.getInstance().parseConfig(table),
);
