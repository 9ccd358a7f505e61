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

  /** A god weapon or a pet can't walk, whatever its skill's row says. */
  createSkillAction(vo: FightSkillActionVo): FightSkillAction {
    return (companionOf(vo) ? SkillAction_6001 : classOf(vo.skillId)).createAction();
  },

  /** Aborts all that is under way, and takes off what it has left on the field. */
  reset(): void {
    for (const action of [...BaseFightAction.underWay]) action.resetAction();
    FlyTextUtil.reset();
    SideShield.removeAll();
  },
};
