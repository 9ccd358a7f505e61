/*
 * Shows both month cards on one page and keeps them up to date. KINDS ties each card to its
 * recharge type, reward parameter, picture, claim event and record, and `configUI` makes one
 * column from each entry. While the page is active, both columns are redrawn together at each
 * event, whichever card it concerns.
 */
import { BaseHallTabView } from '#activity/hall/BaseHallTabView';
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { rechargeType } from '../recharge/rechargeType';
import { type CardKind, MonthCardColumn } from './MonthCardColumn';
import { MonthCardManager } from './MonthCardManager';
import { CardParam } from './messages';

const KINDS: readonly CardKind[] = [
  {
    type: rechargeType.MONTH_CARD,
    param: CardParam.MONTH,
    face: 'monthCard_json.monthCard_face_png',
    claim: EventName.GET_MONTH_CARD_AWARD,
    // The manager is looked up at each call and not when this constant is made, as the module
    // loads.
    record: () => MonthCardManager.getInstance().getMonthCardMsg(),
  },
  {
    type: rechargeType.SENIOR_MONTH_CARD,
    param: CardParam.SENIOR,
    face: 'monthCard_json.monthCard_seniorFace_png',
    claim: EventName.GET_SENIOR_AWARD,
    record: () => MonthCardManager.getInstance().getSeniorMonthCardMsg(),
  },
];

/** The hall's page with both month cards, side by side. */
export class MonthCardView extends BaseHallTabView {
  gImgBg: Image;
  gBtnRule: SimpleButton;
  gGroupCards: Group;
  private gColumns: MonthCardColumn[];

  constructor() {
    super('skins.monthCardView');
  }

  protected override configUI(): void {
    this.gImgBg.loadByURL(UrlManager.getMonthCardBgUrl());
    this.gColumns = KINDS.map((kind) => this.gGroupCards.addChild(new MonthCardColumn(kind)));
    this.onTap(this.gBtnRule, this.onClickDesBtnHandler);
  }

  override active(): void {
    super.active();
    this.listen(MonthCardManager.getInstance(), MonthCardManager.UPDATA_STATE, this.updataBtnState);
    // The price on a button comes from the recharge goods and not from MonthCardManager, whose own
    // event wouldn't announce a change there.
    this.listen(EventName.UPDATE_RECHARGE_VIEW, this.updataBtnState);
    this.updataBtnState();
  }

  private updataBtnState(): void {
    for (const column of this.gColumns) column.updataBtnState();
  }
}
