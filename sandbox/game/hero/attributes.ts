// The attributes and the power of heroes, for their windows, the player's power and battles.
import { PASSIVES, TALENTS } from '#content/features/hero/skills';
import { rowsOf } from '#content/tables';
import { AttType } from '#core/const/AttType';
import { AttConst } from '#hero/att/AttConst';
import type { Attribute } from '#hero/att/AttVo';
import { attsOf } from '#hero/att/atts';
import type { EquipPropConfigVo, EquipSuitConfigVo, JewelPropConfigVo } from '#items/prop/configs';
import type { PropMsgVo } from '#items/prop/messages';
import type { Game } from '../Game';
import { type Hero, Heroes } from './Heroes';
import { HEROES, stageRow, starRow } from './tables';

const { GONG_JI: ATTACK, FANG_YU: DEFENCE, DAI_BING_SHU: TROOPS } = AttType;
const EQUIPS = rowsOf<Partial<EquipPropConfigVo>>('equip');
const JEWELS = rowsOf<JewelPropConfigVo>('jewel');
const SUITS = rowsOf<EquipSuitConfigVo>('equipSuit');
const WHOLE = 10_000;

const { getFightByAttVoList: fightOf } = AttConst;

/** The attribute that raises another by hundredths of a percent. */
const RATE_OF: Readonly<Record<number, number>> = {
  [ATTACK]: AttType.GONG_JI_JIA_CHENG,
  [DEFENCE]: AttType.FANG_YU_JIA_CHENG,
  [TROOPS]: AttType.BING_LI_JIA_CHENG,
};

/** Attack, defence or troops raised by hundredths of a percent. */
export const rate = (type: number, value: number): Attribute => ({ type: RATE_OF[type], value });

export interface Worth {
  /** By `AttType`, with all rates included. Attack, defence and troops are always there. */
  readonly attributes: Readonly<Record<number, number>>;
  /** Attack, defence and troops by level and stars alone. */
  readonly base: Readonly<Record<number, number>>;
  /** The power that the client shows. A bonus for a single battle doesn't count. */
  readonly fight: number;
  /** The same power without the shares that the client adds by itself. */
  readonly sentFight: number;
}

type Share = (hero: Hero) => readonly Attribute[];

class Shares {
  readonly all: { readonly share: Share; readonly addedByClient: boolean }[] = [];
}

/**
 * Adds what a feature gives each of the player's heroes. Call `tellHeroes` after that has changed. `addedByClient` is
 * for a share whose power the client adds by itself, as it does with the collection's.
 */
export function addHeroShare(game: Game, share: Share, { addedByClient = false } = {}): void {
  game.rules(Shares).all.push({ share, addedByClient });
}

/** The skills that the hero's stars have opened. The first is his rage skill. Troops have no skills. */
export function skillsOf({ id, star }: Hero): number[] {
  const open = (HEROES[id]?.skillList ?? []).filter(({ limit }) => limit <= star);
  return [...new Map(open.map(({ pos, skillId }) => [pos, skillId])).values()];
}

/**
 * The attributes and the power of any hero. Features' shares only count for the player's own. `becoming` has the values
 * that a step would change, and `bonus` the attributes that the hero has for one battle.
 */
export function worthOf(
  game: Game,
  hero: Hero,
  { becoming, bonus = [] }: { becoming?: Partial<Hero>; bonus?: readonly Attribute[] } = {},
): Worth {
  const shares = game.state(Heroes).owned.get(hero.id) === hero ? game.rules(Shares).all : [];
  const him = { ...hero, ...becoming };
  const sharesOf = (apart: boolean) => shares.flatMap((its) => (its.addedByClient === apart ? its.share(him) : []));
  const base = baseOf(him);
  const worn = him.equips.flatMap((piece) => wornBy(him, piece));
  const own = [...base, ...growthOf(him), ...knacksOf(him), ...worn, ...suitsOf(him)];
  const sent = [...own, ...sharesOf(false)];
  const added = sharesOf(true);
  const sentFight = fightOf(listOf(sumOf(sent)));
  return {
    attributes: sumOf([...sent, ...added, ...bonus]),
    base: sumOf(base),
    fight: sentFight + fightOf(added),
    sentFight,
  };
}

export const listOf = (attributes: Worth['attributes']): Attribute[] =>
  Object.entries(attributes).map(([type, value]) => ({ type: Number(type), value }));

function sumOf(parts: readonly Attribute[]): Record<number, number> {
  const sums: Record<number, number> = {};
  for (const { type, value } of parts) sums[type] = (sums[type] ?? 0) + value;
  for (const type of [ATTACK, DEFENCE, TROOPS]) {
    sums[type] = Math.round((sums[type] ?? 0) * (1 + (sums[RATE_OF[type]] ?? 0) / WHOLE));
  }
  return sums;
}

function baseOf({ id, level, quality, star }: Hero): Attribute[] {
  const { atk = 0, def = 0, hpmax = 0, lvAttack = 0, lvDef = 0, lvHp = 0 } = HEROES[id] ?? {};
  return [
    { type: ATTACK, value: atk + (level - 1) * lvAttack },
    { type: DEFENCE, value: def + (level - 1) * lvDef },
    { type: TROOPS, value: hpmax + (level - 1) * lvHp },
    ...attsOf(starRow(quality, star)?.attr),
  ];
}

/** The client calculates from these aptitudes what each level adds. */
function growthOf({ id }: Hero): Attribute[] {
  const { lvAttack = 0, lvDef = 0, lvHp = 0 } = HEROES[id] ?? {};
  return [
    { type: AttType.GONG_JI_ZI_ZHI, value: lvAttack },
    { type: AttType.FANG_YU_ZI_ZHI, value: lvDef },
    { type: AttType.BING_LI_ZI_ZHI, value: lvHp },
  ];
}

/** The attributes that the hero gets from his stars, his stage, his passive skills and his talents. */
function knacksOf(hero: Hero): Attribute[] {
  const special = starRow(hero.quality, hero.star)?.hero_special ?? 0;
  const stage = stageRow(hero.id, hero.stage);
  const reached = Array.from({ length: hero.stage }, (_, at) => stageRow(hero.id, at + 1)?.attr ?? []).flat();
  // A later talent of a slot takes the place of the earlier one.
  const chosen = TALENTS.filter(({ star, seq }) => hero.talents.get(star) === seq);
  const talents = new Map(chosen.map((talent) => [talent.step, talent])).values();
  const passives = skillsOf(hero).flatMap((skillId) => PASSIVES[skillId] ?? []);
  return [
    rate(ATTACK, special + (stage?.attack_step_inc ?? 0)),
    rate(DEFENCE, special + (stage?.def_step_inc ?? 0)),
    rate(TROOPS, special + (stage?.hp_step_inc ?? 0)),
    ...reached.map(({ attr, val }) => ({ type: attr, value: val })),
    ...[...passives, ...talents].map(({ attr, val }) => rate(attr, val)),
  ];
}

function wornBy({ id }: Hero, piece: PropMsgVo): Attribute[] {
  const lists = [piece.baseAttList, piece.baseExAttList, piece.strengthenList, piece.levelAttList, piece.starAttList];
  const forHim = EQUIPS[piece.tid]?.appendAtts?.[id];
  const listed = lists.flat().map(({ type, value }) => ({ type: type.value, value }));
  return [...listed, ...jewelsOf(piece), ...(forHim ? [forHim] : [])];
}

export const jewelsOf = ({ jewelList }: PropMsgVo): Attribute[] =>
  jewelList.flatMap(({ tempId }) => JEWELS[tempId]?.propertys ?? []);

function suitsOf({ equips }: Hero): Attribute[] {
  const ids = equips.map(({ tid }) => EQUIPS[tid]?.suitId ?? 0);
  return [...new Set(ids)].flatMap((id) => {
    const worn = ids.filter((other) => other === id).length;
    return (SUITS[id]?.attrList ?? []).filter(({ count }) => count <= worn);
  });
}
