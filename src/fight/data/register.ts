/*
 * Links three config tables to their places in `FightManager`, each reached through a function.
 */
import { registerRows } from '#core/config/tables';
import { FightManager } from './FightManager';

registerRows('fightBuff', () => FightManager.getInstance().buffs);
registerRows('fightTired', () => FightManager.getInstance().tiredness);
registerRows('fightScene', () => FightManager.getInstance().scenes);
