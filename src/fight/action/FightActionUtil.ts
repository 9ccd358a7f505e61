import type { FightSkillActionVo } from '../data/actionVos';
import { BaseFightAction } from './BaseFightAction';
import { companionOf } from './companions';
import type { FightSkillAction } from './FightSkillAction';
import { FightSkillActionNew } from './FightSkillActionNew';
import { FlyTextUtil } from './FlyTextUtil';
import { SideShield } from './SideShield';
import { SkillAction_6001 } from './SkillAction_6001';
import { presentationOf, SpecialSkillAction } from './SpecialSkillAction';

const classOf = (skillId: number): typeof FightSkillAction =>
  presentationOf(skillId) ? SpecialSkillAction : FightSkillActionNew;

export const FightActionUtil = {
  getSkillResList: (skillId: number): string[] => classOf(skillId).getSkillResList(skillId),
  getSkillSoundList: (skillId: number): number[] => classOf(skillId).getSkillSoundList(skillId),

  /** Makes the action for a skill. God weapons and pets have one of their own, since they can't walk to a target. */
  createSkillAction(vo: FightSkillActionVo): FightSkillAction {
    return (companionOf(vo) ? SkillAction_6001 : classOf(vo.skillId)).createAction();
  },

  /** Aborts all running actions, and removes what they have drawn on the field. */
  reset(): void {
    for (const action of [...BaseFightAction.underWay]) action.resetAction();
    FlyTextUtil.reset();
    SideShield.removeAll();
  },
};
