import { BaseCmd } from '#core/wire/BaseCmd';
import type { HeroUpgradeSoulListMsgVo } from '../own/records';

/** Awakens or strengthens; the hero's update is its answer. */
export class C_HERO_SOUL_WEAPON_UP extends BaseCmd {
  static readonly CMD = 48250;
  heroId = 0;
  soulItemIdList: HeroUpgradeSoulListMsgVo[] = [];
  heroIdList: HeroUpgradeSoulListMsgVo[] = [];
}
