/*
 * Shows the rewards of the current summon cycle, with the cycle's number in the tip and a row for
 * each reward. The data comes from `CallGiftManager`, and the page is redrawn on
 * `CALL_GIFT_UPDATE`, so a claimed row changes when the server's progress arrives. A row lets the
 * player claim or go to the tavern; going there sets a flag in the manager that later leads him
 * back.
 */
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { attempt } from '#core/wire/Attempt';
import { mayUse } from '#guide/functionOpen/mayUse';
import { HeroPartyPanelTab } from '#hero/party/summons';
import type { LumScroller } from '#ui/list/LumScroller';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { OperateActivityBaseView } from '../operate/OperateActivityBaseView';
import { type Claim, ClaimRow } from '../shared/ClaimRow';
import { CallGiftManager, type CallGiftVo } from './CallGiftManager';
import { C_CALL_GIFT_GET, M_CALL_GIFT_GET } from './messages';

const TEXT_CYCLE = 66136;
const TEXT_RULES = 66210;

const gifts = () => CallGiftManager.getInstance();

export class CallGiftItem extends ClaimRow<CallGiftVo> {
  protected describe({ id, desc, awardList, status, needNum }: CallGiftVo): Claim {
    // The total runs on through all cycles, so what the previous cycle took is subtracted. If that
    // was 10 and this reward takes 20, then 12 summons are shown as 2 of 10.
    const { callGiftTotalCount, gMaxCount } = gifts();
    return {
      title: desc,
      awards: awardList,
      state: status,
      progress: [callGiftTotalCount - gMaxCount, needNum - gMaxCount],
      // The id is compared so that the answer to another row's claim doesn't end this attempt.
      claim: () => attempt(C_CALL_GIFT_GET, { id }).until(M_CALL_GIFT_GET, (answer) => answer.id.value === id),
      go: () => this.goToCalls(),
    };
  }

  private goToCalls(): void {
    // Comes first, so that a player who may not use the camps keeps the page open and leaves no
    // flag behind.
    if (!mayUse(SystemIconID.CAMP_CALL)) return;
    // `leaveTavern` reads and resets this when the tavern is closed.
    gifts().isGoToCallPanel = true;
    this.appDispatcher(EventName.CLOSE_OPERATE_ACTIVITY_PANEL, 1);
    this.appDispatcher(EventName.OPEN_HEROPARTY_PANEL, HeroPartyPanelTab.CAMPCALL_TAB);
  }
}

export class CallGiftView extends OperateActivityBaseView {
  gList: LumScroller;

  constructor() {
    super('operateActivityBaseView2');
  }

  protected override get bannerUrl(): string {
    // The event's own banner stands in when the base class has no address for one.
    return super.bannerUrl || UrlManager.getOperateActivityBanner(OPERATE_ACTIVITY_TYPE.CALL_GIFT);
  }

  protected override get rules(): string {
    return LanguageUtil.getLanguage(TEXT_RULES);
  }

  protected override configUI(): void {
    this.gList = this.addList(CallGiftItem);
  }

  override active(): void {
    super.active();
    this.listen(EventName.CALL_GIFT_UPDATE, this.updateView);
  }

  protected override updateView(): void {
    // `itemList` is already in display order, so the rows are passed on as they are.
    const { gCurrentCycle, gTotalCycle, itemList } = gifts();
    this.setTipContent(LanguageUtil.getLanguage(TEXT_CYCLE, `${gCurrentCycle}/${gTotalCycle}`));
    this.gList.updateData(itemList);
  }
}
