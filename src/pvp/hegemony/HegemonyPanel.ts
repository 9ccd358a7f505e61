/*
 * Shows the ranking, the player's own row, a countdown and the buttons to the mode's other
 * windows. Activation first draws what the manager already knows and then asks for the ranking and
 * fresh data, whose arrival redraws the parts concerned. The challenge, defence and log windows
 * open only while the period runs, but the awards, shop and help are not tied to it.
 */
import { EventName } from '#core/bus/EventName';
import { PropShopType } from '#core/const/PropShopType';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_NOT_OPEN_YET, TEXT_SCORE } from '#core/text/words';
import type { Group } from '#engine/layout/Group';
import { cityLevel } from '#maincity/level/cityLevel';
import { RoleMsgManager } from '#player/looks/RoleMsgManager';
import { RoleManager } from '#player/role/RoleManager';
import { ChartManager } from '#social/chart/ChartManager';
import { ChartRankTabIndex } from '#social/chart/messages';
import type { RankEntry } from '#social/chart/RankEntry';
import { RankRow } from '#social/chart/RankRow';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import { countDown, stopCountDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import { BeautyTipsManager } from '#ui/tips/BeautyTipsManager';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { nameWithServer } from '../shared/Combatant';
import { teamPower } from '../shared/teamPower';
import { hegemony } from './HegemonyManager';
import { MERGED_FLAGS } from './records';
import { TEXT_FIGHT } from './texts';

const TITLE = 278;
const HELP = 1029;
const TEXT_BEGINS_IN = 32442;
const TEXT_ENDS_IN = 32443;
const TEXT_NOBODY = 33285;
/**
 * This is added to the VIP level when `isShowVIP` is 1, so one number carries both: level 5
 * becomes 105, and with 0 it stays 5.
 */
const VIP_HIDDEN = 100;

const text = LanguageUtil.getLanguage;

class HegemonyRankItem extends RankRow {
  protected override showCard(): void {
    const { playerId } = this.data;
    // A row without a player id has nobody to show, so its tap does nothing.
    if (playerId) this.appDispatcher(EventName.OPEN_HEGEMONY_PLAYER_INFO_PANEL, playerId);
  }
}

/** The mode's main window, with the ranking and buttons for everything else. */
export class HegemonyPanel extends PopPanel {
  gTxtCountdown: Label;
  gGroupRank: Group;
  gGroupMyRank: Group;
  gBtnBattle: SimpleButton;
  gBtnEmbattle: SimpleButton;
  gBtnRecord: SimpleButton;
  gBtnAward: SimpleButton;
  gBtnShop: SimpleButton;
  gBtnDesc: Image;
  private gList: LumScroller;
  private gOwnRow: HegemonyRankItem;

  constructor() {
    super('skins.hegemonyPanel', Frame.MAIN);
    this.setImgTitle(TITLE);
  }

  protected override configUI(): void {
    const { width, height } = this.gGroupRank;
    this.gList = this.gGroupRank.addChild(new LumScroller(HegemonyRankItem, width, height, 0, 6));
    this.gList.anchors = { top: 0, bottom: 0 };
    // The player's own row sits in a group outside the list, so it stays in view while the ranking
    // scrolls.
    this.gOwnRow = this.gGroupMyRank.addChild(new HegemonyRankItem());
    this.onTap(this.gBtnBattle, () => this.openInPeriod(EventName.OPEN_HEGEMONY_CHALLENGE_PANEL));
    this.onTap(this.gBtnEmbattle, () => this.openInPeriod(EventName.OPEN_HEGEMONY_DEFENCE_TEAM_PANEL));
    this.onTap(this.gBtnRecord, () => this.openInPeriod(EventName.OPEN_HEGEMONY_LOG_PANEL));
    this.onTap(this.gBtnAward, () => this.appDispatcher(EventName.OPEN_HEGEMONY_RANK_REWARD_PANEL));
    this.onTap(this.gBtnShop, () => this.appDispatcher(EventName.OPEN_PROPSHOP_VIEW, PropShopType.HEGEMONY));
    this.onTap(this.gBtnDesc, () => this.appDispatcher(EventName.OPEN_HELP_CENTER, HELP));
  }

  override active(): void {
    super.active();
    // The listeners are set before the requests below are sent, so their answers can't be missed.
    this.listen(EventName.HEGEMONY_MSG_VO_UPDATE, this.updateState);
    // The dot is updated at the end of the frame. By then an open log has marked the new entries as read.
    this.listenPerFrame(EventName.HEGEMONY_FIGHT_LOG_UPDATE, this.updateBubble);
    this.listen(ChartManager.getInstance(), ChartManager.UPDATE, this.updateRank);
    // This takes away the mode's red dot and, on the first opening, makes the city building check
    // its own.
    hegemony().isOpenHegemony = true;
    this.updateState();
    this.appDispatcher(EventName.SEND_HEGEMONY_RANK_VO_CMD);
    this.appDispatcher(EventName.SEND_HEGEMONY_VO_CMD);
  }

  private openInPeriod(event: `OPEN_HEGEMONY_${'CHALLENGE' | 'DEFENCE_TEAM' | 'LOG'}_PANEL`): void {
    // The period is checked at the tap, since it may have begun or ended while this window was
    // open.
    if (hegemony().isActivityOpen) this.appDispatcher(event);
    else Message.say(TEXT_NOT_OPEN_YET);
  }

  private updateState(): void {
    this.updateTime();
    this.updateBubble();
    this.updateMyRank();
  }

  private updateBubble(): void {
    // Outside the period the log button stays unmarked even if there are new attacks, as the log
    // can't be opened then.
    this.gBtnRecord.marked = hegemony().isActivityOpen && hegemony().checkHasNewLog();
  }

  private updateTime(): void {
    const { startTime, endTime } = hegemony();
    const now = GameManager.getInstance().clientTime;
    // This method runs again at each data update, so the countdown from the last run has to stop
    // before it can write over the new text.
    stopCountDown(this.gTxtCountdown);
    // A start of 0 means that no period is known, and such a period is shown like one that has
    // ended.
    if (!startTime || now >= endTime) {
      this.gTxtCountdown.htmlText = text(TEXT_NOT_OPEN_YET);
      return;
    }
    // Before the start it counts to the start, and after that to the end. For a period from 1000
    // to 2000, a time of 900 leaves 100 until it begins and 1500 leaves 500 until it ends.
    const [textId, end] = now < startTime ? [TEXT_BEGINS_IN, startTime] : [TEXT_ENDS_IN, endTime];
    const write = (left: number) => text(textId, TimeUtil.getTimeStrBySecond8(left));
    // When the count runs out, the method runs again and moves on to the end of the period or to
    // the closed text.
    countDown(this.gTxtCountdown, end, write, () => this.updateTime());
  }

  private updateRank(): void {
    const rows = ChartManager.getInstance().getChartList(ChartRankTabIndex.HEGEMONY) ?? [];
    // Places count from 1, so the row at index 0 gets place 1. The name and camp style come after
    // the spread because they must replace any that `toEntry` gives.
    const entries = rows.map(
      (row, at): RankEntry => ({
        ...row.toEntry(at + 1, text(TEXT_SCORE, row.value_1), text(TEXT_FIGHT, row.value_2)),
        name: nameWithServer(row.userid, row.name),
        campStyle: MERGED_FLAGS,
      }),
    );
    this.gList.updateData(entries, true);
    BeautyTipsManager.showIfNone(this, rows.length, TEXT_NOBODY, 159, 330);
  }

  private updateMyRank(): void {
    // Until the first data arrives the own row shows zeros, and `updateState` fills it again
    // afterwards.
    const { myRank = 0, myScore = 0, fight = 0 } = hegemony().hegemonyVo ?? {};
    const self = RoleManager.selfPlayerVo;
    // The row is built from the player's own data and not from the ranking, so he has one even if
    // the list doesn't include him.
    this.gOwnRow.data = {
      place: myRank,
      playerId: self.userId,
      name: self.name,
      value: text(TEXT_SCORE, myScore),
      note: text(TEXT_FIGHT, teamPower(fight)),
      headId: self.sexResId,
      headFrameId: RoleMsgManager.getInstance().getUseFrameId(),
      vipLevel: self.vipLevel + VIP_HIDDEN * self.isShowVIP,
      level: cityLevel(),
      camp: self.campid,
      campStyle: MERGED_FLAGS,
    };
  }
}
