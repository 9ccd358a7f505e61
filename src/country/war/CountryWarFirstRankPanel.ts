/*
 * Lists the best players of one city's war with their damage and awards. The window requests
 * nothing itself: the controller opens it and then asks the server. CountryWarManager stores the
 * answer and sends an event, upon which the window reads the rows from there.
 */
import { EventName } from '#core/bus/EventName';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { TEXT_NO_RANKING } from '#core/text/words';
import type { Group } from '#engine/layout/Group';
import type { RankPlace } from '#social/chart/RankPlace';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import type { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { fillWithList, showRows } from '#ui/window/fillWith';
import { PopPanel } from '#ui/window/PopPanel';
import { CountryWarManager } from './CountryWarManager';
import type { NationQunRankVo } from './records';

const TITLE = 249;
const HELP_ENTRY = 1020;

class CountryWarFirstRankItem extends BaseItemRenderer<NationQunRankVo> {
  gPlace: RankPlace;
  gTxtName: Label;
  gTxtHurt: Label;
  gAwards: PropRow;

  constructor() {
    super('skins.countryWarFirstRankItem');
  }

  protected override drawRow(row: NationQunRankVo): void {
    // Ranks below 0 are raised to 0, so -1 gives place 0 while 3 stays 3.
    this.gPlace.place = Math.max(0, row.rank_id);
    this.gTxtName.text = row.entry.name;
    // A value of 0 or less shows as two dashes instead of a formatted number.
    this.gTxtHurt.text = row.hurt > 0 ? MoneyUtil.formatMoney(row.hurt) : '--';
    this.gAwards.swap(row.award_list);
  }
}

/** The window with the best players in the war for a city, and their awards. */
export class CountryWarFirstRankPanel extends PopPanel {
  gListPlace: Group;
  gBtnRule: SimpleButton;
  private gList: LumScroller;

  constructor() {
    super('skins.countryWarFirstRankPanel', Frame.MAIN);
    this.setImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.gList = fillWithList(this.gListPlace, CountryWarFirstRankItem, 2);
    this.onTap(this.gBtnRule, () => this.appDispatcher(EventName.OPEN_HELP_CENTER, HELP_ENTRY));
  }

  override active(): void {
    super.active();
    // The manager keeps one list without noting its city, so old rows could belong to another war.
    // The window therefore starts empty and waits for the event.
    this.gList.updateData([], true);
    this.listen(EventName.NATION_WAR_FIRST_RANK_UPDATE, () =>
      showRows(this.gList, CountryWarManager.getInstance().fristRankList ?? [], TEXT_NO_RANKING),
    );
  }
}
