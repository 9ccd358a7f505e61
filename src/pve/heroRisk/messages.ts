import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { FightCmd } from '#core/wire/FightCmd';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { AttMsgVo } from '#hero/att/messages';
import { Prop64BaseMsgVo, PropBaseMsgVo } from '#items/prop/messages';
import { RankedPlayerMsgVo } from '#social/chart/RankedPlayerMsgVo';

export class HeroRiskHeroMsgVo extends BaseMsg {
  heroId = 0;
  level = new Int16();
  star = new Int16();
  hp = 0;
  maxHp = 0;
  fight = 0;
  quality = new Int8();
  /** 1: dead, 2: alive. */
  status = new Int8();
}

export class HeroRiskGridGuardMsgVo extends BaseMsg {
  hp = 0;
  maxhp = 0;
}

export class HeroRiskShopItemMsgVo extends BaseMsg {
  /** The number by which the player buys this offer. */
  index = new Int16();
  /** The row of the table `heroRiskShop`. */
  id = 0;
  buyCount = new Int16();
  /** When the offer was made. */
  time = 0;
}

export class HeroRiskGridGuardInfoMsgVo extends BaseMsg {
  heroList = [new HeroRiskGridGuardMsgVo()];
}

export class HeroRiskGridBuffMsgVo extends BaseMsg {
  buffList = [new AttMsgVo()];
}

export class HeroRiskGridBoxMsgVo extends BaseMsg {
  awardList = [new PropBaseMsgVo()];
}

export class HeroRiskGridShopMsgVo extends BaseMsg {
  shopList = [new HeroRiskShopItemMsgVo()];
}

/** A grid. Only the list for its `type` is used, and of that only the first entry. */
export class HeroRiskGridMsgVo extends BaseMsg {
  /** From 1 to 25, row by row. */
  gridId = new Int8();
  /** 0: empty, 1: the boss, 2: a guard, 3: a buff, 4: a box, 5: a peddler. */
  type = new Int8();
  /** 1: covered, 2: open, 3: done. */
  status = new Int8();
  bossInfo = [new HeroRiskGridGuardInfoMsgVo()];
  guardInfo = [new HeroRiskGridGuardInfoMsgVo()];
  buffInfo = [new HeroRiskGridBuffMsgVo()];
  boxInfo = [new HeroRiskGridBoxMsgVo()];
  shopInfo = [new HeroRiskGridShopMsgVo()];
}

export class HeroRiskRankMsgVo extends RankedPlayerMsgVo {
  floor = new Int16();
  /** How many grids of this floor are done. */
  subFloor = new Int16();
}

export class HeroRiskStageAwardMsgVo extends BaseMsg {
  id = new Int16();
  /** 0: locked, 1: claimable, 2: claimed. */
  state = new Int8();
}

export class M_HERO_RISK_DATA extends BaseMsg {
  static readonly MSG = 26102;
  /** The floor. */
  id = new Int16();
  /** The highest floor that the player has reached. */
  maxId = new Int16();
  /** 0: closed, 1: the party is being chosen, 2: exploring. */
  status = new Int8();
  heroList = [new HeroRiskHeroMsgVo()];
  gridList = [new HeroRiskGridMsgVo()];
  buffList = [new AttMsgVo()];
  closeTime = 0;
  /** How often the player has used the item that heals a hero. */
  hpRecoveryCount = 0;
  /** How often the player has used the item that removes a guard. */
  killGuardCount = 0;
  /** What the player has won on this floor. */
  accAwardList = [new PropBaseMsgVo()];
}

export class M_HERO_RISK_GRID_UPDATE extends BaseMsg {
  static readonly MSG = 51000;
  gridList = [new HeroRiskGridMsgVo()];
}

export class M_HERO_RISK_HERO_UPDATE extends BaseMsg {
  static readonly MSG = 51001;
  heroList = [new HeroRiskHeroMsgVo()];
}

/** All buffs of the party. */
export class M_HERO_RISK_BUFF_UPDATE extends BaseMsg {
  static readonly MSG = 51002;
  buffList = [new AttMsgVo()];
}

export class M_HERO_RISK_STAGE_AWARD extends BaseMsg {
  static readonly MSG = 51003;
  killCount = new Int16();
  awardList = [new HeroRiskStageAwardMsgVo()];
}

export class M_HERO_RISK_SHOP extends BaseMsg {
  static readonly MSG = 51004;
  list = [new HeroRiskShopItemMsgVo()];
}

export class M_HERO_RISK_SHOP_UPDATE extends BaseMsg {
  static readonly MSG = 51005;
  list = [new HeroRiskShopItemMsgVo()];
}

/** The offers of a peddler whom the player has called with an item. The shop lists them too. */
export class M_HERO_RISK_OPEN_SHOP extends BaseMsg {
  static readonly MSG = 51006;
  list = [new HeroRiskShopItemMsgVo()];
}

export class M_HERO_RISK_DATA_UPDATE extends BaseMsg {
  static readonly MSG = 51007;
  hpRecoverCount = 0;
  killGuardCount = 0;
  accAwardList = [new PropBaseMsgVo()];
}

/** The result of the command with this id: 0 for success, or the id of the text that tells the reason. */
export class M_HERO_RISK_PROTO_RETURN extends BaseMsg {
  static readonly MSG = 51008;
  errcode = 0;
  protoId = 0;
}

export class M_HERO_RISK_RANK extends BaseMsg {
  static readonly MSG = 51009;
  list = [new HeroRiskRankMsgVo()];
}

/** The awards for a win. The server sends this before the fight. */
export class M_HERO_RISK_BATTLE_REPORT extends BaseMsg {
  static readonly MSG = 51010;
  awardList = [new Prop64BaseMsgVo()];
}

export class M_HERO_RISK_QUICK_BATTLE extends BaseMsg {
  static readonly MSG = 51011;
  awardList = [new PropBaseMsgVo()];
}

export class C_HERO_RISK_DISPATCH extends BaseCmd {
  static readonly CMD = 51050;
  heroIdList: number[] = [];
}

export class C_HERO_RISK_ENTER_NEXT extends BaseCmd {
  static readonly CMD = 51051;
}

export class C_HERO_RISK_GAIN_BOX extends BaseCmd {
  static readonly CMD = 51052;
  gridId = new Int8();
}

export class C_HERO_RISK_GAIN_BUFF extends BaseCmd {
  static readonly CMD = 51053;
  gridId = new Int8();
}

export class C_HERO_RISK_GRID_BUY extends BaseCmd {
  static readonly CMD = 51054;
  gridId = new Int8();
  index = new Int16();
}

export class C_HERO_RISK_SHOP_BUY extends BaseCmd {
  static readonly CMD = 51055;
  index = new Int16();
}

/** This command has to wait for other orders, since its answer doesn't tell which award was claimed. */
export class C_HERO_RISK_STAGE_AWARD_GET extends BaseCmd {
  static readonly CMD = 51056;
  id = new Int16();
}

export class C_HERO_RISK_HERO_RECOVERY extends BaseCmd {
  static readonly CMD = 51057;
  heroId = 0;
}

export class C_HERO_RISK_KILL_GUARD extends BaseCmd {
  static readonly CMD = 51058;
  gridId = new Int8();
}

export class C_HERO_RISK_BATTLE extends FightCmd {
  static readonly CMD = 51059;
  gridId = new Int8();
  heroId = 0;
}

export class C_HERO_RISK_QUICK_BATTLE extends FightCmd {
  static readonly CMD = 51060;
}

export class C_HERO_RISK_OPEN_SHOP extends BaseCmd {
  static readonly CMD = 51061;
}

export class C_HERO_RISK_CLOSE_GRID extends BaseCmd {
  static readonly CMD = 51062;
  gridId = new Int8();
}

export class C_HERO_RISK_RANK extends SteadyCmd {
  static readonly CMD = 51063;
}
