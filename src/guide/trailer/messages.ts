/*
 * Declares the messages for the list of claimed awards and for a single claim, whose command and
 * answer share the number 43452.
 */
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';

export class M_MODULE_TRAILER_PANEL extends BaseMsg {
  static readonly MSG = 43451;
  hasGetAwardIds = [new Int16()];
}

export class C_MODULE_TRAILER_AWRARD extends SteadyCmd {
  static readonly CMD = 43452;
  id = new Int16();
}

export class M_MODULE_TRAILER_AWARD extends BaseMsg {
  static readonly MSG = 43452;
  id = new Int16();
}
