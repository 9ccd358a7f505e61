/*
 * Shows the recruiting page: tickets, wish item, next stage reward, gold recruits and the free
 * turn. It keeps no copy of these values; update events make it read them again from the manager.
 * Taps on the two recruit buttons go to `recruitPets`, while most others dispatch an event that
 * asks for a window.
 */
import { EventName } from '#core/bus/EventName';
import { PropShopType } from '#core/const/PropShopType';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import { BagManager } from '#items/bag/BagManager';
import { iconUrlOf } from '#items/prop/propOf';
import { PopTabView } from '#ui/base/PopTabView';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { RulesPanel } from '#ui/intro/RulesPanel';
import type { PropGrid } from '#ui/item/PropGrid';
import type { Label } from '#ui/text/Label';
import { showFreeTurn } from '../../party/freeTurn';
import type { SummonButton } from '../../party/SummonButton';
import { PetRecruitManager } from './PetRecruitManager';
import { recruitPets } from './recruitPets';

const TEXT_STAGE = 14377;
const TEXT_GOLD_TIMES = 14378;
const TEXT_WISH_RATE = 14376;
const TEXT_RULES = 7611040;

export class PetRecruitTabView extends PopTabView {
  gImgBg: Image;
  gImgTicket: Image;
  gTxtTickets: Label;
  gBtnAddTicket: SimpleButton;
  gBtnRules: SimpleButton;
  gBtnOdds: SimpleButton;
  gGroupWish: Group;
  gWish: PropGrid;
  gTxtWishRate: Label;
  gStageReward: PropGrid;
  gTxtStage: Label;
  gBarStage: ProgressBar;
  gBtnStage: SimpleButton;
  gTxtFreeTime: Label;
  gTxtGoldTimes: Label;
  gBtnOne: SummonButton;
  gBtnTen: SummonButton;
  private readonly recruit = PetRecruitManager.getInstance();

  constructor() {
    super('skins.petRecruitTabView');
    // Read once, for the icon, both prices and the ticket shop. The config row must be loaded
    // before the page is built, or these would use the default object's item id.
    const { costItemId: tid } = this.recruit.config;
    this.gImgBg.loadByURL(UrlManager.getPetRecruitBg());
    this.gImgTicket.loadByURL(iconUrlOf(tid));
    this.gTxtWishRate.htmlText = LanguageUtil.getLanguage(TEXT_WISH_RATE);
    this.gBtnOne.showCost({ tid, count: 1 });
    this.gBtnTen.showCost({ tid, count: 10 });
    // The button itself checks nothing. `recruitPets` decides between tickets, the free turn and
    // gold.
    this.onTap(this.gBtnOne, () => recruitPets(1));
    this.onTap(this.gBtnTen, () => recruitPets(10));
    this.onTap(this.gGroupWish, () => this.appDispatcher(EventName.OPEN_PET_RECRUIT_CHOOSE_WISH_ITEM_PANEL));
    this.onTap(this.gBtnOdds, () => this.appDispatcher(EventName.OPEN_PET_RECRUIT_REWARD_PREVIEW_PANEL));
    this.onTap(this.gBtnStage, () => this.appDispatcher(EventName.OPEN_PET_RECRUIT_STAGE_REWARD_PANEL));
    this.onTap(this.gBtnRules, () => RulesPanel.getInstance().show(LanguageUtil.getLanguage(TEXT_RULES)));
    this.onTap(this.gBtnAddTicket, () =>
      this.appDispatcher(EventName.OPEN_BUY_VIEW_BY_ID, { id: tid, type: PropShopType.FAST_BUY }),
    );
  }

  override active(): void {
    super.active();
    // Each of these events can change something that `updateView` draws, so they share one full
    // redraw.
    for (const news of [
      EventName.PET_RECRUIT_INFO_UPDATE,
      EventName.PET_RECRUIT_RETURN,
      EventName.PET_RECRUIT_GET_STAGE_REWARD_UPDATE,
      EventName.PET_RECRUIT_WISH_ITEM_ID_CHANGE,
    ])
      this.listen(news, this.updateView);
    // The bag is a separate source of events. A change there affects just the ticket count, so the
    // rest isn't redrawn.
    this.listen(BagManager.getInstance(), BagManager.UPDATE, this.updateTickets);
    // Catches up with changes that came while the page wasn't active.
    this.updateView();
  }

  override deActive(): void {
    super.deActive();
    // Both cells are filled again by `updateView` at the next activation.
    this.gWish.reset();
    this.gStageReward.reset();
  }

  /** Removes the page from the stage. If it were only hidden, its carousel would keep turning. */
  override hide(): void {
    this.removeFromParent();
  }

  private updateView(): void {
    const { recruit } = this;
    // Shows the first reward of the stage and ignores further ones. If the stage has none,
    // `reward` is undefined and the cell gets tid 0.
    const [reward] = recruit.getNextStageVo().rewardList;
    // Comes from the same stage as the reward above, so the picture and the target belong
    // together.
    const target = recruit.getStageRewardFinishCount();
    this.gStageReward.setData(reward?.tid ?? 0, reward?.count);
    // Marks the button if any stage can be claimed, even one that isn't shown here.
    this.gBtnStage.marked = recruit.hasStageReward;
    this.gTxtStage.text = LanguageUtil.getLanguage(TEXT_STAGE, `${recruit.todayTimes}/${target}`);
    // Without stages the target is 0, and the bar gets a maximum of 1 instead of an empty range.
    // With 3 recruits and a target of 10, the text says 3/10 and the bar runs to 10.
    this.gBarStage.maximum = Math.max(1, target);
    this.gBarStage.value = recruit.todayTimes;
    this.gTxtGoldTimes.text = LanguageUtil.getLanguage(
      TEXT_GOLD_TIMES,
      `${recruit.goldTimes}/${recruit.config.maxGoldTimes}`,
    );
    this.gWish.setData(recruit.wishItemId);
    this.updateTickets();
    // The free turn belongs to the single recruit alone, in line with the check in `recruitPets`.
    showFreeTurn(this.gBtnOne, this.gTxtFreeTime, recruit.freeTime);
  }

  private updateTickets(): void {
    this.gTxtTickets.text = MoneyUtil.formatMoney(this.recruit.tickets);
  }
}
