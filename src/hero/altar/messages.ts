import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int64 } from '#core/wire/Int64';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { ComPropNumVo } from '#items/prop/ComPropNumVo';

export class AltarItemMsgVo extends BaseMsg {
  tId = 0;
  num = new Int64();
}

export const AltarKind = { REBIRTH: 1, HERO_ROLLBACK: 2, CARD_ROLLBACK: 3 } as const;

export class C_HERO_ALTAR_PREVIEW extends SteadyCmd {
  static readonly CMD = 48300;
  /** What would be undone. 1: a hero's levels, 2: a hero's quality, 3: a card's quality. */
  kind = new Int8();
  /** The id of the hero, or of the card in the bag. */
  id = 0;
}

export class M_HERO_ALTAR_PREVIEW extends BaseMsg {
  static readonly MSG = 48300;
  /** The same as in the command. */
  kind = new Int8();
  id = 0;
  itemList = [new AltarItemMsgVo()];
}

export class C_HERO_ALTAR_UNDO extends BaseCmd {
  static readonly CMD = 48301;
  /** What is undone. 1: a hero's levels, 2: a hero's quality, 3: a card's quality. */
  kind = new Int8();
  id = 0;
}

export class M_HERO_ALTAR_UNDO extends BaseMsg {
  static readonly MSG = 48301;
  /** The same as in the command. */
  kind = new Int8();
  itemList = [new AltarItemMsgVo()];
}

export const AltarParam = {
  /** The price of a rebirth in gold. Add the hero's quality to this id. */
  REBIRTH_GOLD: 140,
  /** The main-city level from which the altar's own window has the page for rebirths. */
  REBIRTH_LEVEL: 156,
  /** The lowest quality of heroes and cards that can be rolled back. */
  ROLLBACK_QUALITY: 677,
  ROLLBACK_GOLD: 678,
} as const;

export const altarItemsOf = (list: readonly AltarItemMsgVo[]): ComPropNumVo[] =>
  list.map(({ tId, num }) => new ComPropNumVo(tId, Number(num.toString())));
