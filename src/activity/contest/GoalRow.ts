import { ColorUtil } from '#core/color/ColorUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { HandlerUtil } from '#guide/functionOpen/HandlerUtil';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { type Claim, ClaimRow } from '../shared/ClaimRow';

const TEXT_GOAL = 33444;
const TEXT_STAGE_OVER = 33443;

/** A score to reach, and the awards for it. */
export interface ContestGoal extends Pick<Claim, 'awards' | 'state' | 'claim' | 'go'> {
  readonly need: number;
  readonly score: number;
  /** The text that names the score, if it isn't the player's own. */
  readonly textId?: number;
}

/** The row of a goal. Each contest says in `goalOf` how its record is shown. */
export abstract class GoalRow<Row extends { readonly id: number }> extends ClaimRow<Row> {
  protected abstract goalOf(row: Row): ContestGoal;

  protected describe(row: Row): Claim {
    const { need, score, textId = TEXT_GOAL, ...claim } = this.goalOf(row);
    const standing = HtmlUtil.color(`(${score}/${need})`, score < need ? ColorUtil.RED_STR : ColorUtil.GREEN_STR);
    return { title: LanguageUtil.getLanguage(textId, `${need} ${standing}`), ...claim };
  }
}

interface StageJump {
  readonly isRunning: boolean;
  /** A `HandlerType`, or 0 for no jump. */
  readonly funID: number;
  readonly params?: readonly string[];
  /** Closes the contest's window, which would otherwise cover the place that the jump opens. */
  readonly leave: () => void;
}

/** The action of a row's button: leads to where the stage's points are earned. */
export function wayToStage({ isRunning, funID, params, leave }: StageJump): (() => void) | undefined {
  if (!isRunning) return () => Message.say(TEXT_STAGE_OVER);
  if (funID <= 0) return undefined;
  return () => {
    leave();
    HandlerUtil.doHandler(funID, params);
  };
}
