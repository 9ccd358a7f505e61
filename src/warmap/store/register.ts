/*
 * Connects the config tables and the player's record to the map store. Ordinary and merged rows go
 * through the same parser under different keys, and `SelfPlayerVo` gets its area lookup from here.
 */
import { registerRows, registerTable } from '#core/config/tables';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import type { ManorRow } from './configs';
import { WarfareMapManager } from './WarfareMapManager';

/**
 * Asks for the instance at each call, so no callback holds on to an old one.
 */
const store = () => WarfareMapManager.getInstance();

registerTable('manor', (table: Record<string, ManorRow>) => store().land.parseManorConfig('normal', table));
registerTable('mergeManor', (table: Record<string, ManorRow>) => store().land.parseManorConfig('merged', table));
registerRows('specialResource', () => store().land.specialResourceRows);
SelfPlayerVo.areaOf = (x, y) => store().getMapAreaIdByGridPos(x, y);
