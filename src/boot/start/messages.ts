import { BaseCmd } from '#core/wire/BaseCmd';

/** Everything is loaded: the player enters the world. */
export class C_ENTER_WORLD extends BaseCmd {
  static readonly CMD = 33003;
}
