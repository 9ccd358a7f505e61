/*
 * Shows scouting notices one after another in a single view. `show` puts a log in the queue and
 * starts the view only if it isn't on the stage; after that, the end of each tween calls
 * `showNext`, until the queue is empty and the view removes itself.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { single } from '#engine/base/single';
import type { Container } from '#engine/display/Container';
import { escapeMarkup } from '#engine/text/markup';
import { stopTweens, tween } from '#engine/time/tween';
import { RoleManager } from '#player/role/RoleManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import type { InvestigateMsgVo } from './messages';
import { TEXT_SCOUTED } from './texts';

const TEXT_WAS_SCOUTED = 1000518;
const MAIL_TAB_INVESTIGATE = 4;
const SLIDE_TIME = 500;
const STAY_TIME = 4000;

/** The notice that slides in when the player has scouted a city, or his own has been scouted. */
export class MapInvestigateResultView extends BaseContainer {
  gLblResult: Label;
  private readonly waiting: InvestigateMsgVo[] = [];

  constructor() {
    super('skins.mapInvestigateResultViewSkin');
    // Taps on the label count as taps on the notice itself.
    this.touchChildren = false;
    this.onTap(this, this.openReports);
  }

  static getInstance(): MapInvestigateResultView {
    return single(MapInvestigateResultView);
  }

  show(log: InvestigateMsgVo, parent: Container, x = 0, y = 0): void {
    this.waiting.push(log);
    // The running tween will get to the new log. Its parent and position are ignored, as the
    // notice already has its own.
    if (this.stage) return;
    this.position.set(x, y);
    parent.addChild(this);
    this.showNext();
  }

  /**
   * Without the stop, the tween would go on moving a removed notice. Logs still waiting are
   * dropped.
   */
  override deActive(): void {
    super.deActive();
    stopTweens(this);
    this.waiting.length = 0;
  }

  private openReports(): void {
    // The notice is removed, since it would cover the row that it leads to.
    this.removeFromParent();
    this.appDispatcher(EventName.SHOW_MAIL_PANEL, MAIL_TAB_INVESTIGATE);
  }

  private showNext(): void {
    const log = this.waiting.shift();
    if (!log || !this.stage) {
      this.removeFromParent();
      return;
    }
    // The ids are compared as text, since `userId` is a string.
    const isOwn = log.atkUserId.toString() === RoleManager.getInstance().selfPlayerVo.userId;
    // The label reads markup, so a name with such characters has to be escaped before the colour
    // is added.
    const name = HtmlUtil.color(escapeMarkup(isOwn ? log.defName : log.atkName), ColorUtil.YELLOW_STR);
    this.gLblResult.htmlText = LanguageUtil.getLanguage(isOwn ? TEXT_SCOUTED : TEXT_WAS_SCOUTED, name);
    const edge = this.stage.stageWidth;
    this.x = edge;
    this.alpha = 0;
    // A notice takes 500 + 4000 + 500 ms, so three in a row take 15 seconds.
    tween<MapInvestigateResultView>(this)
      .to({ x: (edge - this.width) / 2, alpha: 1 }, SLIDE_TIME)
      .wait(STAY_TIME)
      .to({ x: edge, alpha: 0 }, SLIDE_TIME)
      .call(this.showNext, this);
  }
}
