import { BaseCmd } from '#core/wire/BaseCmd';
import { Int8 } from '#core/wire/Int8';

/** Opens `count` gifts of a template. `index` is the place of the chosen reward in the gift's list. */
export class C_GIFT_SELECT extends BaseCmd {
  static readonly CMD = 45010;
  tid = 0;
  count = 0;
  index = new Int8();
}
