import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import { PropRewardMsgVo } from '#items/prop/messages';

/** One side of a fight, with its score and rank before and after. */
export class ArenaPlayerInfoMsgVo extends BaseMsg {
  playerId = new Int64();
  playerName = '';
  headPic = 0;
  vipLv = new Int8();
  score = 0;
  oldScore = 0;
  lv = new Int16();
  /** 1: Wei, 2: Wu, 3: Shu. */
  camp = new Int8();
  headFrame = new Int16();
  rank = new Int16();
  oldRank = new Int16();
}

/** Buys arena coins. The server answers only with the player's new number of coins. */
export class C_ARENA_BUY extends BaseCmd {
  static readonly CMD = 50550;
  count = new Int8();
}

export class C_FIGHT_DRAW_LOTTERY extends BaseCmd {
  static readonly CMD = 50551;
  /** The number of the card, from 0. */
  index = new Int8();
}

export class M_FIGHT_DRAW_LOTTERY extends BaseMsg {
  static readonly MSG = 50551;
  index = new Int8();
  /** The items under all cards. */
  itemList = [new PropRewardMsgVo()];
}
