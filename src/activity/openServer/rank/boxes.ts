/*
 * Turns a prize record into the text and items that the reward popup shows. `setData` works out
 * the places and converts the awards, then `showPrize` hands both to the inherited `open`.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';
import { amountsOf } from '#items/prop/amounts';
import type { PropLike } from '#ui/item/PropRow';
import { RewardBoxView } from '../../shared/RewardBoxView';
import { propsOfAwards } from '../target/records';
import type { CampaignHallRankAwardVo, HeroNumRankCfgVo } from './records';

const TEXT_PRIZE_OF = 7633003;
const TITLE = 65;

abstract class PrizeBox extends RewardBoxView {
  protected showPrize(places: string, awards: readonly PropLike[]): void {
    this.open({ awards, title: TITLE, hint: LanguageUtil.getLanguage(TEXT_PRIZE_OF, places) });
  }
}

abstract class RangePrizeBox extends PrizeBox {
  /**
   * A range of one place shows a single number: 1 and 1 give "1", while 4 and 10 give "4-10".
   */
  setData({ lv_1, lv_2, opActLevelAward }: HeroNumRankCfgVo): void {
    this.showPrize(lv_1 === lv_2 ? `${lv_1}` : `${lv_1}-${lv_2}`, amountsOf(opActLevelAward));
  }
}

/** The prize for a place of the power ranking. */
export class CampaignHallRankBox extends PrizeBox {
  setData(place: number, { award }: CampaignHallRankAwardVo): void {
    this.showPrize(`${place}`, propsOfAwards(award));
  }
}

export class HeroNumRankBox extends RangePrizeBox {}
export class LevelRankBox extends RangePrizeBox {}
