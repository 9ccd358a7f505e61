/*
 * Shows a contest's prize tiers, the player's place and the button to claim. Opening requests the
 * ranking, while the tiers and the prize state are read from CampaignTimeRankManager as they
 * stand. Ranking updates redraw the place, the tiers and the button; state updates redraw the
 * button and its tip alone. When the countdown ends, ranking and states are requested anew, which
 * can make the prize claimable without reopening the window.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { attempt } from '#core/wire/Attempt';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import { hangList } from '#ui/list/hangList';
import { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { countDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { CampaignHallVo } from '../hall/CampaignHallVo';
import { ROW_WIDTH } from '../shared/pageList';
import { RankAwardItemView } from '../shared/race/RankAwardItemView';
import { CampaignTimeRankController } from './CampaignTimeRankController';
import { CampaignTimeRankManager } from './CampaignTimeRankManager';
import { closingTime, periodText, timeLeftText } from './contest';
import { C_CAMPAIGN_TIME_RANK_AWARD } from './messages';
import { PrizeState } from './records';

const TITLE = 111;
const TEXT_OWN_PLACE = 66103;
const TEXT_UNRANKED = 66104;
const TEXT_WHEN_CLOSED = 66106;
const TEXT_WON_NOTHING = 66107;
const EFFECT_GLEAM = 4115;
const LIST = { x: 16, y: 346, height: 566, gap: 2 };

const contests = () => CampaignTimeRankManager.getInstance();
const controller = () => CampaignTimeRankController.getInstance();

class CampaignTimeRankPrizeItemView extends RankAwardItemView {
  constructor() {
    super(ROW_WIDTH);
  }
}

/** The window with the prizes for a contest's places, where the player claims his own. */
export class CampaignTimeRankPrizeView extends PopPanel {
  gImgBg: Image;
  gBtnRule: SimpleButton;
  gTxtPeriod: Label;
  gTxtTime: Label;
  gTxtOwnPlace: Label;
  gTxtTip: Label;
  gBtnRank: SimpleButton;
  gBtnGet: SimpleButton;
  gImgTaken: Image;
  readonly gList: LumScroller;
  private gGleam: LoopingEffect;
  private gContest: CampaignHallVo;

  constructor() {
    super('skins.CampaignTimeRankPrize', Frame.MAIN);
    this.setImgTitle(TITLE);
    this.gList = this.addChild(new LumScroller(CampaignTimeRankPrizeItemView, ROW_WIDTH, LIST.height, 0, LIST.gap));
    hangList(this.gList, LIST.x, LIST.y);
  }

  protected override configUI(): void {
    this.gGleam = new LoopingEffect(EFFECT_GLEAM, (effect) => {
      // The gleam is placed on the button itself and stretched unevenly to fit its shape.
      effect.showEffect(100, 34, this.gBtnGet);
      effect.scale.set(1.5, 1.26);
    });
    this.onTap(this.gBtnGet, this.onGetPrize);
    // The contest is read at the time of the tap, so the handlers, which are set up once, stay
    // right when the window is opened for another contest.
    this.onTap(this.gBtnRank, () => this.appDispatcher(EventName.OPEN_CAMPAIGN_TIME_RANk_LIST_PANEL, this.gContest));
    this.onTap(this.gBtnRule, () =>
      this.appDispatcher(EventName.TIPS_SHOW_RULES_PANEL, { id: 0, content: this.gContest.desc }),
    );
  }

  override open(contest: CampaignHallVo = this.gContest): void {
    // The contest is stored before super.open(), because active() and everything it calls read it.
    this.gContest = contest;
    super.open();
    controller().sendTimeRankListCMD(contest.id);
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_CAMPAIGN_TIME_RANk_PRIZE, this.showPrizeState);
    this.listen(EventName.UPDATE_CAMPAIGN_TIME_RANk_LIST, () => this.showOwnPlace(false));
    const { skinType } = this.gContest;
    this.gImgBg.loadByURL(UrlManager.getCampaignTimeRankListBgURL(skinType));
    this.gTxtPeriod.text = periodText(this.gContest);
    // showOwnPlace leaves this text alone until there is a ranking, so the place from a contest
    // shown earlier would otherwise remain.
    this.gTxtOwnPlace.text = '';
    countDown(this.gTxtTime, closingTime(this.gContest), timeLeftText, () => {
      // The prize goes by the final place, so the ranking has to come before the button can be tapped.
      controller().sendTimeRankListCMD(this.gContest.id);
      controller().sendTimeRankStateListCMD();
    });
    // Draws at once from what is stored, from the top of the list. Later ranking updates pass
    // false, so that they don't ask for a jump to the top.
    this.showOwnPlace(true);
  }

  override deActive(): void {
    super.deActive();
    // The looping effect is switched off with the window; showPrizeState turns it on again if the
    // prize is still ready.
    this.gGleam.shown = false;
  }

  private showOwnPlace(fromTop: boolean): void {
    const { id, serverType, subType } = this.gContest;
    const ranking = contests().getTimeRankListById(id);
    // 0 stands both for a missing ranking and for an unranked player. The text below tells them
    // apart, since it is written only if there is a ranking. For the tiers both mean the same:
    // place 0 marks none that starts at 1, whereas place 5 marks the tier from 4 to 10.
    const place = ranking?.selfRanking ?? 0;
    if (ranking)
      this.gTxtOwnPlace.htmlText = LanguageUtil.getLanguage(
        TEXT_OWN_PLACE,
        place || LanguageUtil.getLanguage(TEXT_UNRANKED),
      );
    const tiers = contests().getTimeRankPrizeConf(serverType, subType);
    this.gList.updateData(
      tiers.map((tier) => ({
        min: tier.min,
        max: tier.max,
        awards: tier.prize,
        isOwn: tier.min <= place && place <= tier.max,
      })),
      fromTop,
    );
    // The tip depends on the player's place, so a new ranking has to refresh the button part as
    // well.
    this.showPrizeState();
  }

  private showPrizeState(): void {
    const { id } = this.gContest;
    const state = contests().getTimeRankStatesById(id);
    // The server no longer lists this contest, or hasn't sent its state. There is nothing to
    // claim, so this window and the overview are both closed and the controls stay untouched.
    if (state === PrizeState.UNKNOWN) {
      controller().onCloseTimeRankPrizePanelHandler();
      controller().onCloseTimeRankPanelHandler();
      return;
    }
    const isReady = state === PrizeState.READY;
    // TAKEN swaps the button for the picture. In the other states the button stays visible, but
    // only READY enables it and gives it the mark and the gleam.
    this.gBtnGet.visible = state !== PrizeState.TAKEN;
    this.gBtnGet.enabled = isReady;
    this.gBtnGet.marked = isReady;
    this.gGleam.shown = isReady;
    this.gImgTaken.visible = state === PrizeState.TAKEN;
    this.gTxtTip.text = state === PrizeState.NONE ? this.tip() : '';
  }

  private tip(): string {
    const isOver = GameManager.getInstance().clientTime >= closingTime(this.gContest);
    // Compared with 0 exactly, so a ranking that hasn't arrived isn't taken for an unranked
    // player. Until it comes, the text is the one for a contest that is still to close, even after
    // closing time.
    const isUnranked = contests().getTimeRankListById(this.gContest.id)?.selfRanking === 0;
    return LanguageUtil.getLanguage(isOver && isUnranked ? TEXT_WON_NOTHING : TEXT_WHEN_CLOSED);
  }

  private onGetPrize(): void {
    const { gContest: contest } = this;
    const { id } = contest;
    // A tap that comes while nothing can be claimed is answered with the reason, and no command is
    // sent.
    if (!this.gBtnGet.enabled) {
      Message.show(this.tip());
      return;
    }
    // The claim counts as done when a state update shows this contest as TAKEN; updates in which
    // it is still READY don't complete it. Contest and id are held in local constants, so the
    // reward shown belongs to the claimed contest even if the window has moved on to another.
    // Without a matching tier the reward list is empty.
    attempt(C_CAMPAIGN_TIME_RANK_AWARD, { rankId: id })
      .until(EventName.UPDATE_CAMPAIGN_TIME_RANk_PRIZE, () => contests().getTimeRankStatesById(id) === PrizeState.TAKEN)
      .done(() => GetRewardTipsPanel.show(contests().ownPrize(contest)?.prize ?? []));
  }
}
