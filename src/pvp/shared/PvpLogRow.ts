/*
 * Draws a row of a challenge log: the opponent, the result, the change of the player's score and
 * buttons for a replay and a revenge. A mode supplies `describe`, which turns its record into a
 * `LogLine`, and the rest works on that line alone. Drawing and each tap call `describe` afresh,
 * the taps with the touched record, so it should be cheap and free of side effects.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { LiveRow } from '#ui/base/LiveRow';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import type { Combatant, Face } from './Combatant';
import { ChallengePrice } from './challengePrice';
import type { PvpHead } from './PvpHead';

/**
 * Index 0 is the text for a lost challenge, index 1 for a won one. `drawRow` picks by
 * `Number(hasWon)`, so the order matters here and in `DEFENCE_TEXTS`.
 */
const ATTACK_TEXTS = [58084, 58083];
const DEFENCE_TEXTS = [58086, 58085];
const TEXT_SAME_SCORE = 58093;

/** What a row shows of a logged challenge. */
export interface LogLine {
  readonly time: number;
  /** Whether the player's side attacked. */
  readonly isAttacker: boolean;
  /** Whether the attacker won. */
  readonly isSuccess: boolean;
  readonly own: Pick<Combatant, 'score' | 'oldScore'>;
  readonly other: Face & Pick<Combatant, 'playerName'>;
  readonly replay: () => void;
  /** Runs when the player taps the opponent's head. */
  readonly look?: () => void;
  /** What the button for a revenge does; without this the row has no such button. */
  readonly revenge?: { readonly leftCount?: number; readonly coins?: number; readonly fight: () => void };
}

/** A row of a mode's log. The mode has to turn its own record into a `LogLine`. */
export abstract class PvpLogRow<Row> extends LiveRow<Row> {
  gHead: PvpHead;
  gResultImg: Image;
  gTxtResult: Label;
  gTxtScoreChange: Label;
  gStateIcon: Image;
  gTxtName: Label;
  gTxtTime: Label;
  gBtnReplay: SimpleButton;
  gBtnFight: SimpleButton;
  private gPrice: ChallengePrice;

  constructor(width = 564) {
    super('skins.pvpLogRow');
    this.width = width;
  }

  protected abstract describe(row: Row): LogLine;

  protected override configUI(): void {
    // `drawRow` uses the price, so it has to exist before the first row is drawn.
    this.gPrice = new ChallengePrice(this.gBtnFight);
    this.onTap(this.gHead, () => this.describe(this.touched).look?.());
    this.onTap(this.gBtnReplay, () => this.describe(this.touched).replay());
    this.onTap(this.gBtnFight, () => this.describe(this.touched).revenge?.fight());
  }

  protected override drawRow(row: Row): void {
    const { time, isAttacker, isSuccess, own, other, revenge } = this.describe(row);
    // `isSuccess` is told from the attacker's side. A defender has won when the attacker failed:
    // false === false gives true.
    const hasWon = isAttacker === isSuccess;
    this.gResultImg.source = hasWon ? 'arena_json.arena_win_png' : 'arena_json.arena_lose_png';
    this.gTxtResult.text = LanguageUtil.getLanguage((isAttacker ? ATTACK_TEXTS : DEFENCE_TEXTS)[Number(hasWon)]);
    this.gTxtResult.textColor = hasWon ? ColorUtil.GREEN_NUM : ColorUtil.RED_NUM;
    this.gHead.show(other);
    this.gTxtName.text = other.playerName;
    this.gTxtTime.text = TimeUtil.getTimeStr3(time, '/');
    this.showChange(own.score - own.oldScore);
    this.gBtnFight.visible = !!revenge;
    // Without a revenge the replay button is alone and sits in the middle of the row. With one it
    // moves up to make room.
    this.gBtnReplay.anchors = { right: 14, verticalCenter: revenge ? -29 : 0 };
    // Without `leftCount` the price stays hidden. If no attempts are left and `coins` is missing,
    // the price is one coin.
    this.gPrice.show(revenge?.leftCount, revenge?.coins);
  }

  private showChange(change: number): void {
    const { gTxtScoreChange: label, gStateIcon } = this;
    // A loss needs no sign of its own, since the number brings its minus: from 1000 to 988 gives
    // "-12", from 1000 to 1015 gives "+15".
    const [colour, sign] = change > 0 ? [ColorUtil.GREEN_NUM, '+'] : [ColorUtil.RED_NUM, ''];
    label.text = change ? `${sign}${change}` : LanguageUtil.getLanguage(TEXT_SAME_SCORE);
    label.textColor = change ? colour : ColorUtil.WHITE_NUM;
    // With an unchanged score the arrow is hidden, so the source set below doesn't matter.
    gStateIcon.visible = change !== 0;
    gStateIcon.source = change > 0 ? 'arena_json.arena_log_up_arrow_png' : 'arena_json.arena_log_down_arrow_png';
  }
}
