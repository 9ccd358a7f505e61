/*
 * Shows the result of a ranked challenge: title, rank, both sides with their scores, and the
 * awards. `showChallenge` stores the challenge first, because the getters for win, grade and
 * replay all read it from there, and then fills the skin and presents the title. `showContent`
 * brings the awards and after them the buttons. `confirm` closes the view and, after a real win,
 * asks for the draw of a card. Subclasses may replace single steps such as `grade` or `showRank`.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_UNRANKED } from '#core/text/words';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import type { FightStatisticsRequest } from '#fight/data/events';
import type { FightVo } from '#fight/data/FightVo';
import type { AwardRow } from '#fight/result/show/AwardRow';
import { ResultPanel } from '#fight/result/show/ResultPanel';
import { FAIL_TITLES, gradeOf, WIN_TITLES } from '#fight/result/show/titles';
import { HeadGridVo } from '#ui/head/HeadGridVo';
import type { PropLike } from '#ui/item/PropRow';
import type { Label } from '#ui/text/Label';
import type { Combatant, Face } from './Combatant';
import type { PvpHead } from './PvpHead';

const TEXT_RANK = 58088;
const TEXT_OWN_REPLAY = 58053;
const TEXT_DEFENCE_REPLAY = 58054;

export interface Challenge {
  /** The two sides. Without them, only the title is shown. */
  readonly attacker?: Combatant;
  readonly defender?: Combatant;
  /** Whether the player is on the attacking side. */
  readonly isAttacker: boolean;
  /** The fights of the challenge. The first one tells whether this is a replay. */
  readonly fights: readonly FightVo[];
  readonly awards?: readonly PropLike[];
}

const headOf = ({ headPic, lv, vipLv, headFrame }: Face) =>
  Object.assign(new HeadGridVo(), { headId: headPic, level: lv, vipLevel: vipLv, headFrame });

/**
 * The change comes from `score`, even if players see another number. With score 1200, oldScore
 * 1185 and shownScore 900 the line reads 900 (+15), the part in brackets coloured. The result
 * holds markup, so it must go to `htmlText`.
 */
function scoreLine({ score, oldScore, shownScore = score }: Combatant): string {
  const change = score - oldScore;
  if (!change) return `${shownScore}`;
  const [colour, sign] = change > 0 ? [ColorUtil.GREEN_STR, '+'] : [ColorUtil.RED_STR, ''];
  return `${shownScore}<font color="${colour}">(${sign}${change})</font>`;
}

/** The result view for a ranked challenge, won or lost, from the point of view of the player's side. */
export class RankedResultView extends ResultPanel {
  gGroupRank: Group;
  gLblRank: Label;
  gImgArrow: Image;
  gLblRankChange: Label;
  gGroupPlayer: Group;
  gAttackerHeadGrid: PvpHead;
  gDefenderHeadGrid: PvpHead;
  gLblAttackerName: Label;
  gLblAttackerScore: Label;
  gLblDefenderName: Label;
  gLblDefenderScore: Label;
  gLblAwardGained?: Label;
  gAwards?: AwardRow;

  /**
   * An empty challenge, so that the getters work before `showChallenge` has run.
   */
  protected challenge: Challenge = { isAttacker: true, fights: [] };

  constructor(skinName = 'skins.fightArenaResult') {
    super(skinName, UrlManager.getFightAreaResultBg2());
  }

  /**
   * Without a fight this counts as no replay.
   */
  get isDisplay(): boolean {
    return this.challenge.fights[0]?.isFightReplay ?? false;
  }

  /**
   * The player's side needs more than half of the fights. Two of three win (4 > 3), but one of two
   * doesn't (2 > 2), and neither does an empty list.
   */
  get isWin(): boolean {
    return 2 * this.winCount > this.challenge.fights.length;
  }

  showChallenge(challenge: Challenge): this {
    this.challenge = challenge;
    const { attacker, defender, isAttacker, fights } = challenge;
    // Rank and players are shown only if both sides are known.
    this.gGroupRank.visible = this.gGroupPlayer.visible = !!attacker && !!defender;
    if (attacker && defender) {
      this.showRank(isAttacker ? attacker : defender);
      this.showSides(attacker, defender);
    }
    // This label and `gAwards` are optional, as a skin may lack them. The label is for replays and
    // says whether the player attacked or defended.
    if (this.gLblAwardGained) {
      this.gLblAwardGained.text = LanguageUtil.getLanguage(isAttacker ? TEXT_OWN_REPLAY : TEXT_DEFENCE_REPLAY);
      this.gLblAwardGained.visible = this.isDisplay;
    }
    this.present(fights[0] ?? null, { isWin: this.isWin, source: (this.isWin ? WIN_TITLES : FAIL_TITLES)[this.grade] });
    return this;
  }

  protected get winCount(): number {
    const { fights, isAttacker } = this.challenge;
    // A fight's `isWin` is true if the attacker won. For a defender this therefore counts the
    // fights that the attacker lost.
    return fights.filter(({ isWin }) => isWin === isAttacker).length;
  }

  /** How narrow the result was. This is the index of the title's picture. */
  protected get grade(): number {
    const [fight] = this.challenge.fights;
    if (!fight) return 0;
    return this.isWin ? gradeOf(fight.attDeadNum, fight.attTotalNum) : gradeOf(fight.defDeadNum, fight.defTotalNum);
  }

  protected showRank({ rank, oldRank }: Combatant): void {
    // A smaller rank is better, so going from 12 to 8 gives a rise of 4. If either rank is 0 there
    // is nothing to compare, and arrow and number stay empty.
    const rise = rank && oldRank ? oldRank - rank : 0;
    this.gLblRank.htmlText = LanguageUtil.getLanguage(TEXT_RANK, rank || LanguageUtil.getLanguage(TEXT_UNRANKED));
    this.showArrow(rise);
    // The number has no sign; the arrow and the colour tell the direction.
    this.gLblRankChange.text = rise ? `${Math.abs(rise)}` : '';
    this.gLblRankChange.textColor = rise > 0 ? ColorUtil.GREEN_NUM : ColorUtil.RED_NUM;
  }

  protected showArrow(rise: number): void {
    this.gImgArrow.visible = rise !== 0;
    this.gImgArrow.source = rise > 0 ? 'arena_json.arena_up_arrow_png' : 'arena_json.arena_down_arrow_png';
  }

  protected showSides(attacker: Combatant, defender: Combatant): void {
    this.gAttackerHeadGrid.show(attacker);
    this.gDefenderHeadGrid.show(defender);
    this.gLblAttackerName.text = attacker.playerName;
    this.gLblDefenderName.text = defender.playerName;
    this.gLblAttackerScore.htmlText = scoreLine(attacker);
    this.gLblDefenderScore.htmlText = scoreLine(defender);
  }

  protected showContent(): void {
    this.countdown.start();
    // The buttons wait until the awards have been shown. A replay earns nothing and gets its
    // buttons at once.
    if (this.gAwards && !this.isDisplay) this.gAwards.show(this.challenge.awards ?? [], () => this.showButtons());
    else this.showButtons();
  }

  protected override clear(): void {
    super.clear();
    this.gAwards?.clear();
  }

  /** Closing opens the mode's window. The draw of a card opens after that, so that it lies on top. */
  protected override confirm(): void {
    // A call while the view isn't up must not ask for another draw.
    if (!this.isPop) return;
    this.close();
    // Replays and lost challenges get no card.
    if (this.isWin && !this.isDisplay) this.appDispatcher(EventName.OPEN_FIGHT_DRAW_LOTTERY_PANEL);
  }

  protected override statisticsRequest(fightVo: FightVo): FightStatisticsRequest {
    const { attacker, defender } = this.challenge;
    // Without both sides there are no heads to pass on, so the request of the base class is used.
    if (!attacker || !defender) return super.statisticsRequest(fightVo);
    return { fightVo, attHeadVo: headOf(attacker), defHeadVo: headOf(defender) };
  }
}
