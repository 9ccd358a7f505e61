import { BaseCmd } from '#core/wire/BaseCmd';
import type { HeroUpgradeSoulListMsgVo } from '../own/records';

/** Awakens the weapon or raises its level. The answer is the hero's update. */
export class C_HERO_SOUL_WEAPON_UP extends BaseCmd {
  static readonly CMD = 48250;
  heroId = 0;
  soulItemIdList: HeroUpgradeSoulListMsgVo[] = [];
  heroIdList: HeroUpgradeSoulListMsgVo[] = [];
}
