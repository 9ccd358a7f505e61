/*
 * Runs on import: it passes the `effect` table to `EffectManager` and lets skins use the
 * `ModelStage` tag with a numeric `successY`.
 */
import { registerTable } from '#core/config/tables';
import { registerTag } from '#engine/theme/tags';
import type { EffectConfigVo } from './EffectConfigVo';
import { EffectManager } from './EffectManager';
import { ModelStage } from './ModelStage';

registerTable('effect', (table: Record<string, Partial<EffectConfigVo>>) =>
  EffectManager.getInstance().parseData(table),
);
registerTag('ModelStage', ModelStage, { successY: 'number' });
