import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { PropBaseMsgVo } from '#items/prop/messages';

/** The ids of the system parameters. */
export const FamousParam = { CYCLES: 1256, CARDS: 1257, HEROES: 1258, CONDITIONS: 1262 } as const;

/** What the player has to reach before he may take a card: a city of the campaign, or a level of the main city. */
export type CycleCondition = readonly [kind: number, value: number];
export const BY_CITY = 1;

export const CycleStatus = { RUNNING: 0, OVER: 1 } as const;

class GetFamousHeroCardMsgVo extends BaseMsg {
  index = new Int8();
  /** 0 until the card has been revealed. */
  showHeroId = 0;
  heroList = [0];
}

export class M_GET_FAMOUS_HERO_INFO extends BaseMsg {
  static readonly MSG = 58620;
  /** From 1. */
  cycle = new Int8();
  /** 0: the cycle is running, 1: it is over. */
  status = new Int8();
  cardList = [new GetFamousHeroCardMsgVo()];
}

/** Reveals a card. */
export class C_GET_FAMOUS_HERO_LOTTERY extends BaseCmd {
  static readonly CMD = 58621;
  index = new Int8();
}

export class M_GET_FAMOUS_HERO_LOTTERY extends BaseMsg {
  static readonly MSG = 58621;
  /** 0 for success, else the id of the text that says why not. */
  result = 0;
  index = new Int8();
}

/** Takes the heroes of a card. */
export class C_GET_FAMOUS_HERO_DRAW extends BaseCmd {
  static readonly CMD = 58622;
  index = new Int8();
}

class GetFamousHeroHeroMsgVo extends BaseMsg {
  heroId = 0;
  /** One of `ColorType`. */
  quality = new Int8();
}

export class M_GET_FAMOUS_HERO_DRAW extends BaseMsg {
  static readonly MSG = 58622;
  /** 0 for success, else the id of the text that says why not. */
  result = 0;
  heroList = [new GetFamousHeroHeroMsgVo()];
  list = [new PropBaseMsgVo()];
}
