import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Timer } from '#core/time/Timer';
import { UrlManager } from '#core/url/UrlManager';
import { attempt } from '#core/wire/Attempt';
import { questionShown, runAs } from '#core/wire/decisions';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { M_TOTAL_WAR_REFRESH } from '../data/messages';

const TEXT_MATCHING = 14450;
const TICKS_BEFORE_ASKING = 3;
const MOST_DOTS = 3;

/**
 * The window that is shown while the server looks for an opponent. In the first moments the player can still cancel.
 */
export class TotalWarMatchingPlayerPanel extends PopPanel {
  gImgBg: Image;
  gTxtMatching: Label;
  gBtnCancel: SimpleButton;
  private ticks = 0;

  constructor() {
    super('skins.totalWarMatchingPlayerPanel', Frame.BARE);
    this.gImgBg.loadByURL(UrlManager.getTotalWarMatchingBg());
    this.onTap(this.gBtnCancel, () => this.close());
  }

  override active(): void {
    super.active();
    this.ticks = 0;
    this.showDots();
    Timer.add(1, 0, this, this.onTimer);
    this.listen(EventName.TOTAL_WAR_REFESH, () => {
      this.close();
      this.appDispatcher(EventName.OPEN_TOTAL_WAR_CHALLENGE);
    });
  }

  override deActive(): void {
    super.deActive();
    Timer.remove(this, this.onTimer);
  }

  private onTimer(): void {
    this.ticks++;
    this.showDots();
    if (this.ticks !== TICKS_BEFORE_ASKING) return;
    // `runAs` makes this request an order, so that a challenge has to wait until the answer has come. Otherwise a
    // player who cancels now could challenge an opponent whom he has never seen.
    runAs(questionShown(), () =>
      attempt(EventName.SEND_TOTAL_WAR_REFRESH)
        .until(M_TOTAL_WAR_REFRESH)
        .failed(() => this.isPop && this.close()),
    );
  }

  private showDots(): void {
    this.gTxtMatching.text = LanguageUtil.getLanguage(TEXT_MATCHING) + '.'.repeat((this.ticks % MOST_DOTS) + 1);
  }
}
