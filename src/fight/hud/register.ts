import { registerFightWidget } from '../field/fightWidgets';
import { FightComboSkillUI } from './combo/FightComboSkillUI';
import { FightArmyAdviserSkillUI } from './FightArmyAdviserSkillUI';
import { FightGodWeaponLay } from './FightGodWeaponLay';
import { FightPetLay } from './FightPetLay';
import { FightStartAnimationView } from './FightStartAnimationView';
import { FightTiredUI } from './FightTiredUI';
import { FightUI } from './FightUI';
import { LivethingBuffItemList } from './LivethingBuffItemList';

registerFightWidget('hud', () => new FightUI());
registerFightWidget('clash', () => new FightStartAnimationView());
registerFightWidget('adviser', () => new FightArmyAdviserSkillUI());
registerFightWidget('combo', () => new FightComboSkillUI());
registerFightWidget('tired', () => new FightTiredUI());
registerFightWidget('godWeapon', () => FightGodWeaponLay.getInstance());
registerFightWidget('pets', () => FightPetLay.getInstance());
registerFightWidget('buffRow', () => new LivethingBuffItemList());
