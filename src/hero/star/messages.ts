import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int16 } from '#core/wire/Int16';

/** Takes another of the talents that a star has offered him. */
export class C_HERO_CHANGE_TALENT extends BaseCmd {
  static readonly CMD = 37700;
  heroId = 0;
  star = new Int16();
  seq = new Int16();
}

/** Comes behind the hero's update. */
export class M_HERO_CHANGE_TALENT extends BaseMsg {
  static readonly MSG = 37700;
  heroId = 0;
}
