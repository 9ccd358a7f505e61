import { reportFault } from '#engine/base/fault';
import type { BaseFightActionVo } from '../data/actionVos';
import { FightActionType } from '../data/enums';
import type { FightVo } from '../data/FightVo';
import { playActionOf } from './fightActions';

/**
 * Actions that end at once start the next one in the same call. After this many nested calls, the next one waits for a
 * new frame.
 */
const DEEPEST = 100;

/** Plays the records of one fight. The next one starts when the present one releases the queue. */
export class ActionQueue {
  private awaited: BaseFightActionVo | null = null;
  private isOver = false;
  private depth = 0;

  constructor(
    private readonly fight: FightVo,
    private readonly onRound: () => void,
    private readonly onEnd: () => void,
  ) {}

  /** Starts the next record, unless the present one hasn't released the queue yet. */
  advance(): void {
    if (this.isOver || this.awaited || this.depth > DEEPEST) return;
    const vo = this.fight.takeNextAction();
    if (!vo) {
      this.stop();
      this.onEnd();
      return;
    }
    this.awaited = vo;
    this.depth++;
    this.play(vo);
    // A helper's action has to run at the same time as the skill that it answers. So it starts with the skill, and the
    // queue doesn't wait for it.
    if (vo.actionType === FightActionType.HELP) this.release(vo);
    else if (vo.isSkillActionType && this.awaited === vo) this.startHelp();
    this.depth--;
  }

  stop(): void {
    this.isOver = true;
    this.awaited = null;
  }

  private startHelp(): void {
    if (this.fight.nextProcessActionVo?.actionType !== FightActionType.HELP) return;
    this.play(this.fight.takeNextAction() as BaseFightActionVo);
  }

  private play(vo: BaseFightActionVo): void {
    if (vo.isFirstActionPerRound) this.onRound();
    try {
      playActionOf(vo.actionType)(vo, () => this.release(vo));
    } catch (error) {
      reportFault(error, 'action of a fight');
      this.release(vo);
    }
  }

  private release(vo: BaseFightActionVo): void {
    if (vo !== this.awaited) return;
    this.awaited = null;
    this.advance();
  }
}
