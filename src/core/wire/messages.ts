import { BaseMsg } from './BaseMsg';
import { Int8 } from './Int8';
import { SteadyCmd } from './SteadyCmd';

/** Keeps the connection alive; answered by `M_PING`. */
export class C_PING extends SteadyCmd {
  static readonly CMD = 33001;
}

export class M_PING extends BaseMsg {
  static readonly MSG = 33001;
  /** The server's time in seconds. */
  time = 0;
}

/** The server is about to close the connection for good. */
export class M_SYS_KICE extends BaseMsg {
  static readonly MSG = 33002;
  /** Why; each reason has its own text. */
  value = new Int8();
}

/** The server hasn't carried out a command: the refusal of all those whose answer has no result code. */
export class M_SYSTEM_ERROR extends BaseMsg {
  static readonly MSG = 33003;
  cmdId = 0;
  /** Why, in words for the player. */
  textId = 0;
}

/** How something stands, by its key: a goal, a star, an award. */
export class Comkv32_8MsgVo extends BaseMsg {
  key = 0;
  value = new Int8();
}

/** A number by its key: what is left of it, how often it was bought. */
export class Kv32_32MsgVo extends BaseMsg {
  type = 0;
  value = 0;
}
