/*
 * Keeps one beauty for a dialog and draws her intimacy and experience. `open` stores her before
 * the window becomes active; `active` then subscribes to updates and draws, and `follow` handles
 * each later update. Subclasses extend `refresh` for their own content.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { BeautyInfoVo } from './records';
import { BeautyItem, BeautyState } from './rows';

const TEXT_INTIMACY = 7304112;
const TEXT_EXP = 7304113;

/**
 * The base for dialogs about one of the player's beauties. A dialog updates itself when the beauty changes, and closes
 * when it no longer fits her state.
 */
export abstract class BeautyPanel extends PopPanel {
  /**
   * These four parts are optional because not all skins have them.
   */
  gIntimacy?: Group;
  gTxtIntimacy?: Label;
  gExp?: Group;
  gTxtExp?: Label;
  protected beauty = new BeautyInfoVo();

  constructor(skinName: string, title: number) {
    super(skinName, Frame.DIALOG);
    this.setImgTitle(title);
    const explain = (tid: number) => () => this.appDispatcher(EventName.TIPS_SHOW_GOODS_TIPS_BY_TID, { tid, count: 0 });
    if (this.gIntimacy) this.onTap(this.gIntimacy, explain(BeautyItem.INTIMACY));
    if (this.gExp) this.onTap(this.gExp, explain(BeautyItem.EXP));
  }

  /**
   * Without an argument the dialog shows the beauty of the last time again.
   */
  override open(beauty = this.beauty): void {
    this.beauty = beauty;
    super.open();
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_BEAUTY_HOME_MADE_VIEW, this.follow);
    this.refresh();
  }

  /**
   * Passes 1 and also 0, the state of a record not yet filled. A beauty who is caught (2) or
   * recovering (3) closes the dialog.
   */
  protected get fits(): boolean {
    return this.beauty.state <= BeautyState.AT_HOME;
  }

  protected refresh(): void {
    if (this.gTxtIntimacy) this.gTxtIntimacy.text = LanguageUtil.getLanguage(TEXT_INTIMACY, this.beauty.intimary);
    if (this.gTxtExp) this.gTxtExp.text = LanguageUtil.getLanguage(TEXT_EXP, this.beauty.beautyExp);
  }

  private follow(): void {
    if (this.fits) this.refresh();
    else this.close();
  }
}
