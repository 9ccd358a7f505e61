/*
 * Holds four windows around the board. The ranking and the stage awards only supply data, which
 * their shared base windows turn into rows and refresh on the event named in the constructor. The
 * buff list and the floor awards work the other way round: a caller uses show(), which fills the
 * window, fits its size to the content and then opens it. All but the last read their state from
 * the manager.
 */
import type { Claim } from '#activity/shared/ClaimRow';
import { claimStateOf } from '#activity/shared/ClaimState';
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { AttConst } from '#hero/att/AttConst';
import { amountsOf } from '#items/prop/amounts';
import { RoleManager } from '#player/role/RoleManager';
import type { Ranking } from '#social/chart/RankBoard';
import { entryOf } from '#social/chart/RankedPlayerMsgVo';
import { RankRow } from '#social/chart/RankRow';
import { RankWindow } from '#social/chart/RankWindow';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import type { PropLike, PropRow } from '#ui/item/PropRow';
import { countDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { STAGE_AWARD_CODES } from '../stage/awardRows';
import { StageAwardItem, StageAwardWindow } from '../stage/StageAwardWindow';
import { HeroRiskController } from './HeroRiskController';
import { HeroRiskManager } from './HeroRiskManager';

const TEXT_FLOORS = 33353;
const TEXT_EMPTY = 33355;
const TEXT_NO_BUFFS = 33366;
const TEXT_COLON = 33368;
const TEXT_GOAL = 33373;
const TEXT_CLOSES = 43009;
const TEXT_PROGRESS = 7621107;
const SECONDS_SHOWN = { one: 5, more: 8 };
const EFFECT_SPARKLE = 5056;

/**
 * Taken off its class, so it runs without LanguageUtil as its this. It may therefore not use this
 * inside.
 */
const { getLanguage } = LanguageUtil;
const manager = () => HeroRiskManager.getInstance();

class HeroRiskRankItem extends RankRow {}

export class HeroRiskRankPanel extends RankWindow {
  constructor() {
    super(309, EventName.HERO_RISK_RANK_UPDATE, HeroRiskRankItem);
  }

  protected ranking(): Ranking {
    const { rankList, data } = manager();
    const entries = rankList?.map((row) =>
      entryOf(row, getLanguage(TEXT_PROGRESS, row.floor.value, row.subFloor.value)),
    );
    // A ranked player sees the floor in his entry, which may be from another day. Others see their present floor.
    const isRanked = entries?.some(({ playerId }) => playerId === RoleManager.selfPlayerVo.userId);
    // Made of the present floor and its number of finished fields: on floor 12 with 7 done, the
    // text gets 12 and 7. While no ranking has arrived nobody counts as ranked, so this value is
    // used then too.
    const ownValue = isRanked ? undefined : getLanguage(TEXT_PROGRESS, data?.id ?? 0, manager().getSubFloor());
    // Null and an empty list differ. Before the ranking arrives the entries are null and there is
    // no hint; an empty ranking is an array, which is truthy, so the hint for an empty list
    // appears.
    return [entries ?? null, { heading: getLanguage(TEXT_FLOORS), ownValue, hint: entries && getLanguage(TEXT_EMPTY) }];
  }
}

class HeroRiskStageAwardItem extends StageAwardItem {}

export class HeroRiskStageAwardPanel extends StageAwardWindow {
  constructor() {
    super(
      310,
      UrlManager.getHeroRiskImage('awardBg', 'jpg'),
      EventName.HERO_RISK_STAGE_AWARD_UPDATE,
      HeroRiskStageAwardItem,
    );
  }

  protected claims(): Claim[] {
    // The progress compares the kills with pass_num, but the state comes from what the server
    // reported. A full count alone doesn't make an award claimable.
    return manager()
      .getStageAwardList()
      .map((reward) => ({
        title: getLanguage(TEXT_GOAL, reward.pass_num),
        progress: [manager().killCount, reward.pass_num],
        awards: amountsOf(reward.award),
        state: claimStateOf(manager().receiveStateOf(reward.id), STAGE_AWARD_CODES),
        claim: () => HeroRiskController.getInstance().sendStageAwardGetCmd(reward),
        // Closes this window first and then opens the board, where the kills are made.
        go: () => {
          this.appDispatcher(EventName.CLOSE_HERO_RISK_STAGE_AWARD_PANEL);
          this.appDispatcher(EventName.OPEN_HERO_RISK_PANEL);
        },
      }));
  }
}

/** Lists the party's buffs. Any tap closes it. */
export class HeroRiskBuffTips extends PopPanel {
  gTxtBuffs: Label;

  constructor() {
    super('skins.heroRiskBuffTips', Frame.BARE);
    this.gBgMask.touchEnabled = true;
    this.onTap(this, this.onMaskTouchHandlder);
  }

  show(): void {
    // One line for each buff: name, colon, value in green. Without data or buffs the joined text
    // is empty, and the text for "no buffs" takes its place.
    const lines = (manager().data?.buffList ?? []).map(
      ({ type, value }) =>
        AttConst.getAttName(type.value) +
        getLanguage(TEXT_COLON) +
        AttConst.getAttValue(type.value, value, ColorUtil.GREEN_STR, 22, ''),
    );
    this.gTxtBuffs.htmlText = lines.join('\n') || getLanguage(TEXT_NO_BUFFS);
    // Measured after the text is set, since the height follows from it. A text 150 high gives 320,
    // and anything up to 90 gives the least height of 260.
    this.setSize(487, Math.max(90, this.gTxtBuffs.height) + 170);
    this.open();
  }
}

/** Shows the awards of a floor before the player goes on to the next one. */
export class HeroRiskAccAwardPanel extends PopPanel {
  gGroupAwards: Group;
  gAwards: PropRow;
  gBtnOk: SimpleButton;
  gTxtTime: Label;
  /**
   * Switched on and off with the window, so the loop doesn't go on behind a closed one. Its x of
   * 320 is half the width that show() sets.
   */
  private readonly gSparkle = new LoopingEffect(EFFECT_SPARKLE, (effect) => effect.showEffect(320, 10, this));

  constructor() {
    super('skins.heroRiskAccAwardPanel', Frame.BARE);
    this.onTap(this.gBtnOk, this.close);
  }

  override active(): void {
    super.active();
    this.gSparkle.shown = true;
  }

  override deActive(): void {
    super.deActive();
    this.gSparkle.shown = false;
  }

  show(awards: readonly PropLike[]): void {
    const { gAwards } = this;
    // A started line counts as a full one: 7 awards at 4 per line make 2 lines.
    const lines = Math.ceil(awards.length / gAwards.perLine);
    // The time to read grows with the content: 5 seconds for up to one award, 8 for more.
    const seconds = awards.length > 1 ? SECONDS_SHOWN.more : SECONDS_SHOWN.one;
    gAwards.show(awards);
    // The window is reused, so a scroll position from the last floor has to be undone.
    this.gGroupAwards.scrollV = 0;
    // The group gets the height of all lines, while the window below grows by two at most. With 3
    // lines of pitch 100 the group is 300 high and the window 470.
    this.gGroupAwards.height = lines * gAwards.pitchY;
    this.setSize(640, 270 + Math.min(lines, 2) * gAwards.pitchY);
    this.open();
    // Counts to a fixed moment on the client's clock and closes the window when it is reached. The
    // button merely does so sooner.
    countDown(
      this.gTxtTime,
      GameManager.getInstance().clientTime + seconds,
      (left) => getLanguage(TEXT_CLOSES, left),
      () => this.close(),
    );
  }
}
