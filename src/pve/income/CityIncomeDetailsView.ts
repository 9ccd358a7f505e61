/*
 * Compares what the last taken city yields per hour with what the next one would yield. Both
 * halves work alike: a city gives a title and a row of items, and a missing city gives another
 * text, an empty row and a visible note. The cities are read when the window becomes active.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { PropRow } from '#ui/item/PropRow';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { CityVo } from '../campaign/data/CityVo';
import { MapManager } from '../campaign/data/MapManager';
import { amountsIn } from '../campaign/data/rows';
import { lastPassedCity } from './incomeRules';

const TEXT_NOW = 7212211;
const TEXT_NEXT = 7212212;
const TEXT_NOW_WITHOUT_CITY = 7212213;
const TEXT_NEXT_WITHOUT_CITY = 7212214;

/**
 * Joins the two kinds of award of a city, those of hangUpAward first. An item found in both is
 * listed twice and not summed up. Without a city the list is empty, which clears the row.
 */
const hourly = (city?: CityVo | null) => (city ? [...amountsIn(city.hangUpAward), ...amountsIn(city.loopAward)] : []);

/** The present income per hour, and the income with the next city. */
export class CityIncomeDetailsView extends PopPanel {
  gTxtNow: Label;
  gNow: PropRow;
  gTxtNoneNow: Label;
  gTxtNext: Label;
  gNext: PropRow;
  gTxtNoneNext: Label;

  constructor() {
    super('skins.cityIncomeDetailsView', Frame.DIALOG);
    this.setSubImgTitle(72123);
  }

  override active(): void {
    super.active();
    const now = lastPassedCity();
    const next = MapManager.getInstance().getNewestOpenCityVo()?.cityvo;
    this.gTxtNow.text = LanguageUtil.getLanguage(now ? TEXT_NOW : TEXT_NOW_WITHOUT_CITY, now?.title ?? '');
    this.gNow.show(hourly(now));
    this.gTxtNoneNow.visible = !now;
    this.gTxtNext.text = LanguageUtil.getLanguage(next ? TEXT_NEXT : TEXT_NEXT_WITHOUT_CITY, next?.title ?? '');
    this.gNext.show(hourly(next));
    this.gTxtNoneNext.visible = !next;
  }
}
