import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';

/** A pet in one of the four places that a team has for pets. */
export class PetQueuePosMsgVo extends BaseMsg {
  /** The id of the owned pet. */
  sId = 0;
  pos = new Int8();
  /** The kind of pet. */
  petId = new Int16();
}

/** The same as `PetQueuePosMsgVo`, but commands have the fields in another order. */
export class PetQueuePosCmdVo extends BaseCmd {
  petId = new Int16();
  pos = new Int8();
  sId = 0;
}

export class PetMsgVo extends BaseMsg {
  id = 0;
  petId = new Int16();
  star = new Int8();
}

export class M_PET_LIST extends BaseMsg {
  static readonly MSG = 48500;
  list = [new PetMsgVo()];
}

export class M_PET_ADD extends BaseMsg {
  static readonly MSG = 48501;
  petList = [new PetMsgVo()];
}

export class M_PET_DEL extends BaseMsg {
  static readonly MSG = 48502;
  list = [0];
}

/** Raises a pet's star. The server chooses the pets that are used up. */
export class C_PET_UP_STAR extends BaseCmd {
  static readonly CMD = 48503;
  id = 0;
}

export class M_PET_UP_STAR extends BaseMsg {
  static readonly MSG = 48504;
  pet = new PetMsgVo();
}

export class PetQueueMsgVo extends BaseMsg {
  id = new Int8();
  name = '';
  posList = [new PetQueuePosMsgVo()];
}

export class M_PET_QUEUE_INFO extends BaseMsg {
  static readonly MSG = 48510;
  unlockNum = new Int8();
  list = [new PetQueueMsgVo()];
}

export class C_PET_QUEUE_SAVE extends SteadyCmd {
  static readonly CMD = 48511;
  id = new Int8();
  posList: PetQueuePosCmdVo[] = [];
}

export class M_PET_QUEUE_SAVE extends BaseMsg {
  static readonly MSG = 48512;
  id = new Int8();
  posList = [new PetQueuePosMsgVo()];
}

/** The server answers with `M_PET_QUEUE_INFO`. */
export class C_PET_QUEUE_RENAME extends SteadyCmd {
  static readonly CMD = 48513;
  id = new Int8();
  name = '';
}
