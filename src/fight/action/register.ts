/*
 * Ties the types of fight records to the actions that show them, as a side effect of being
 * imported. Each registered function makes an action when its record is due and passes `release`
 * on as the action's end callback. The rest hands over the reset for broken-off fights and answers
 * the questions about a skill's files.
 */
import { FightActionType as Type } from '../data/enums';
import { fightQuestions } from '../data/fightQuestions';
import { registerFightAbort, registerFightAction } from '../field/fightActions';
import { effectFiles, FieldEffect } from './effects';
import { FightActionUtil } from './FightActionUtil';
import { FightAttackTextAction } from './FightAttackTextAction';
import { FightAttrAction } from './FightAttrAction';
import { FightHelpAction } from './FightHelpAction';
import {
  FightBuffAction,
  FightBuffTriggerAction,
  FightReboundAction,
  FightShieldAction,
  FightSubbedHeroAction,
} from './smallActions';

// Unlike the other actions, a skill's action needs the record already when it is made.
registerFightAction(Type.SKILL, (vo, release) => FightActionUtil.createSkillAction(vo).play(vo, release));
registerFightAction(Type.ATTR, (vo, release) => FightAttrAction.createAction().play(vo, release));
registerFightAction(Type.HELP, (vo, release) => FightHelpAction.createAction().play(vo, release));
registerFightAction(Type.ATTACK_TEXT, (vo, release) => FightAttackTextAction.createAction().play(vo, release));
registerFightAction(Type.BUFF_TRIGGER, (vo, release) => FightBuffTriggerAction.createAction().play(vo, release));
// `release` comes late here: the action waits until it is free, then 450 ms more if the
// substitute's unit exists.
registerFightAction(Type.SUBBED_HERO, (vo, release) => FightSubbedHeroAction.createAction().play(vo, release));
for (const type of [Type.BUFF_ADD, Type.BUFF_UPDATE, Type.BUFF_REMOVE] as const) {
  registerFightAction(type, (vo, release) => FightBuffAction.createAction().play(vo, release));
}
for (const type of [Type.REBOUND, Type.TRANSFER] as const) {
  registerFightAction(type, (vo, release) => FightReboundAction.createAction().play(vo, release));
}
// `FightShieldAction` tells these apart by `actionType`, and its last branch shatters the shield.
// A further type added here would therefore shatter it too.
for (const type of [Type.SHIELD_ADD, Type.SHIELD_ATTACK, Type.SHIELD_REMOVE] as const) {
  registerFightAction(type, (vo, release) => FightShieldAction.createAction().play(vo, release));
}
registerFightAbort(FightActionUtil.reset);

// Any skill may lead to a rebound or bring on a substitute, so those effects are loaded with every skill.
fightQuestions.getSkillResList = (skillId) => [
  ...FightActionUtil.getSkillResList(skillId),
  ...Object.values(FieldEffect).flatMap(effectFiles),
];
fightQuestions.getSkillSoundList = FightActionUtil.getSkillSoundList;
