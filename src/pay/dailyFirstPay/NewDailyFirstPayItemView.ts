/*
 * Draws the tab of one tier: the constructor chooses pictures and name, and `select` switches the
 * look. The dot is left to the window, which sets `gImgDot` on its tabs.
 */
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import { DailyFirstPayManager, type DailyFirstPayVo } from './DailyFirstPayManager';

/**
 * Keyed by `picture`, not by the tier's id.
 */
const NAME_TEXTS: Readonly<Record<number, number>> = { 1: 66088, 2: 66089 };
const COLOURS = { selected: 0xfff4d0, other: 0xb9a88a };

/** The tab of a tier. */
export class NewDailyFirstPayItemView extends BaseContainer {
  /**
   * These have no initialisers; the constructor uses them right after `super`, so they have to be
   * filled by then.
   */
  gImgSelect: Image;
  gImgIcon: Image;
  gImgDot: Image;
  gTxtName: Label;

  constructor(readonly vo: DailyFirstPayVo) {
    super('NewDailyFirstPayItemViews');
    // A tier without a row in the table gets picture 1.
    const picture = DailyFirstPayManager.getInstance().table.get(vo.id)?.picture ?? 1;
    this.gImgSelect.source = `dailyFirstPay_json.firstPay_${picture}_1_png`;
    this.gImgIcon.source = `dailyFirstPay_json.firstPay_${picture}_png`;
    this.gTxtName.text = LanguageUtil.getLanguage(NAME_TEXTS[picture]);
  }

  set select(value: boolean) {
    this.gImgSelect.visible = value;
    this.gImgIcon.visible = !value;
    this.gTxtName.textColor = value ? COLOURS.selected : COLOURS.other;
  }
}
