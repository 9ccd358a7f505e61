/*
 * Sends the event for the season's window on a tap and redraws from ZhengbaSeasonManager whenever
 * one of the SEASON_CHANGES events arrives. Each redraw starts the countdown to stage3BeginTime
 * afresh and sets the dot.
 */
import { EventName } from '#core/bus/EventName';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { BaseContainer } from '#ui/base/BaseContainer';
import { countDown, stopCountDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import { SEASON_CHANGES } from './seasonViews';
import { ZhengbaSeasonManager } from './ZhengbaSeasonManager';

const TEXT_LEFT = 1020099;
const TEXT_OVER = 1020100;

/**
 * With 1 second left the remaining time is still shown; from 0 downwards the text says that it is
 * over, so a negative time never appears.
 */
const timeLeft = (seconds: number) =>
  seconds > 0
    ? LanguageUtil.getLanguage(TEXT_LEFT, TimeUtil.getTimeStrBySecond(seconds, 5))
    : LanguageUtil.getLanguage(TEXT_OVER);

/**
 * The button on the contest's map that opens the season's window. It also shows how long the competition still lasts.
 */
export class ZhengbaSeasonEntranceView extends BaseContainer {
  gTxtTime: Label;
  gImgDot: Image;

  constructor() {
    super('skins.zhengbaSeasonEntranceView');
  }

  protected override configUI(): void {
    this.onTap(this, () => this.appDispatcher(EventName.OPEN_ZHENGBA_SEASON_PANEL));
  }

  override active(): void {
    super.active();
    for (const event of SEASON_CHANGES) this.listen(event, this.updateView);
    // The season's data may have arrived before this view was listening, so it draws once without
    // waiting for an event.
    this.updateView();
  }

  private updateView(): void {
    const season = ZhengbaSeasonManager.getInstance();
    // updateView runs many times and stage3BeginTime can change with a new season, so the old
    // countdown has to end before the next one starts.
    stopCountDown(this.gTxtTime);
    countDown(this.gTxtTime, season.stage3BeginTime, timeLeft);
    // Lights up for a score task that can be claimed as well as for the season's box.
    this.gImgDot.visible = season.hasAward;
  }
}
