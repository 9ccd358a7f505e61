/*
 * Registers the controller and the reader of the table `achievement` on import. The manager is
 * fetched when the callback runs, not before.
 */
import { registerController } from '#core/app/controllers';
import { registerTable } from '#core/config/tables';
import { AchievementController } from './AchievementController';
import { AchievementManager } from './AchievementManager';
import type { AchievementRow } from './AchievementVo';

registerController(AchievementController);
registerTable('achievement', (table: Record<string, AchievementRow>) =>
  AchievementManager.getInstance().parseConfigData(table),
);
