import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';

/** A pet on one of the four places that a team has for pets. */
export class PetQueuePosMsgVo extends BaseMsg {
  /** Which pet. */
  sId = 0;
  pos = new Int8();
  /** Which kind of pet. */
  petId = new Int16();
}

export class PetQueuePosCmdVo extends BaseCmd {
  sId = 0;
  pos = new Int8();
  petId = new Int16();
}
