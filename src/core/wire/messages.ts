import { BaseMsg } from './BaseMsg';
import { Int8 } from './Int8';
import { SteadyCmd } from './SteadyCmd';

/** A ping, which keeps the connection alive. The server answers with `M_PING`. */
export class C_PING extends SteadyCmd {
  static readonly CMD = 33001;
}

export class M_PING extends BaseMsg {
  static readonly MSG = 33001;
  /** The server's time in seconds. */
  time = 0;
}

/** The server is about to close the connection, and the client must not reconnect. */
export class M_SYS_KICE extends BaseMsg {
  static readonly MSG = 33002;
  /** 1: the account has logged in elsewhere, 2: maintenance, 3: the account is banned, any other number: no reason. */
  value = new Int8();
}

/** The server has refused a command. This is the common refusal for all commands whose answer has no result code. */
export class M_SYSTEM_ERROR extends BaseMsg {
  static readonly MSG = 33003;
  cmdId = 0;
  /** The text that tells the player the reason: an id of the table `language`. */
  textId = 0;
}

/** The state of something, for example of an award, with its key. */
export class Comkv32_8MsgVo extends BaseMsg {
  key = 0;
  value = new Int8();
}

/** A number with its key, for example how often something was bought. */
export class Kv32_32MsgVo extends BaseMsg {
  /** The key. */
  type = 0;
  value = 0;
}
