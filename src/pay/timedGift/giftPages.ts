/*
 * Gives each gift type the page class that `LimitedTimePanel` creates for it. The classes differ
 * only in their background and in whether they hand a level to the base view.
 */
import { UrlManager } from '#core/url/UrlManager';
import { LimitedTimeBaseView } from './LimitedTimeBaseView';
import { LimitedTimeGiftType, type LimitedTimeGiftVo } from './LimitedTimeGiftVo';

class HeroLimitedTimeGiftView extends LimitedTimeBaseView {
  protected pictureOf({ num }: LimitedTimeGiftVo): string {
    return UrlManager.getHeroLimitedGiftBg(num);
  }
}

class LevelLimitedTimeGiftView extends LimitedTimeBaseView {
  protected pictureOf(): string {
    return UrlManager.getLevelLimitedGiftBg();
  }

  protected override levelOf({ num }: LimitedTimeGiftVo): number {
    return num;
  }
}

/**
 * Extends the level page to keep its `levelOf`, as `num` is a level here too.
 */
class MainCityLimitedTimeGiftView extends LevelLimitedTimeGiftView {
  protected override pictureOf(): string {
    return UrlManager.getMainCityLimitedGiftBg();
  }
}

export const GIFT_PAGES = {
  [LimitedTimeGiftType.LEVELTYPE]: LevelLimitedTimeGiftView,
  [LimitedTimeGiftType.HEROTYPE]: HeroLimitedTimeGiftView,
  [LimitedTimeGiftType.MAINCITYTYPE]: MainCityLimitedTimeGiftView,
} as const;
