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
  /** 0: the first summon, 1: copper, 2: gold, 4: Qun, 5: Wei, 6: Wu, 7: Shu. */
  type = new Int16();
  /** 1 or 10. */
  count = 0;
}

/** The times of the last summons, in the server's seconds. The waiting time for the next free one counts from them. */
export class M_WISDOM_INFO extends BaseMsg {
  static readonly MSG = 22031;
  /** The number of free copper summons that are left today. */
  freeCount = new Int16();
  firstGoldTime = 0;
  lastCopperTime = 0;
  /** 0 if the player has never summoned with gold. Below 0, `firstGoldTime` is used instead. */
  lastGoldTime = 0;
  /** The number of the player's summons with gold, with copper, and for each camp. */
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

/** A hero whom the player already had, and the items that he gets instead. */
export class SoulFromHeroMsgVo extends BaseMsg {
  heroID = 0;
  rewardItemArr = [new RewardMsgVo()];
}

export class M_WISDOM_ACTION extends BaseMsg {
  static readonly MSG = 22033;
  /** The same as in the command. */
  type = new Int16();
  count = 0;
  getHeroArr = [new WisdomHeroMsgVo()];
  getItemArr = [new RewardMsgVo()];
  getSoulItemArr = [new SoulFromHeroMsgVo()];
}
