/*
 * Applies one fight record straight to the units, without an animation of the record's own. A
 * skill becomes a walk, a blow and a walk home, while the other kinds only change data or buffs.
 * The caller waits for release, so a record whose unit or config can't be found still leads to it.
 */
import {
  type BaseFightActionVo,
  FightAttrActionVo,
  FightBuffActionVo,
  FightSkillActionVo,
  FightSubbedHeroActionVo,
} from '../data/actionVos';
import { FightActionType } from '../data/enums';
import { FightConst } from '../data/FightConst';
import { FightManager } from '../data/FightManager';

/** Keeps the field true to a record that has no action of its own. */
export function playPlainly(vo: BaseFightActionVo, release: () => void): void {
  // strike releases by itself after the blow, so this branch must not fall through to the release
  // at the end.
  if (vo instanceof FightSkillActionVo) {
    strike(vo, release);
    return;
  }
  if (vo instanceof FightSubbedHeroActionVo) FightManager.getInstance().addSubbedHero(vo, vo.fightVo);
  else if (vo instanceof FightBuffActionVo) changeBuff(vo);
  else if (vo instanceof FightAttrActionVo) {
    const unit = vo.fightVo.getLivethingVo(vo.heroId);
    if (unit) for (const attr of vo.attrVoArray) attr.applyTo(unit);
  }
  release();
}

/**
 * Only the first target matters. With an empty list there is no target, and the record is released
 * at once.
 */
function strike({ attackerId, targetIdArray: [targetId] }: FightSkillActionVo, release: () => void): void {
  const { livethingDic } = FightManager.getInstance();
  const attacker = livethingDic.get(attackerId);
  const target = livethingDic.get(targetId)?.vo;
  const home = attacker?.vo && FightConst.placeOf(attacker.vo);
  if (!home || !target) {
    release();
    return;
  }
  // posIndex counts from 1, so place 1 is element 0 of the table for the target's side.
  const before = (target.isAttacker ? FightConst.Attack_Hit_Pos : FightConst.Def_Hit_Pos)[target.posIndex - 1];
  // For a target on its own side the attacker goes to its own place and acts from there.
  attacker.moveTo(target.isAttacker === attacker.vo?.isAttacker ? home : before, FightConst.MOVE_SPEED, () => {
    attacker.playAttack(() => {
      // The next record may start while the attacker is still on its way back, since release
      // doesn't wait for the walk.
      attacker.moveTo(home, FightConst.BACK_SPEED);
      release();
    });
  });
}

function changeBuff({ actionType, heroId, buffId, buffTId }: FightBuffActionVo): void {
  const manager = FightManager.getInstance();
  const unit = manager.livethingDic.get(heroId);
  const config = manager.getFightBuffConfig(buffTId);
  if (!unit || !config) return;
  // Any action type other than adding and removing counts as an update.
  if (actionType === FightActionType.BUFF_ADD) unit.addBuff(buffId, config);
  else if (actionType === FightActionType.BUFF_REMOVE) unit.removeBuff(buffId, config);
  else unit.updateBuff(buffId, config);
}
