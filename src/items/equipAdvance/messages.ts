import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropMsgVo } from '../prop/messages';

export class C_NEXT_EQUIP_DATA extends SteadyCmd {
  static readonly CMD = 40400;
  equipId = 0;
  heroId = 0;
}

/** The piece after advancing. It has the id of the present piece. */
export class M_NEXT_EQUIP_DATA extends BaseMsg {
  static readonly MSG = 40401;
  equipData = new PropMsgVo();
}

export class C_EQUIP_ADVANCE extends BaseCmd {
  static readonly CMD = 40402;
  equipId = 0;
  heroId = 0;
}

/** The server sends the hero's new record before this message. */
export class M_EQUIP_ADVANCE extends BaseMsg {
  static readonly MSG = 40403;
  equipId = 0;
  equipTId = 0;
  heroId = 0;
}
