import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int16 } from '#core/wire/Int16';

/** Joins the player's first nation. */
export class C_JOIN_CAMP extends BaseCmd {
  static readonly CMD = 43010;
  /** 1: Wei, 2: Wu, 3: Shu. */
  camp = new Int16();
}

/** The server sends this after it has updated the player's own record. */
export class M_JOIN_CAMP extends BaseMsg {
  static readonly MSG = 43011;
  /** 1: Wei, 2: Wu, 3: Shu. */
  camp = new Int16();
}
