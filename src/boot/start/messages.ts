import { BaseCmd } from '#core/wire/BaseCmd';

/** Enters the world, once everything is loaded. */
export class C_ENTER_WORLD extends BaseCmd {
  static readonly CMD = 33003;
}
