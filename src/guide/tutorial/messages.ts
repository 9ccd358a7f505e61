import { BaseCmd } from '#core/wire/BaseCmd';
import { SteadyCmd } from '#core/wire/SteadyCmd';

/** Saves the place at which the tutorial continues after the next login. */
export class C_GUIDE_RECORD extends SteadyCmd {
  static readonly CMD = 43001;
  guideIndex = 0;
}

export class C_GUIDE_BATTLE_DATA extends BaseCmd {
  static readonly CMD = 43002;
}
