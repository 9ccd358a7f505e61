import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int64 } from '#core/wire/Int64';

export class C_HERO_DISPALCE extends BaseCmd {
  static readonly CMD = 48050;
  /** 1: a hero, 2: a card. */
  fromType = new Int8();
  /** The hero's id, or that of the card in the bag. */
  fromId = 0;
}

export class M_HERO_DISPLACE_INFO extends BaseMsg {
  static readonly MSG = 48051;
  /** 1: a hero, 2: a card. */
  fromType = new Int8();
  /** The displaced hero or card; 0 if nothing waits for the player's decision. */
  fromId = 0;
  toHeroId = 0;
  toHeroQuality = new Int8();
}

export class C_HERO_DISPALCE_OP extends BaseCmd {
  static readonly CMD = 48052;
  /** 0: keeps the old hero or card, 1: takes the new one instead. */
  op = new Int8();
}

class DisplacedItemMsgVo extends BaseMsg {
  tid = 0;
  count = new Int64();
}

export class M_HERO_DISPALCE_OP extends BaseMsg {
  static readonly MSG = 48053;
  /** The same as in the command. */
  op = new Int8();
  /** The items that the player gets instead of the result, if he had that hero already. */
  itemList = [new DisplacedItemMsgVo()];
  heroId = 0;
}

export class C_HERO_TRANSFER extends BaseCmd {
  static readonly CMD = 48054;
  fromId = 0;
  toHeroId = 0;
  itemIdList: number[] = [];
}

class TransferAwardMsgVo extends BaseMsg {
  tid = 0;
  count = 0;
}

export class M_HERO_TRANSFER extends BaseMsg {
  static readonly MSG = 48055;
  /** 0 for a success; otherwise the text that says why it failed. */
  succ = 0;
  awardList = [new TransferAwardMsgVo()];
  fromId = 0;
}
