import { ColorUtil } from '#core/color/ColorUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { HandlerUtil } from '#guide/functionOpen/HandlerUtil';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { type Claim, ClaimRow } from '../shared/ClaimRow';

const TEXT_GOAL = 33444;
const TEXT_STAGE_OVER = 33443;

/** A score that wins something. */
export interface ContestGoal extends Pick<Claim, 'awards' | 'state' | 'claim' | 'go'> {
  readonly need: number;
  readonly score: number;
  /** Whose score it is, if not the player's. */
  readonly textId?: number;
}

/** The row of a goal. A contest only says what its record means. */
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
  /** 0 for none. */
  readonly funID: number;
  readonly params?: readonly string[];
  /** Closes the contest's window, which would lie over where the jump leads. */
  readonly leave: () => void;
}

/** Leads to where the points of a stage are won. */
export function wayToStage({ isRunning, funID, params, leave }: StageJump): (() => void) | undefined {
  if (!isRunning) return () => Message.say(TEXT_STAGE_OVER);
  if (funID <= 0) return undefined;
  return () => {
    leave();
    HandlerUtil.doHandler(funID, params);
  };
}
