/*
 * Lets two squads swap places for the length of a skill's blow. The swap starts once the fight is
 * no longer in its waiting state, and then the action listens on the bus for the end of the blow.
 * That event releases the next record and starts the timers for the way back, so the action plays
 * on after its callback. Resetting puts both squads back in line, also when it is aborted halfway.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Subscriptions } from '#engine/events/Subscriptions';
import type { FightHelpActionVo } from '../data/actionVos';
import { FightActionState, FightAttackTextType } from '../data/enums';
import type { FightUnit } from '../data/FightUnit';
import { FightLayerManager } from '../field/FightLayerManager';
import { BaseFightAction } from './BaseFightAction';
import { WORD_HEIGHT } from './FightAttackTextAction';
import { FlyTextUtil } from './FlyTextUtil';
import { bringToFront, homeOf, marchHome, marchOut, putBackInLine } from './marching';

const STAYS_AFTER_BLOW = 800;
const LINGERS = 500;

/** Another squad takes the place of the attacked one until the blow has landed. */
export class FightHelpAction extends BaseFightAction<FightHelpActionVo> {
  private gHelper: FightUnit | null = null;
  private gBeHelper: FightUnit | null = null;
  private readonly heard = new Subscriptions(this);

  override play(vo: FightHelpActionVo, endCB: () => void, owner?: unknown): void {
    super.play(vo, endCB, owner);
    vo.isTriggerNextActionExcute = true;
    this.gHelper = this.unitOf(vo.helperId);
    this.gBeHelper = this.unitOf(vo.beHelpedId);
    // Either squad may still be busy with an earlier action. The attacker's skill waits in the same way.
    if (this.gHelper && this.gBeHelper) this.whenFree(() => this.execute());
    else this.playEnd();
  }

  protected override execute(): void {
    const { gHelper: helper, gBeHelper: helped } = this;
    if (!helper || !helped) return;
    const over = { x: helper.x, y: helper.y - WORD_HEIGHT };
    FlyTextUtil.flyAttackText(FightLayerManager.flyTextLayer, over, FightAttackTextType.HELP);
    // Each squad heads for the other's home and not for its present position, which may change
    // while both are marching.
    marchOut(this, helper, homeOf(helped));
    marchOut(this, helped, homeOf(helper));
    bringToFront(helped);
    bringToFront(helper);
    this.heard.add(GameDispatcher.getInstance(), EventName.SKILL_ACTION_ATTACK_END, this.onSkillActionAttackEndHandler);
  }

  /**
   * The inherited reset clears the record but keeps the fight's state object, so the state can
   * still be set afterwards. The squads are forgotten last, since they are needed for putting them
   * back.
   */
  protected override reset(): void {
    super.reset();
    this.heard.end();
    for (const unit of [this.gHelper, this.gBeHelper]) if (unit) putBackInLine(unit);
    this.setActionState(FightActionState.EXECUTE);
    this.gHelper = null;
    this.gBeHelper = null;
  }

  private onSkillActionAttackEndHandler(): void {
    // Only the first blow counts. Without this, a later skill's blow would schedule the way back a
    // second time.
    this.heard.end();
    this.after(STAYS_AFTER_BLOW, () => this.moveBack());
    this.callBack();
  }

  private moveBack(): void {
    const { gHelper: helper, gBeHelper: helped } = this;
    if (!helper || !helped) return;
    marchHome(this, helper);
    // Only the helped squad's march carries the callback that ends the action, so `playEnd` is
    // scheduled once. By then the action has already called back, and `playEnd` only resets and
    // recycles it.
    marchHome(this, helped, () => this.after(LINGERS, () => this.playEnd()));
  }
}
