/*
 * Builds a panel with two tabs of royal battle awards, one for battles joined and one for the
 * camp's score. Both pages share a view that lists awards from the manager, and both row types
 * turn an award into a Claim with its progress, state and actions. Claiming only sends a request;
 * UPDATE_ROYAL_AWARD_VIEW makes the page reread its list and the panel recheck its tab marks.
 */
import { type Claim, ClaimRow } from '#activity/shared/ClaimRow';
import { claimStateOf } from '#activity/shared/ClaimState';
import { pageList } from '#activity/shared/pageList';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { CellSource } from '#engine/list/List';
import { PopTabView } from '#ui/base/PopTabView';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { showActivityTime } from './activityTime';
import { RoyalBattleManager } from './RoyalBattleManager';
import { RoyalAwardState, type RoyalCountryAwardVo, type RoyalPersonAwardVo } from './royalAwards';
import { TEXT_NOT_RUNNING } from './texts';

/**
 * Taken out of its class, the function is called here without a `this`, so it must not come to
 * depend on one.
 */
const { getLanguage } = LanguageUtil;
const TAB_TEXTS = [1000800, 1000801];
const TEXT_SCORE = 1000802;
const TEXT_BATTLES = 1000803;
const TEXT_RULES = 1000804;
const TEXT_CLAIM = 65301;
const CODES = [RoyalAwardState.UNEARNED, RoyalAwardState.DUE, RoyalAwardState.TAKEN] as const;

/**
 * The manager is looked up at each call, so loading this module doesn't create it.
 */
const royal = () => RoyalBattleManager.getInstance();
/**
 * The goal goes in twice, as the text's own argument and in the coloured progress: 3 of 5 battles
 * adds "(3/5)".
 */
const goalText = (text: number, have: number, need: number) =>
  getLanguage(text, need, HtmlUtil.color(`(${have}/${need})`, '#e0e088'));

/**
 * This function belongs to no view, so it sends through the global dispatcher. Outside the
 * battle's running time, the player gets a message instead of the panel.
 */
function goToBattle(): void {
  if (royal().isStartRoyalBattle()) GameDispatcher.send(EventName.OPEN_ROYAL_FIGHT_PANEL);
  else Message.say(TEXT_NOT_RUNNING);
}

abstract class RoyalAwardItemView<Award extends RoyalPersonAwardVo | RoyalCountryAwardVo> extends ClaimRow<Award> {
  constructor() {
    super();
    this.gBtnGet.textId = TEXT_CLAIM;
  }

  /**
   * Rows differ in their title and their request, so they pass in those two. The awards, the state
   * and the way to the battle are the same for both kinds.
   */
  protected claimOf({ awardList, state }: Award, title: string, claim: () => void): Claim {
    return { title, awards: awardList, state: claimStateOf(state, CODES), claim, go: goToBattle };
  }
}

class RoyalPersonAwardItemView extends RoyalAwardItemView<RoyalPersonAwardVo> {
  protected describe(award: RoyalPersonAwardVo): Claim {
    return this.claimOf(award, goalText(TEXT_BATTLES, award.joinTimes, award.needTimes), () =>
      this.appDispatcher(EventName.REQUEST_ROYAL_PERSON_AWARD, { id: award.id }),
    );
  }
}

class RoyalCountryAwardItemView extends RoyalAwardItemView<RoyalCountryAwardVo> {
  protected describe(award: RoyalCountryAwardVo): Claim {
    return this.claimOf(award, goalText(TEXT_SCORE, award.score, award.needScore), () =>
      this.appDispatcher(EventName.REQUEST_ROYAL_COUNTY_AWARD, { id: award.id }),
    );
  }
}

/**
 * The award source comes in as a function, not a list, so each update asks the manager again
 * instead of showing what was there at construction.
 */
abstract class RoyalAwardView extends PopTabView {
  gImgBg: Image;
  gTxtTime: Label;
  gBtnRules: SimpleButton;
  private readonly gList: LumScroller;

  constructor(
    Row: CellSource,
    private readonly awards: () => readonly object[],
  ) {
    super('skins.reachAwardPanelSkin');
    this.gImgBg.loadByURL(UrlManager.getRoyalReachAwardBg());
    this.gList = this.addChild(pageList(Row, 314, 1040));
    this.onTap(this.gBtnRules, () => this.appDispatcher(EventName.TIPS_SHOW_RULES_PANEL, { id: TEXT_RULES }));
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_ROYAL_AWARD_VIEW, () => this.gList.updateData(this.awards()));
    this.listen(EventName.WAR_ACTIVITY_UPDATE, () => showActivityTime(this.gTxtTime));
    // The events report only later changes, so the list and the time are also filled once here,
    // each time the page becomes active.
    this.gList.updateData(this.awards(), true);
    showActivityTime(this.gTxtTime);
  }
}

/**
 * The subclasses fix the row type and the award source, which leaves a constructor without
 * arguments for the panel's list of classes.
 */
class PersonRoyalAwardView extends RoyalAwardView {
  constructor() {
    super(RoyalPersonAwardItemView, () => royal().getPersonAwardList());
  }
}

class CountryRoyalAwardView extends RoyalAwardView {
  constructor() {
    super(RoyalCountryAwardItemView, () => royal().getCountryAwardList());
  }
}

/** The awards for battles joined, and for the camp's score. */
export class ReachAwardPanel extends PopTabPanel {
  constructor() {
    super('', Frame.MAIN_RISING);
    this.setImgTitle(376);
  }

  protected override initClasss(): void {
    // The order must match TAB_TEXTS and the indices in checkTabBubble: 0 is the personal page, 1
    // the country's. Swapping one alone would put a title or mark on the wrong tab.
    this.gClass = [PersonRoyalAwardView, CountryRoyalAwardView];
  }

  protected override initTabDatas(): void {
    this.makeTabs(TAB_TEXTS);
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_ROYAL_AWARD_VIEW, this.checkTabBubble);
    this.checkTabBubble();
  }

  /**
   * Both marks are set from the manager's current state every time, so a tab loses its mark once
   * none of its awards is due.
   */
  private checkTabBubble(): void {
    this.markTab(0, royal().personAwards.hasDue);
    this.markTab(1, royal().countryAwards.hasDue);
  }
}
