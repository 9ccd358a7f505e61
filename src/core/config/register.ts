import { type LanguageTable, LanguageUtil } from '../text/LanguageUtil';
import { SysParamManager } from './SysParamManager';
import type { SysParamRow } from './SysParamVo';
import { registerTable } from './tables';

registerTable('language', (table: LanguageTable) => LanguageUtil.putLanguage(table));
registerTable('sysParam', (table: Record<string, SysParamRow>) => SysParamManager.getInstance().parseConfigData(table));
