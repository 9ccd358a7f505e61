import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { RewardMsgVo } from '#items/prop/messages';

export class C_WISDOM_INFO extends SteadyCmd {
  static readonly CMD = 37501;
}

export class C_WISDOM_ACTION extends BaseCmd {
  static readonly CMD = 37502;
  type = new Int16();
  count = 0;
}

/** Times are the server's seconds from which a cool time counts. */
export class M_WISDOM_INFO extends BaseMsg {
  static readonly MSG = 22031;
  /** Free copper summons that are left today. */
  freeCount = new Int16();
  firstGoldTime = 0;
  lastCopperTime = 0;
  /** 0: he has never summoned; below 0: `firstGoldTime` counts. */
  lastGoldTime = 0;
  /** How many summons he has made with gold, with copper, and in each camp. */
  sumTime = 0;
  normalSumTime = 0;
  use_camp_wei_count = 0;
  use_camp_wu_count = 0;
  use_camp_shu_count = 0;
  use_camp_qun_count = 0;
}

export class WisdomHeroMsgVo extends BaseMsg {
  heroId = 0;
}

/** A hero that the player had already, and what he has turned into. */
export class SoulFromHeroMsgVo extends BaseMsg {
  heroID = 0;
  rewardItemArr = [new RewardMsgVo()];
}

export class M_WISDOM_ACTION extends BaseMsg {
  static readonly MSG = 22033;
  type = new Int16();
  count = 0;
  getHeroArr = [new WisdomHeroMsgVo()];
  getItemArr = [new RewardMsgVo()];
  getSoulItemArr = [new SoulFromHeroMsgVo()];
}
