/*
 * Describes the messages of the two draw reward events. Both use the same layouts, and their
 * classes differ in the message numbers. The config lists the rewards, and the info tells the
 * player's draws and claims.
 */
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { ComPropNumMsgVo } from '#items/prop/messages';

export class StageDrawMsgVo extends BaseMsg {
  id = new Int16();
  /** How many draws the reward takes. */
  needCount = 0;
  /**
   * The manager starts at 1 and takes the highest cycle in the list as the total.
   */
  cycle = 0;
  /** The text is markup. */
  dec = '';
  awardList = [new ComPropNumMsgVo()];
}

/**
 * Replaces the manager's whole list when it arrives.
 */
export class StageDrawConfigMsg extends BaseMsg {
  itemList = [new StageDrawMsgVo()];
}

export class StageDrawInfoMsg extends BaseMsg {
  totalCount = 0;
  /** The ids of the rewards that have been claimed. */
  drawList = [0];
}

class StageDrawnMsg extends BaseMsg {
  /** 0 for success. */
  succ = 0;
  /**
   * The reward that was asked for. A waiting row compares it with its own id.
   */
  id = new Int16();
}

export class M_AA_TREASURE_SILVER_CFG extends StageDrawConfigMsg {
  static readonly MSG = 57400;
}

export class M_AA_TREASURE_SILVER_INFO extends StageDrawInfoMsg {
  static readonly MSG = 57401;
}

/**
 * The request and its answer share the number 57402, one as CMD and the other as MSG.
 */
export class C_AA_TREASURE_SILVER_STAGE_DRAW extends SteadyCmd {
  static readonly CMD = 57402;
  id = new Int16();
}

export class M_AA_TREASURE_SILVER_STAGE_DRAW extends StageDrawnMsg {
  static readonly MSG = 57402;
}

export class M_AA_WISDOM_GOLD_CFG extends StageDrawConfigMsg {
  static readonly MSG = 57405;
}

export class M_AA_WISDOM_GOLD_INFO extends StageDrawInfoMsg {
  static readonly MSG = 57406;
}

export class C_AA_WISDOM_GOLD_STAGE_DRAW extends SteadyCmd {
  static readonly CMD = 57407;
  id = new Int16();
}

export class M_AA_WISDOM_GOLD_STAGE_DRAW extends StageDrawnMsg {
  static readonly MSG = 57407;
}
