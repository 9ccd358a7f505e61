import { single } from '#engine/base/single';
import { FunIntroducePanelVo, type FunIntroduceRow } from './FunIntroducePanelVo';

/** The texts and pictures that introduce functions of the game. */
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

  /** The introduction of a function, or null if there is none. */
  getFunIntroducePanelVoByType(type: number): FunIntroducePanelVo | null {
    return this.gFunIntroduceConf[type] ?? null;
  }
}
