/*
 * Decides how each attack and skill is staged: the action, the effect and the sound. The three
 * plain attacks are keyed by arm, the two companion skills by skill id, and each hero's rage skill
 * by hero id. For a hero, rageAction picks an action from the list for his reach, and in most
 * cases the action then decides the effect's shape. The picks depend on the order of ROSTER, so
 * moving a hero there can change the actions of others.
 */
import type { SkillActionRow } from '#hero/config/configs';
import { Arm, type Reach, ROSTER, type RosterHero } from '../../hero/roster';
import {
  effectOf,
  GOD_WEAPON_SKILL,
  HEAL_EFFECT,
  PET_SKILL,
  PLAIN_EFFECTS,
  RALLY_EFFECT,
  type Shape,
  soundOf,
  WIND_UP,
} from '../staging';

/** The skill has no hand-made action, so its staging follows from its row. */
const BY_ROW = 0;
const COMPANION = 6001;
/** Added to the attack type of a caster who stays in his place. */
const STAYS = 10;
const ATTACK_TYPES: Readonly<Record<Reach, number>> = { one: 1, all: 2, column: 3, row: 4, heal: 11, rally: 11 };

/** Actions by the skill's reach. The heroes with that reach take them in turn. */
const TYPES: Readonly<Record<Reach, readonly number[]>> = {
  one: [4001, BY_ROW, 4011, 4012],
  column: [3001, 3002, BY_ROW, 3003, 3004, 3005],
  row: [2001, BY_ROW, 2002, 2003],
  all: [4003, 4006, 1003, 4007, 1002, 1001, 4009, 1004, BY_ROW],
  heal: [4002],
  rally: [BY_ROW],
};
/**
 * Takes the place of TYPES.one for bowmen, as isShot decides.
 */
const SHOT = [4002, BY_ROW];
/** Effect shapes by action. All other actions show a `hit`. */
const SHAPES_BY_TYPE: Readonly<Record<number, Shape | undefined>> = {
  2002: 'rank',
  3002: 'file',
  3003: 'burst',
  4001: 'sweep',
  4011: 'sweep',
  4012: 'sweep',
  4003: 'storm265',
  4006: 'storm65',
  4007: 'storm365',
  4009: 'storm165',
};

const isShot = ({ reach, arm }: RosterHero) => reach === 'one' && arm === Arm.BOW;

function rageAction(hero: RosterHero): SkillActionRow {
  const { reach, element, arm } = hero;
  const types = isShot(hero) ? SHOT : TYPES[reach];
  // Heroes who share a list are counted together, so that each gets the next action: the fifth
  // with reach column gets 3004, and the seventh starts again at 3001.
  const alike = ROSTER.filter((other) => other.reach === reach && isShot(other) === isShot(hero));
  const skill_type = types[alike.indexOf(hero) % types.length];
  const attack_type = ATTACK_TYPES[reach];
  // These two have fixed effects and the sound of light, whatever the hero's element, and return
  // before a shape is looked up.
  if (reach === 'heal' || reach === 'rally') {
    const effectId = reach === 'heal' ? HEAL_EFFECT : RALLY_EFFECT;
    return { skill_type, attack_type, effectId, soundId: soundOf('light') };
  }
  // BY_ROW has no shape and so falls to hit. Action 3002 gives file, which for fire makes the
  // effect 21001 + 30 + 4 = 21035.
  const shape = SHAPES_BY_TYPE[skill_type] ?? 'hit';
  return {
    skill_type,
    attack_type: attack_type + (arm === Arm.BOW ? STAYS : 0),
    effectId: effectOf(element, shape),
    soundId: soundOf(element),
    isVector: 1,
    isShake: Number(reach !== 'one'),
    ...(arm === Arm.BOW && { start_effect: WIND_UP }),
    ...((element === 'arrows' || element === 'fire') && { divide_times: [0, 200, 400] }),
  };
}

/**
 * The heroes' rows come last and would replace an earlier row with the same id.
 */
export default {
  [Arm.FOOT]: { skill_type: 101, attack_type: 1, effectId: PLAIN_EFFECTS.slash, soundId: soundOf('blade') },
  [Arm.HORSE]: { skill_type: 101, attack_type: 1, effectId: PLAIN_EFFECTS.thrust, soundId: soundOf('charge') },
  [Arm.BOW]: { skill_type: 103, attack_type: 11, effectId: PLAIN_EFFECTS.arrows, soundId: soundOf('arrows') },
  [GOD_WEAPON_SKILL]: {
    skill_type: COMPANION,
    attack_type: 12,
    effectId: effectOf('thunder', 'hit'),
    soundId: soundOf('thunder'),
  },
  [PET_SKILL]: { skill_type: COMPANION, attack_type: 11, effectId: effectOf('wind', 'hit'), soundId: soundOf('wind') },
  ...Object.fromEntries(ROSTER.map((hero) => [hero.id, rageAction(hero)])),
} satisfies Record<number, SkillActionRow>;
