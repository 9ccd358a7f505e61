/*
 * Fits the shared ladder classes to the war token: a page with the list of stages, a row that
 * claims a stage, and the window for the advanced token. All of them work on
 * `kingdomWarTokenManager`. A claim leaves as an event, is sent by the controller, and its answer
 * reaches the page through the manager's update event.
 */
import { BaseHallTabView } from '#activity/hall/BaseHallTabView';
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { AdvancePanel } from '../pass/AdvancePanel';
import { LadderMarker } from '../pass/LadderMarker';
import { LadderRow } from '../pass/LadderRow';
import { kingdomWarTokenController } from './kingdomWarTokenController';
import { type CountryStageConfVo, kingdomWarTokenManager } from './kingdomWarTokenManager';

const TEXT_ADVANCED = 996004;
const TEXT_POINTS = 996005;
const TEXT_TIME_LEFT = 996006;
const LIST_TOP = 368;

const token = () => kingdomWarTokenManager.getInstance();
const advance = () => kingdomWarTokenController.getInstance().showAdvanceView();

export class KingdomRewardAdvancePanel extends AdvancePanel {
  constructor() {
    super(token(), UrlManager.getKingdomWarRewardAdvanceBg());
  }
}

class KingdomWarRewardSmallItem extends LadderMarker {}

export class KingDomWarRewardItem extends LadderRow<CountryStageConfVo> {
  constructor() {
    super(token(), new KingdomWarRewardSmallItem());
  }

  protected claim({ id }: CountryStageConfVo): void {
    // A stage has no rank of its own, so the manager's current one is added to the request.
    this.appDispatcher(EventName.REQUEST_KINGDOM_WAR_TOKEN_AWARD, { rankId: token().getRankId(), stageId: id });
  }

  protected advance(): void {
    advance();
  }
}

/** The page of the war token: its stages, and the button that buys the advanced token. */
export class KingdomWarRewardPanel extends BaseHallTabView {
  gTxtScore: Label;
  gBtnToken: SimpleButton;
  gBtnSeniorToken: SimpleButton;
  readonly gList: LumScroller;

  constructor() {
    super('skins.kingdomWarTokenPanelViewSkin', true);
    this.gList = this.addList(KingDomWarRewardItem, LIST_TOP);
    this.onTap(this.gBtnToken, advance);
    this.onTap(this.gBtnSeniorToken, () => Message.say(TEXT_ADVANCED));
  }

  override get surplusTime(): number {
    return token().getSurplusTime();
  }

  protected override get timeTextId(): number {
    return TEXT_TIME_LEFT;
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_KINGDOM_WAR_TOKEN_PANEL, this.updateView);
    this.updateView();
    // Done only here and not in `updateView`, so that a claim doesn't move the list under the
    // player. The list must be filled first.
    this.gList.scrollToIndex(token().getFristCanGetRewardItemOnRewardPage());
  }

  protected override onCoolTimeHandler(): void {
    super.onCoolTimeHandler();
    // The time left never goes below 0, so this test finds the end even if a tick comes late.
    if (!this.surplusTime) this.appDispatcher(EventName.CLOSE_KINGDOM_CELEBRATION_PANEL);
  }

  private updateView(): void {
    const { levels, points, isAdvanced } = token();
    this.gList.updateData(levels);
    this.gTxtScore.htmlText = LanguageUtil.getLanguage(TEXT_POINTS, points);
    // Just one of the two buttons is visible: the one that opens the offer, or the one that only
    // shows a message.
    this.gBtnToken.visible = !isAdvanced;
    this.gBtnSeniorToken.visible = isAdvanced;
  }
}
