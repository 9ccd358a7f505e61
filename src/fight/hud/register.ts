/*
 * Plugs the fight's display parts into the battle code as soon as the module is loaded. Eight
 * widgets are registered under a name with a factory function, and four functions of
 * `actionQuestions` are replaced, so that the action code can show banners and effects without
 * importing these views. The three functions that start something pass `then` on to the view,
 * which has to report back through it.
 */
import { actionQuestions } from '../action/actionQuestions';
import { FightLayerManager } from '../field/FightLayerManager';
import { registerFightWidget } from '../field/fightWidgets';
import { CompanionSide } from './CompanionSide';
import { FightComboSkillUI } from './combo/FightComboSkillUI';
import { FightArmyAdviserSkillUI } from './FightArmyAdviserSkillUI';
import { FightGodWeaponLay } from './FightGodWeaponLay';
import { FightPetLay } from './FightPetLay';
import { FightSkillShowView } from './FightSkillShowView';
import { FightStartAnimationView } from './FightStartAnimationView';
import { FightTiredUI } from './FightTiredUI';
import { FightUI } from './FightUI';
import { LivethingBuffItemList } from './LivethingBuffItemList';

registerFightWidget('hud', () => new FightUI());
registerFightWidget('clash', () => new FightStartAnimationView());
registerFightWidget('adviser', () => new FightArmyAdviserSkillUI());
registerFightWidget('combo', () => new FightComboSkillUI());
registerFightWidget('tired', () => new FightTiredUI());
// This factory and the next give the shared instance, because the pre-attack functions below reach
// the same object through `getInstance()`. A new object here would leave those effects playing on
// a view that isn't the registered one.
registerFightWidget('godWeapon', () => FightGodWeaponLay.getInstance());
registerFightWidget('pets', () => FightPetLay.getInstance());
registerFightWidget('buffRow', () => new LivethingBuffItemList());

const sideOf = (isAttacker: boolean) => (isAttacker ? CompanionSide.ATTACK : CompanionSide.DEFENCE);

actionQuestions.showSkillBanner = ({ bgResId, nameResId }, headId, fromLeft, then) =>
  FightLayerManager.bannerLayer
    .addChild(FightSkillShowView.getInstance())
    .show(bgResId, nameResId, headId, fromLeft, then);
actionQuestions.hideSkillBanner = () => FightSkillShowView.getInstance().removeSkillNameHide();
actionQuestions.playGodWeaponPreAttack = ({ changeId, tId }, isAttacker, then) =>
  FightGodWeaponLay.getInstance().playPreAtkEffect(changeId, tId, sideOf(isAttacker), then);
actionQuestions.playPetPreAttack = (id, isAttacker, then) =>
  FightPetLay.getInstance().playPreAtkEffect(id, sideOf(isAttacker), then);
