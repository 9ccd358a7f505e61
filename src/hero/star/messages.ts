import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int16 } from '#core/wire/Int16';
import type { HeroUpgradeSoulListMsgVo } from '../own/records';

/** Both lists have a record for each slot of the step, also an empty one. */
export class C_HERO_STAR extends BaseCmd {
  static readonly CMD = 15005;
  heroId = 0;
  soulItemIdList: HeroUpgradeSoulListMsgVo[] = [];
  heroIdList: HeroUpgradeSoulListMsgVo[] = [];
  /** Which of the talents that the step offers; 0: it offers none. */
  talentId = new Int16();
}

export class C_HERO_STEP extends BaseCmd {
  static readonly CMD = 37006;
  heroId = 0;
  soulItemIdList: HeroUpgradeSoulListMsgVo[] = [];
  heroIdList: HeroUpgradeSoulListMsgVo[] = [];
}

/** Takes another of the talents that a star has offered him. */
export class C_HERO_CHANGE_TALENT extends BaseCmd {
  static readonly CMD = 37700;
  heroId = 0;
  star = new Int16();
  seq = new Int16();
}

/** Comes behind the hero's update. */
export class M_HERO_CHANGE_TALENT extends BaseMsg {
  static readonly MSG = 37700;
  heroId = 0;
}
