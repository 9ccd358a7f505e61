/*
 * Declares the messages of an activity whose stages each have a needed number and awards. What a
 * stage asks for and how far the player has come travel in separate messages, whose rows both
 * carry an `id`. The command to get an award and its answer share one number.
 */
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '#items/prop/messages';

class CallGiftCfgMsgVo extends BaseMsg {
  id = new Int16();
  needNum = 0;
  /** The text is markup. */
  desc = '';
  awardList = [new PropBaseMsgVo()];
  cycle = 0;
}

class CallGiftStageMsgVo extends BaseMsg {
  id = new Int16();
  /** A `ClaimState`. */
  status = new Int8();
}

export class M_CALL_GIFT_CFG extends BaseMsg {
  static readonly MSG = 54800;
  cfgList = [new CallGiftCfgMsgVo()];
}

/**
 * The common body of the info and the update message, which differ only in their `MSG`, so one
 * handler can read both.
 */
export class CallGiftProgressMsgVo extends BaseMsg {
  totalCount = new Int16();
  stageList = [new CallGiftStageMsgVo()];
}

export class M_CALL_GIFT_INFO extends CallGiftProgressMsgVo {
  static readonly MSG = 54801;
}

export class M_CALL_GIFT_UPDATE extends CallGiftProgressMsgVo {
  static readonly MSG = 54802;
}

export class C_CALL_GIFT_GET extends SteadyCmd {
  static readonly CMD = 54803;
  id = new Int16();
}

export class M_CALL_GIFT_GET extends BaseMsg {
  static readonly MSG = 54803;
  /** 0 for success, else the id of the text that says why not. */
  errCode = 0;
  id = new Int16();
}
