import { BaseMsg } from '#core/wire/BaseMsg';
import { FightCmd } from '#core/wire/FightCmd';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropRewardMsgVo } from '#items/prop/messages';
import { HeroFightExpRewardMsgVo } from '../../data/messages';

/** Attacks a city of the campaign. The server answers with `M_CITY_ATTACK`. */
export class C_CITY_ATTACK extends FightCmd {
  static readonly CMD = 38004;
  id = new Int16();
  /** The team's `EmbattleId`. */
  fightId = new Int8();
}

export class C_CITY_REPORT_GET extends SteadyCmd {
  static readonly CMD = 38005;
}

/** The rewards of the last won battle for a city. */
export class M_CITY_REPORT extends BaseMsg {
  static readonly MSG = 13012;
  heroList = [new HeroFightExpRewardMsgVo()];
  itemList = [new PropRewardMsgVo()];
  mainCityExp = 0;
  bestStar = new Int8();
  curStar = new Int8();
}
