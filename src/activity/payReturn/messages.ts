/*
 * The server's message with the remaining gold and the percentage.
 */
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int16 } from '#core/wire/Int16';

export class AA_PAY_RETURN_INFO extends BaseMsg {
  static readonly MSG = 54500;
  leftGold = 0;
  percent = new Int16();
}
