import { BaseCmd } from '#core/wire/BaseCmd';
import { Int8 } from '#core/wire/Int8';

/** Opens so many gifts of a template; each gives the reward at `index` of those that its row lists. */
export class C_GIFT_SELECT extends BaseCmd {
  static readonly CMD = 45010;
  tid = 0;
  count = 0;
  index = new Int8();
}
