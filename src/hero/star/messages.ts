import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int16 } from '#core/wire/Int16';
import type { HeroUpgradeSoulListMsgVo } from '../own/records';

/** Both lists have an entry for each slot of the step, even if it is empty. */
export class C_HERO_STAR extends BaseCmd {
  static readonly CMD = 15005;
  heroId = 0;
  soulItemIdList: HeroUpgradeSoulListMsgVo[] = [];
  heroIdList: HeroUpgradeSoulListMsgVo[] = [];
  /** The number of the chosen talent; 0 if the step offers none. */
  talentId = new Int16();
}

export class C_HERO_STEP extends BaseCmd {
  static readonly CMD = 37006;
  heroId = 0;
  soulItemIdList: HeroUpgradeSoulListMsgVo[] = [];
  heroIdList: HeroUpgradeSoulListMsgVo[] = [];
}

/** Replaces the hero's talent of a star by another one that the same star offers. */
export class C_HERO_CHANGE_TALENT extends BaseCmd {
  static readonly CMD = 37700;
  heroId = 0;
  star = new Int16();
  seq = new Int16();
}

/** The hero's update comes before this message. */
export class M_HERO_CHANGE_TALENT extends BaseMsg {
  static readonly MSG = 37700;
  heroId = 0;
}
