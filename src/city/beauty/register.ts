/*
 * Connects the beauty home to the rest of the game. Its statements run once, when the module is
 * first imported: they register the controller, the windows, the tables and the jump, and answer
 * the question whether the player holds anyone. The callbacks reach the manager only when they are
 * called.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { registerRows, registerTable } from '#core/config/tables';
import { HandlerType } from '#core/const/HandlerType';
import { registerJump } from '#guide/functionOpen/jumps';
import { tipQuestions } from '#ui/tips/tipQuestions';
import { registerWindow } from '#ui/window/windows';
import { BeautyHomeCatchInfoPanel } from './BeautyHomeCatchInfoPanel';
import { BeautyHomeController } from './BeautyHomeController';
import { BeautyHomeGrantAwardPanel } from './BeautyHomeGrantAwardPanel';
import { BeautyHomeManager } from './BeautyHomeManager';
import { BeautyHomeOnlyPanel } from './BeautyHomeOnlyPanel';
import { BeautyHomeSkillPanel } from './BeautyHomeSkillPanel';
import { BeautyHomeSuccPanel } from './BeautyHomeSuccPanel';
import { BeautyHomeTabPanel } from './BeautyHomeTabPanel';
import type { BeautySkillRow } from './rows';

/**
 * Gives each window name its class for the type checker. The keys have to equal the names
 * registered below.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'beautyhome.BeautyHomeTabPanel': BeautyHomeTabPanel;
    'beautyhome.BeautyHomeOnlyPanel': BeautyHomeOnlyPanel;
    'beautyhome.BeautyHomeGrantAwardPanel': BeautyHomeGrantAwardPanel;
    'beautyhome.BeautyHomeSkillPanel': BeautyHomeSkillPanel;
    'beautyhome.BeautyHomeCatchInfoPanel': BeautyHomeCatchInfoPanel;
    'beautyhome.BeautyHomeSuccPanel': BeautyHomeSuccPanel;
  }
}

/**
 * A function and not a constant, so that importing this module does not yet create the manager.
 */
const manager = () => BeautyHomeManager.getInstance();

registerController(BeautyHomeController);
registerWindow('beautyhome.BeautyHomeTabPanel', BeautyHomeTabPanel);
registerWindow('beautyhome.BeautyHomeOnlyPanel', BeautyHomeOnlyPanel);
registerWindow('beautyhome.BeautyHomeGrantAwardPanel', BeautyHomeGrantAwardPanel);
registerWindow('beautyhome.BeautyHomeSkillPanel', BeautyHomeSkillPanel);
registerWindow('beautyhome.BeautyHomeCatchInfoPanel', BeautyHomeCatchInfoPanel);
registerWindow('beautyhome.BeautyHomeSuccPanel', BeautyHomeSuccPanel);
// These rows go to the store that the manager offers, while the skill table below passes through a
// parser of the manager's own.
registerRows('beauty', () => manager().configs);
registerTable('beautySkill', (rows: Record<string, BeautySkillRow>) => manager().parseSkillData(rows));
registerJump(HandlerType.OPEN_BEAUTY_HOME, () => GameDispatcher.send(EventName.OPEN_BEAUTY_HOME_PANEL));
// Replaces the function in the shared object, so callers need no import from here. The list is
// read at each call: two held beauties give true, and after the last one is gone the answer is
// false.
tipQuestions.hasCaptive = () => manager().getArrestBeautyInfoVoList().length > 0;
