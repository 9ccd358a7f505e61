/*
 * Fills the two kinds of notice page and the window for a long description. A page gets its
 * activity through `setData` and reads the loosely typed `viewParames`, whose values may be
 * missing, so texts and times pass through `withBreaks` and `spanOf` first. The season page keeps
 * its prepared descriptions, and its detail buttons hand them to the window.
 */
import type { OperateActivityVo } from '#activity/operate/OperateActivityVo';
import { ColorUtil } from '#core/color/ColorUtil';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { StringUtil } from '#core/text/StringUtil';
import { UrlManager } from '#core/url/UrlManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';

const TEXT_MAINTENANCE = 30604;
const TEXT_MERGE_TIME = 30605;
const TEXT_SEASON = 30600;
const TEXT_SEASON_SPAN = 30601;
const TEXT_SETTLEMENT = 30602;
const TITLE_DETAIL = 324;
/**
 * The height that the window needs besides its text: a text 200 high gives a window of 136 + 200 =
 * 336.
 */
const DETAIL_FRAME = 90 + 46;

const { getLanguage } = LanguageUtil;
/**
 * A missing text becomes an empty string, not the word 'undefined'.
 */
const withBreaks = (text: unknown) => StringUtil.htmlBRReplace(String(text ?? ''));
/**
 * Two times are joined with a dash, while a single one stands alone without it. A missing or
 * unreadable time counts as 0, so the formatter never gets NaN.
 */
const spanOf = (...times: unknown[]) => times.map((time) => TimeUtil.getTimeStrBySeconds9(Number(time) || 0)).join('-');

/** The page that says when the servers are merged, and what happens to the nations. */
export class MergeCountryNoticeTabView extends BaseContainer {
  gImgBg: Image;
  gTxtMaitainTime: Label;
  gTxtMergeDes: Label;
  gTxtFormation: Label;

  constructor() {
    super('skins.mergeCountryNoticeTabView');
  }

  setData({ viewParames }: OperateActivityVo): void {
    const notice = viewParames ?? {};
    this.gImgBg.loadByURL(UrlManager.getNewSeasonNoticeBg());
    this.gTxtMaitainTime.htmlText = getLanguage(
      TEXT_MAINTENANCE,
      spanOf(notice.maintain_start_time, notice.maintain_end_time),
    );
    this.gTxtMergeDes.htmlText = getLanguage(
      TEXT_MERGE_TIME,
      HtmlUtil.color(spanOf(notice.merge_country_time), ColorUtil.GREEN_STR),
    );
    this.gTxtFormation.htmlText = withBreaks(notice.merge_country_desc);
  }
}

/** The window with a whole description, if its page only has room for a part. */
export class WaitMergeCountryDetailPanel extends PopPanel {
  gTxtDetail: Label;

  constructor() {
    super('skins.waitMergeCountryDetailPanel', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(TITLE_DETAIL);
  }

  showPanel(text: string): void {
    // The text has to be set before the size, which is computed from the height of the text.
    this.gTxtDetail.htmlText = withBreaks(text);
    this.setSize(588, DETAIL_FRAME + this.gTxtDetail.textHeight);
    this.open();
  }
}

/** The page about the season after a merge. */
export class NewSeasonNoticeTabView extends BaseContainer {
  gImgBg: Image;
  gTxtSeasonName: Label;
  gTxtSeasonTime: Label;
  gTxtSeasonSettleTime: Label;
  gTxtMergeCountry1: Label;
  gTxtMergeCountry2: Label;
  gTxtMergeCountry3: Label;
  gBtnDetail1: SimpleButton;
  gBtnDetail2: SimpleButton;
  gBtnDetail3: SimpleButton;
  /**
   * Filled by `setData`. The position in this array ties a description to its label and to its
   * detail button, so the three lists must keep the same order.
   */
  private gDescriptions: string[];

  constructor() {
    super('skins.newSeasonNoticeTabView');
  }

  protected override configUI(): void {
    for (const [i, button] of [this.gBtnDetail1, this.gBtnDetail2, this.gBtnDetail3].entries()) {
      // The description is read at the time of the tap, not when the button is set up, because
      // `setData` has not run yet at that point and may run again with another notice.
      this.onTap(button, () =>
        PopPanelManager.creatPanel('WaitMergeCountryDetailPanel')?.showPanel(this.gDescriptions[i]),
      );
    }
  }

  setData({ viewParames }: OperateActivityVo): void {
    // An activity without parameters is treated as an empty record, so the page shows empty texts
    // instead of failing.
    const notice = viewParames ?? {};
    const filled = (textId: number, value: string) => getLanguage(textId, HtmlUtil.color(value, '#e0e088'));
    this.gImgBg.loadByURL(UrlManager.getMergeCountryNoticeBg(String(notice.backgroundImage)));
    this.gTxtSeasonName.htmlText = filled(TEXT_SEASON, String(notice.season_name ?? ''));
    this.gTxtSeasonTime.htmlText = filled(TEXT_SEASON_SPAN, spanOf(notice.season_start_time, notice.season_end_time));
    this.gTxtSeasonSettleTime.htmlText = filled(TEXT_SETTLEMENT, spanOf(notice.settle_acount_time));
    // Converted once for the labels and kept for the buttons.
    this.gDescriptions = [notice.merge_country_desc_1, notice.merge_country_desc_2, notice.merge_country_desc_3].map(
      withBreaks,
    );
    for (const [i, label] of [this.gTxtMergeCountry1, this.gTxtMergeCountry2, this.gTxtMergeCountry3].entries()) {
      label.htmlText = this.gDescriptions[i];
    }
  }
}
