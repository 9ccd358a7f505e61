import type { HeroConfigVo } from '../../config/configs';
import { heroRows } from '../../config/heroRows';

export class BattleBossDetailsHeroVo {
  heroId = 0;
  level = 0;
  star = 0;
  /** 0: that of his row. */
  quality = 0;
  fight = 0;
  pos = 0;
  leftBingli = 0;
  bingLi = 0;
  /** Whether the soldiers that he has left are shown. */
  showProgressBar = false;

  get heroConfigVo(): HeroConfigVo | null {
    return heroRows.table.get(this.heroId);
  }
}

type Action<Result = void> = (details: BattleBossDetailsVo) => Result;

/** A stage of a challenge as its mode describes it: who waits there, what it pays, and what the player can do. */
export class BattleBossDetailsVo {
  title = '';
  /** The mode's own number of the stage, floor or boss. */
  bossId = 0;
  /** By place. */
  heroList: (BattleBossDetailsHeroVo | null | undefined)[] = [];
  rewards: readonly { readonly tid: number; readonly count: number }[] = [];
  /** The rewards begin with those for the first win. */
  hasFirstAward = false;
  prizePic = 'trial_json.trial_awardText_2_png';

  /** The `this` of the actions. */
  funThisObject: unknown = null;
  /** True when the request for the battle has gone out. */
  attBtnFun: Action<boolean> | null = null;
  embattleBtnFun: Action | null = null;
  showRecord = false;
  recordBtnFun: Action | null = null;
  recordLblStr = '';
  canSweep = false;
  sweepBtnFun: Action | null = null;
}
