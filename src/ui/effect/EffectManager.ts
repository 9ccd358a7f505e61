/*
 * Keeps one shared table of effect rows, which `parseData` fills and both lookups read. The static
 * lookup passes the id on to the shared instance. Callers have to handle null, as `Effect` does
 * with its defaults.
 */
import { ConfigTable } from '#core/config/ConfigTable';
import { single } from '#engine/base/single';
import { EffectConfigVo } from './EffectConfigVo';

/** The effect configuration, by the effects' ids. */
export class EffectManager {
  private readonly configs = new ConfigTable(EffectConfigVo, 'id');

  static getInstance(): EffectManager {
    return single(EffectManager);
  }

  static getEffectConfigVo(id: number): EffectConfigVo | null {
    return EffectManager.getInstance().getEffectConfigVo(id);
  }

  parseData(table: Readonly<Record<string, Partial<EffectConfigVo>>>): void {
    this.configs.parse(table);
  }

  getEffectConfigVo(id: number): EffectConfigVo | null {
    return this.configs.get(id);
  }
}
