import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { PropBaseMsgVo } from '#items/prop/messages';

export const InterrogateResult = { FAILURE: 0, SUCCESS: 1 } as const;

class PrisonHeroSocketVo extends BaseMsg {
  id = 0;
  heroId = new Int16();
}

/** All fields are 0 if nobody is being interrogated. */
export class InterrogateHeroSocketVo extends BaseMsg {
  id = 0;
  heroId = new Int16();
  hp = 0;
  maxHp = 0;
}

/** The server sends this after each result, so that the window can show the result before the prisoner disappears. */
export class M_PRISON_INFO extends BaseMsg {
  static readonly MSG = 15125;
  prisonHeroList = [new PrisonHeroSocketVo()];
  interrogateHero = new InterrogateHeroSocketVo();
  maxNum = new Int8();
  maxRenown = 0;
  addRenown = 0;
}

export class C_INTERROGATE_HERO extends BaseCmd {
  static readonly CMD = 39600;
  id = 0;
}

export class C_INTERROGATE_BLOW extends BaseCmd {
  static readonly CMD = 39601;
}

export class M_INTERROGATE_BLOW extends BaseMsg {
  static readonly MSG = 39601;
  interrogateHero = new InterrogateHeroSocketVo();
}

export class C_PRISON_EXILE extends BaseCmd {
  static readonly CMD = 39602;
  id = 0;
}

export class M_PRISON_EXILE extends BaseMsg {
  static readonly MSG = 39602;
  id = 0;
}

export class C_INTERROGATE_CAPTURE extends BaseCmd {
  static readonly CMD = 39603;
}

export class M_INTERROGATE_CAPTURE extends BaseMsg {
  static readonly MSG = 39603;
  /** 1 for success. */
  ret = new Int8();
  /** The hero who joins the player; 0 if the player gets awards instead. */
  id = 0;
  awardList = [new PropBaseMsgVo()];
}

export class C_INTERROGATE_LOVE extends BaseCmd {
  static readonly CMD = 39604;
}

export class M_INTERROGATE_LOVE extends BaseMsg {
  static readonly MSG = 39604;
  /** 1 for success. */
  ret = new Int8();
  id = 0;
}

export class C_INTERROGATE_ABANDON extends BaseCmd {
  static readonly CMD = 39605;
}
