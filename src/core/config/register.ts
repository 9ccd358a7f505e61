/*
 * Importing this module registers the controller and two table parsers; nothing has to be called.
 */
import { registerController } from '../app/controllers';
import { type LanguageTable, LanguageUtil } from '../text/LanguageUtil';
import { GameConfigController } from './GameConfigController';
import { SysParamManager } from './SysParamManager';
import type { SysParamRow } from './SysParamVo';
import { registerTable } from './tables';

registerController(GameConfigController);
registerTable('language', (table: LanguageTable) => LanguageUtil.putLanguage(table));
// The manager is fetched when the table comes, not on import.
registerTable('sysParam', (table: Record<string, SysParamRow>) => SysParamManager.getInstance().parseConfigData(table));
