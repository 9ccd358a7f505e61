/*
 * Builds a table of office rights with one row for each right and one column for each office.
 * `active` takes the first five offices and turns them on their side, so that a row holds one
 * right and its value in each office. The place of a number in `values` is its column, and
 * `drawRow` uses that same index to pick the skin parts to fill.
 */
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { fillWithList } from '#ui/window/fillWith';
import { PopPanel } from '#ui/window/PopPanel';
import { CountryManager } from '../nation/CountryManager';

const TITLE = 92;
/**
 * Each number is a position in the office list and also the suffix of skin parts such as
 * `gTxtValue0`, so both skins need parts for each number here.
 */
const COLUMNS = [0, 1, 2, 3, 4];
/**
 * The keys are read as properties of an office in `active`, and their order is the order of the
 * rows.
 */
const RIGHT_TEXTS = {
  setNotice: 65863,
  onLineShowTips: 65864,
  freeBuildTimes: 65865,
  freeWarTimes: 65866,
  callTimes: 65867,
  freeCallTimes: 65868,
  canAbandonNum: 1000877,
};

type Right = keyof typeof RIGHT_TEXTS;

/** These rights are either given or not. All others are numbers. */
const PLAIN_RIGHTS: readonly Right[] = ['setNotice', 'onLineShowTips'];

interface RightRow {
  readonly right: Right;
  readonly values: readonly number[];
}

class OfficalRightItem extends BaseItemRenderer<RightRow> {
  [part: `gTxtValue${number}`]: Label;
  [part: `gImgHeld${number}`]: Image;
  gTxtName: Label;

  constructor() {
    super('skin.officalRightItem');
  }

  protected override drawRow(row: RightRow): void {
    this.gTxtName.textId = RIGHT_TEXTS[row.right];
    for (const i of COLUMNS) {
      // With fewer offices than columns the value is missing and counts as 0.
      const value = row.values[i] ?? 0;
      // A `setNotice` of 1 shows the picture and no text, a `freeWarTimes` of 3 shows "3", and a 0
      // in either row shows a faint dash.
      const isTicked = value > 0 && PLAIN_RIGHTS.includes(row.right);
      this[`gImgHeld${i}`].visible = isTicked;
      this[`gTxtValue${i}`].text = isTicked ? '' : `${value || '—'}`;
      this[`gTxtValue${i}`].alpha = value ? 1 : 0.3;
    }
  }
}

/** The window with the rights of each office. */
export class OfficalRightPanel extends PopPanel {
  [part: `gTxtOffice${number}`]: Label;
  gImgBg: Image;
  gListPlace: Group;
  private gList: LumScroller;

  constructor() {
    super('skin.countryRightViewSkin', Frame.DIALOG);
    this.setSize(588, 800);
    this.setSubImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.gImgBg.loadByURL(UrlManager.getOffRightBg());
    this.gList = fillWithList(this.gListPlace, OfficalRightItem, 4);
  }

  override active(): void {
    super.active();
    const offices = CountryManager.getInstance().getOffInfoList().slice(0, COLUMNS.length);
    for (const i of COLUMNS) this[`gTxtOffice${i}`].text = offices[i]?.offName ?? '';
    const rows = (Object.keys(RIGHT_TEXTS) as Right[]).map((right) => ({
      right,
      values: offices.map((at) => at[right]),
    }));
    // A right that no listed office has gets no row: [0, 0, 0] is dropped, while [0, 2, 0] stays.
    this.gList.updateData(rows.filter(({ values }) => values.some(Boolean)));
  }
}
