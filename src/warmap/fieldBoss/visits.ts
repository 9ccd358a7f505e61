/*
 * Lists the routes by which a tour reaches the field boss on the map and each of its windows, as a
 * starting state, optional `gm` entries and steps in order.
 */
import type { Visit } from '#test/tour/Visit';
import { toTile } from '#test/tour/ways';

/**
 * Shared by the visits that need a mass or awards to exist; the mass panel's visit goes without
 * them.
 */
const CALLED = { start: 'late', gm: ['boss mass', 'boss awards'] } as const;
const TO_BOSS = toTile(122, 156);

export default [
  { name: 'on the map', ...CALLED, steps: [...TO_BOSS] },
  { name: 'FieldBossMassPanel', start: 'late', steps: [...TO_BOSS, '介绍', 'gBtnAttack'] },
  { name: 'FieldBossWarPanel', ...CALLED, steps: ['gBtnWarMap', { wait: 2500 }, 'gBtnCountryWar'] },
  { name: 'FieldBossWarDetailPanel', ...CALLED, steps: ['gBtnWarMap', { wait: 2500 }, 'gBtnCountryWar', 'gBtnDetail'] },
  { name: 'FieldBossMainPanel', ...CALLED, steps: ['gBtnWarMap', { wait: 2500 }, 'gBtnCountryWar', 'gBtnAward'] },
  {
    name: 'FieldBossPropBuyPanel',
    ...CALLED,
    steps: ['gBtnWarMap', { wait: 2500 }, 'gBtnCountryWar', 'gBtnAward', 'gBtnBuy'],
  },
] satisfies Visit[];
