/*
 * Draws the activity page of the timed summon: the favourite hero, the tickets, the progress
 * towards the next stage, and the buttons that summon or open other windows. The page keeps no
 * figures of its own but reads them from LimitedTimeSummonManager, and redraws when the manager or
 * the bag reports a change. updateView redraws everything, while a claimed reward or a change in
 * the bag redraws just its own part. Summons go out through the functions in summoning, and their
 * answers come back as events of the manager.
 */
import { EventName } from '#core/bus/EventName';
import { ColorType } from '#core/color/ColorType';
import { ColorUtil } from '#core/color/ColorUtil';
import { param } from '#core/config/param';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import { HeroUtil } from '#hero/own/HeroUtil';
import { showFreeTurn } from '#hero/party/freeTurn';
import type { SummonButton } from '#hero/party/SummonButton';
import { BagManager } from '#items/bag/BagManager';
import { iconUrlOf, sampleOf } from '#items/prop/propOf';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropGrid } from '#ui/item/PropGrid';
import { Message } from '#ui/message/Message';
import { RedTipsHelp } from '#ui/redTip/RedTipsHelp';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { OperateActivityBaseView } from '../operate/OperateActivityBaseView';
import { OperateActivityManager } from '../operate/OperateActivityManager';
import { LimitedTimeSummonManager } from './LimitedTimeSummonManager';
import { TimedSummonParam } from './messages';
import { showHeroDetails } from './showHeroDetails';
import { sendSummon, summonForTickets } from './summoning';

const TEXT_BOUGHT = 1000812;
const TEXT_TICKETS = 1000434;
const TEXT_SURE = 1000435;
const TEXT_STAGE = 1000436;
const TEXT_NO_STORE = 1000196;
/** The place of the stage button's red dot. */
const DOT = { x: 310, y: -6 };
const { LIMIT_TIME_STORE } = OPERATE_ACTIVITY_TYPE;

const { getLanguage } = LanguageUtil;
const manager = () => LimitedTimeSummonManager.getInstance();

export class LimitedTimeSummonPanel extends OperateActivityBaseView {
  gImgHero: Image;
  gImgHeroName: Image;
  gImgCamp: Image;
  gImgAptitudeGrade: Image;
  gBtnReward: SimpleButton;
  gBtnChangeHero: SimpleButton;
  gBtnAllHero: SimpleButton;
  gBtnJumpStore: SimpleButton;
  gTxtDes: Label;
  gGroupSummonDes: Group;
  gImgTicket: Image;
  gTxtSummonCount2: Label;
  gLabLimit: Label;
  gGroupRewardShow: Group;
  gReward: PropGrid;
  gTxtStageDes: Label;
  gImgProgress: ProgressBar;
  gTxtFreeTime: Label;
  gBtnSummonOne: SummonButton;
  gBtnSummonTen: SummonButton;
  /**
   * Created in configUI, which therefore has to run before updateStage.
   */
  private gDots: RedTipsHelp;

  constructor() {
    super('limitedTimeSummonHeroView');
  }

  protected override configUI(): void {
    // The ticket's item id comes from a system parameter, so the icon, both costs and the tip
    // refer to the same item.
    const tid = param(TimedSummonParam.TICKET);
    this.gDots = new RedTipsHelp();
    this.gImgBg?.loadByURL(UrlManager.getLimitedTimeSummonBg());
    this.gImgTicket.loadByURL(iconUrlOf(tid));
    this.gBtnSummonOne.showCost({ tid, count: 1 });
    this.gBtnSummonTen.showCost({ tid, count: 10 });
    // The single summon has its own handler because it can be free; ten summons go straight to the
    // check of the tickets.
    this.onTap(this.gBtnSummonOne, this.summonOnce);
    this.onTap(this.gBtnSummonTen, () => summonForTickets(10));
    this.onTap(this.gBtnAllHero, () => showHeroDetails(manager().favoriteHeroId));
    this.onTap(this.gBtnJumpStore, this.goToStore);
    // The count is read at the tap, so the tip shows the tickets held at that moment.
    this.onTap(this.gGroupSummonDes, () =>
      this.appDispatcher(EventName.TIPS_SHOW_GOODS_TIPS_BY_VO, sampleOf(tid, { count: manager().tickets })),
    );
    this.onTap(this.gBtnReward, () => PopPanelManager.creatPanel('limitedtimesummon.LimitedTimeHeroPoolPanel', true));
    this.onTap(this.gBtnChangeHero, () =>
      PopPanelManager.creatPanel('limitedtimesummon.LimitedTimeSummonChangeHeroPanel', true),
    );
    this.onTap(this.gGroupRewardShow, () =>
      PopPanelManager.creatPanel('limitedtimesummon.LimitedTimeSummonRewardPanel', true),
    );
  }

  override active(): void {
    super.active();
    const { LIMITED_SUMMON_UPDATE_VIEW, LIMITED_SUMMON_UPDATE_REWARD_VIEW } = LimitedTimeSummonManager;
    this.listenPerFrame(manager(), LIMITED_SUMMON_UPDATE_VIEW, this.updateView);
    // A claim changes the state of a stage but neither the favourite nor the counters, so
    // redrawing the stage is enough.
    this.listenPerFrame(manager(), LIMITED_SUMMON_UPDATE_REWARD_VIEW, this.updateStage);
    // The tickets are counted from the bag, so their label has to follow the bag as well as the
    // manager.
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.updateTickets);
  }

  protected override updateView(): void {
    const { remindTimes, freeTime, leftTimes } = manager();
    const limit = param(TimedSummonParam.GOLD_LIMIT);
    const remaining = HtmlUtil.color(remindTimes, ColorUtil.getPropColorStr(ColorType.GREEN));
    // Shows how many tickets gold has replaced, out of the limit. With a limit of 60 and 57 left,
    // it reads 3/60.
    this.gLabLimit.text = getLanguage(TEXT_BOUGHT, `${limit - leftTimes}/${limit}`);
    // The number carries its colour as markup, so it has to go into htmlText and not into text.
    this.gTxtDes.htmlText = getLanguage(TEXT_SURE, remaining);
    this.showFavourite();
    this.updateStage();
    this.updateTickets();
    showFreeTurn(this.gBtnSummonOne, this.gTxtFreeTime, freeTime);
  }

  private showFavourite(): void {
    const { favoriteHeroVo: hero } = manager();
    // If the table has no row for the favourite, the pictures stay as they were.
    if (!hero) return;
    this.gImgHero.loadByURL(UrlManager.getHeroTransParentImageUrl(hero.headpic));
    this.gImgHeroName.loadByURL(UrlManager.getHeroNameImgUrl(hero.headpic, hero.quality));
    this.gImgCamp.source = `hero_json.hero_bigCampIcon_${hero.belongCamp}_png`;
    this.gImgAptitudeGrade.source = HeroUtil.getHeroTotalAptitudeGradeUrlByQuality(hero.quality);
  }

  /**
   * Shows the first stage whose condition is above the summons made. With 11 summons and stages at
   * 10 and 30, the label and the bar get 11 and 30. Once the last stage is reached, it remains the
   * target, so times can then be higher than target.
   */
  private updateStage(): void {
    const { times, nextStage } = manager();
    const target = manager().getStageRewardFinishCount();
    // The grid has room for one item, so it shows the stage's first reward; without a stage or a
    // reward it gets the id 0.
    const [reward] = nextStage?.rewardList ?? [];
    this.gReward.setData(reward?.tid ?? 0, reward?.count);
    // The dot stands for a claimable reward of any stage, not just of the one shown here, which is
    // often still out of reach.
    if (manager().isShowStageBubble()) this.gDots.showTipIcon(this.gGroupRewardShow, DOT.x, DOT.y);
    else this.gDots.hideTipIcon(this.gGroupRewardShow);
    this.gTxtStageDes.text = getLanguage(TEXT_STAGE, times, target);
    // Without stages the target is 0, which would leave the bar without a range, so the maximum is
    // at least 1.
    this.gImgProgress.maximum = Math.max(1, target);
    this.gImgProgress.value = times;
  }

  private updateTickets(): void {
    this.gTxtSummonCount2.text = getLanguage(TEXT_TICKETS, manager().tickets);
  }

  /**
   * A free summon goes out without a look at the tickets, so it works with none in the bag and
   * offers no gold. It counts as free from the very second that freeTime names.
   */
  private summonOnce(): void {
    if (manager().isFreeSummon()) sendSummon(1);
    else summonForTickets(1);
  }

  private goToStore(): void {
    // The store is an activity of its own and may be closed while this page is open, so the player
    // gets a notice in that case.
    if (OperateActivityManager.getInstance().isCanShowActivityByType(LIMIT_TIME_STORE))
      this.appDispatcher(EventName.SELECT_DEFAULT_OR_NEWYEAR_PANEL, LIMIT_TIME_STORE);
    else Message.say(TEXT_NO_STORE);
  }
}
