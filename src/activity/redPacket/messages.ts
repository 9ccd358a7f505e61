import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { SteadyCmd } from '#core/wire/SteadyCmd';

export class M_WX_REDBAG_INFO extends BaseMsg {
  static readonly MSG = 57310;
  /** Not 0 when the balance has been withdrawn. */
  isExtract = new Int8();
  /** The ids of the packets that have been drawn. */
  idList = [new Int8()];
}

export class C_WX_REDBAG_DRAW extends SteadyCmd {
  static readonly CMD = 57311;
  id = new Int8();
}

export class M_WX_REDBAG_DRAW extends BaseMsg {
  static readonly MSG = 57311;
  awardValue = 0;
}

export class C_WX_REDBAG_EXTRACT extends BaseCmd {
  static readonly CMD = 57312;
}

export class M_WX_REDBAG_EXTRACT extends BaseMsg {
  static readonly MSG = 57312;
  /** 0 if the balance has been paid out. */
  succ = 0;
  value = 0;
}
