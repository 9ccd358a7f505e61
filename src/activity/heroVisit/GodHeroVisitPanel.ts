/*
 * Fits the shared day gift page to this event: the panel gives its base class the manager to read
 * from and the row class to build, and a row passes its claim to the controller.
 */
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { DayGiftItem, DayGiftPanel } from '../shared/dayGifts/DayGiftPanel';
import { GodHeroVisitController } from './GodHeroVisitController';
import { GodHeroVisitManager } from './GodHeroVisitManager';

export class GodHeroVisitItem extends DayGiftItem {
  constructor() {
    super(OPERATE_ACTIVITY_TYPE.GOD_HERO_VISIT);
  }

  protected claim(day: number): void {
    GodHeroVisitController.getInstance().sendTakeAwardCMD(day);
  }
}

export class GodHeroVisitPanel extends DayGiftPanel {
  constructor() {
    super(GodHeroVisitManager.getInstance(), GodHeroVisitItem);
  }
}
