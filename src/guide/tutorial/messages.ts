import { BaseCmd } from '#core/wire/BaseCmd';

/** Where the next login goes on. */
export class C_GUIDE_RECORD extends BaseCmd {
  static readonly CMD = 43001;
  guideIndex = 0;
}

export class C_GUIDE_BATTLE_DATA extends BaseCmd {
  static readonly CMD = 43002;
}
