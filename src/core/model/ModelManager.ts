/*
 * Turns table rows into ZhengbaModelCfgVo records, keyed by model id, which ModelConst and
 * ModelMoiveClip look up through the shared instance.
 */
import { single } from '#engine/base/single';
import { type ModelRow, ZhengbaModelCfgVo } from './ZhengbaModelCfgVo';

/** The table of unit models. */
export class ModelManager {
  readonly gModelCfgDic = new Map<number, ZhengbaModelCfgVo>();

  static getInstance(): ModelManager {
    return single(ModelManager);
  }

  parseModelData(table: Readonly<Record<string, Partial<ModelRow>>>): void {
    for (const key in table) {
      const config = new ZhengbaModelCfgVo();
      config.setData(Number(key), table[key]);
      // A later row with the same id replaces the record; other records stay.
      this.gModelCfgDic.set(config.id, config);
    }
  }

  getModelCfg(id: number): ZhengbaModelCfgVo | null {
    return this.gModelCfgDic.get(id) ?? null;
  }
}
