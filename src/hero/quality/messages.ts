import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import type { HeroUpgradeSoulListMsgVo } from '../own/records';

export class C_HERO_UPGRADE_QUALITY extends BaseCmd {
  static readonly CMD = 48001;
  heroId = 0;
  quality = new Int8();
  /** 0: the step offers none. */
  skillId = 0;
  /** By slot, from the hero's own on. */
  soulItemIdList: HeroUpgradeSoulListMsgVo[] = [];
  heroIdList: HeroUpgradeSoulListMsgVo[] = [];
}

export class M_HERO_UPGRADE_QUALITY extends BaseMsg {
  static readonly MSG = 48002;
  heroId = 0;
}
