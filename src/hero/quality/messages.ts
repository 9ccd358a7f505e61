import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import type { HeroUpgradeSoulListMsgVo } from '../own/records';

export class C_HERO_UPGRADE_QUALITY extends BaseCmd {
  static readonly CMD = 48001;
  heroId = 0;
  quality = new Int8();
  /** The chosen skill; 0 if the step offers none. */
  skillId = 0;
  /** The materials by slot. The first slot is that of the hero himself. */
  soulItemIdList: HeroUpgradeSoulListMsgVo[] = [];
  heroIdList: HeroUpgradeSoulListMsgVo[] = [];
}

export class M_HERO_UPGRADE_QUALITY extends BaseMsg {
  static readonly MSG = 48002;
  heroId = 0;
}
