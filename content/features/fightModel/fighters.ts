/*
 * Builds the plain data from which a figure is later drawn. A soldier is the shared recruit look
 * with his side's colours spread over it, chosen by arm; a hero takes his look from the hero
 * tables and his arm and element from the roster. Neither function draws or keeps state. A horse
 * is present just for the horse arm, and the drawing code goes by its presence alone.
 */
import { type Look, lookOf } from '../hero/looks';
import { Arm, type Element, rosterHero } from '../hero/roster';
import type { Fighter } from './figure';
import type { Horse } from './horse';

const BAY: Horse = { coat: '#a9683a', mane: '#3d261a' };
const WHITE: Horse = { coat: '#f2eee6', mane: '#b9c2d0' };
const BLACK: Horse = { coat: '#4d4654', mane: '#221d28' };
const DUN: Horse = { coat: '#d6a860', mane: '#5c3a20' };
const RED_HARE: Horse = { coat: '#c4432a', mane: '#5c1812' };

/** The horses that the legend names. */
const STEEDS: Record<number, Horse> = {
  1001: BLACK,
  2002: RED_HARE,
  4001: RED_HARE,
  2005: WHITE,
  2010: WHITE,
  4012: WHITE,
};

const LIGHTS: Record<Element, string> = {
  blade: '#8fe6c8',
  charge: '#ffc04a',
  arrows: '#ffe08a',
  fire: '#ff7a2e',
  thunder: '#b48cff',
  water: '#62c4ff',
  wind: '#a6f0a0',
  light: '#ffe9a0',
};

const ATTACKERS = { main: '#2f74d0', accent: '#8fd0ff', metal: '#c4d0de' };
const DEFENDERS = { main: '#cf3328', accent: '#ff6a3c', metal: '#c9964a' };

const RECRUIT = {
  face: 'young',
  skin: '#f6d0aa',
  eyes: 'calm',
  hair: '#2c2228',
  beard: 'none',
  dress: 'armour',
  marks: [],
} as const;

/**
 * An arm other than horse or bow ends at the last return, with sabre and shield.
 */
export function soldier(arm: number, isAttacker: boolean): Fighter {
  const colours = isAttacker ? ATTACKERS : DEFENDERS;
  const dressed = (headdress: Look['headdress'], weapon: Look['weapon']) => {
    return { look: { ...RECRUIT, ...colours, headdress, weapon }, light: colours.accent };
  };
  if (arm === Arm.HORSE) return { ...dressed('helmet', 'spear'), size: 0.72, horse: isAttacker ? DUN : BLACK };
  if (arm === Arm.BOW) return { ...dressed('hood', 'bow'), size: 0.8 };
  return { ...dressed('helmet', 'sabre'), size: 0.8, shield: true };
}

/**
 * An id outside the roster has no arm, so it goes on foot with the blade's light. A rider without
 * a named steed gets one by `id % 3`: 1003 would give 1, the black horse.
 */
export function hero(id: number): Fighter {
  const look = lookOf(id);
  const { arm, element = 'blade' } = rosterHero(id) ?? {};
  const rides = arm === Arm.HORSE;
  return {
    look,
    size: rides ? 1.15 : 1.3,
    light: LIGHTS[element],
    cloak: look.dress === 'armour' || look.marks.includes('fur'),
    horse: rides ? (STEEDS[id] ?? [BAY, BLACK, DUN][id % 3]) : undefined,
  };
}
