import type { HeroConfigVo } from '../../config/configs';
import { heroRows } from '../../config/heroRows';

export class BattleBossDetailsHeroVo {
  heroId = 0;
  level = 0;
  star = 0;
  /** 0 for the quality in the hero's row. */
  quality = 0;
  fight = 0;
  pos = 0;
  leftBingli = 0;
  bingLi = 0;
  /** Whether to show a bar with the hero's remaining soldiers. */
  showProgressBar = false;

  get heroConfigVo(): HeroConfigVo | null {
    return heroRows.table.get(this.heroId);
  }
}

type Action<Result = void> = (details: BattleBossDetailsVo) => Result;

/** A stage of a challenge: its enemies, its rewards, and what its buttons do. Each mode fills this record. */
export class BattleBossDetailsVo {
  title = '';
  /** The number of the stage, floor or boss in its mode. */
  bossId = 0;
  /** The enemies by place. */
  heroList: (BattleBossDetailsHeroVo | null | undefined)[] = [];
  rewards: readonly { readonly tid: number; readonly count: number }[] = [];
  /** Whether the first rewards are those for the first win. */
  hasFirstAward = false;
  prizePic = 'trial_json.trial_awardText_2_png';

  /** The value of `this` in the functions below. */
  funThisObject: unknown = null;
  /** Returns whether the request for the battle was sent. */
  attBtnFun: Action<boolean> | null = null;
  embattleBtnFun: Action | null = null;
  showRecord = false;
  recordBtnFun: Action | null = null;
  recordLblStr = '';
  canSweep = false;
  sweepBtnFun: Action | null = null;
}
