/*
 * Describes the messages about other players' profiles, a new name and a change of sex. The
 * classes with a CMD number are requests, those with a MSG number are answers. Some numbers are
 * wrapped in types such as Int16, so they are not plain numbers like the fields that start at 0.
 */
import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { WireRecord } from '#core/wire/WireRecord';

/**
 * RenamePanel counts this item in the bag and offers it in the shop when there is none.
 */
export const RenameConst = { RENAME_ITEM_ID: 117606 } as const;
export const Sex = { MALE: 1, FEMALE: 2 } as const;

export class C_OTHER_PLAYER_INFO extends SteadyCmd {
  static readonly CMD = 43550;
  id = new Int64();
}

export class OtherPlayerHeroMsgVo extends WireRecord {
  tid = 0;
  level = new Int16();
  starLevel = new Int16();
  fight = new Int64();
  quality = new Int8();
  hp = 0;
  maxHp = 0;
}

export class M_OTHER_PLAYER_INFO extends BaseMsg {
  static readonly MSG = 12121;
  id = new Int64();
  name = '';
  /** 100 is added if the player hides his VIP level. */
  vip = new Int16();
  headId = 0;
  headFrameId = new Int16();
  level = new Int16();
  militaryLv = new Int16();
  /** The nation, from 1 to 3; 0 if the player has none. */
  campId = new Int8();
  fight = 0;
  heroList = [new OtherPlayerHeroMsgVo()];
  titleId = 0;
}

export class C_RENAME extends BaseCmd {
  static readonly CMD = 43551;
  newName = '';
}

/**
 * Has no fields of its own: its arrival alone tells the client that the rename went through.
 */
export class M_RENAME extends BaseMsg {
  static readonly MSG = 43552;
}

export class C_CHANGE_SEX extends BaseCmd {
  static readonly CMD = 43553;
  /** 1: male, 2: female. */
  sex = new Int8();
}

export class M_CHANGE_SEX extends BaseMsg {
  static readonly MSG = 43554;
}
