import { single } from '#engine/base/single';
import { FunIntroducePanelVo, type FunIntroduceRow } from './FunIntroducePanelVo';

/** Knows what the windows show that many features share. */
export class ComModuleManager {
  private gFunIntroduceConf: Readonly<Record<string, FunIntroducePanelVo>> = {};

  static getInstance(): ComModuleManager {
    return single(ComModuleManager);
  }

  parseFunIntroductCfg(table: Record<string, FunIntroduceRow>): void {
    this.gFunIntroduceConf = Object.fromEntries(
      Object.entries(table).map(([key, row]) => {
        const vo = new FunIntroducePanelVo();
        vo.setData(row, key);
        return [key, vo];
      }),
    );
  }

  /** The introduction of a function; null when there is none. */
  getFunIntroducePanelVoByType(type: number): FunIntroducePanelVo | null {
    return this.gFunIntroduceConf[type] ?? null;
  }
}
