/*
 * Turns a clip's path into its sheet: one digit is a soldier's arm, four are a hero's id.
 */
import type { Pictures } from '../../features';
import { hero, soldier } from './fighters';
import { sheetOf } from './figure';

export default {
  clips: [
    [/body\/([123])\/(attack|defend)$/, ([, arm, side]) => sheetOf(soldier(Number(arm), side === 'attack'))],
    [/body\/(\d{4})\/(attack|defend)$/, ([, id]) => sheetOf(hero(Number(id)))],
  ],
} satisfies Pictures;
