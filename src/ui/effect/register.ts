import { registerTable } from '#core/config/tables';
import type { EffectConfigVo } from './EffectConfigVo';
import { EffectManager } from './EffectManager';

registerTable('effect', (table: Record<string, Partial<EffectConfigVo>>) =>
  EffectManager.getInstance().parseData(table),
);
