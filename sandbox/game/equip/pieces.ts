// How the record of a piece of equipment follows from its template and from what has been done to it.

import { rowsOf } from '#content/tables';
import { AttType } from '#core/const/AttType';
import { AttConst } from '#hero/att/AttConst';
import type { Attribute } from '#hero/att/AttVo';
import type { EquipPropConfigVo } from '#items/prop/configs';
import { PropMsgVo } from '#items/prop/messages';
import { PropEquipSubType } from '#items/prop/subtypes';
import { PROPS } from '../bag/Bag';
import type { Game } from '../Game';
import { jewelsOf } from '../hero/attributes';
import type { Hero } from '../hero/Heroes';
import { ownHero } from '../hero/owning';
import { make, type Values } from '../records';
import { need, Refused } from '../refusal';

export const EQUIPS = rowsOf<Partial<EquipPropConfigVo>>('equip');
/** This many levels of strengthening are worth about as much as the piece itself. */
const LEVELS_TO_DOUBLE = 30;
/** From this level on, strengthening gives a second attribute. */
const SECOND_FROM = 10;

/** What the level and the star steps of a horse or a treasure give. */
export interface Growth {
  readonly levelAttList: readonly Attribute[];
  readonly starAttList: readonly Attribute[];
}

type GrowthRule = (tid: number, level: number, star: number) => Growth;

class PieceRules {
  growthOf: GrowthRule = () => ({ levelAttList: [], starAttList: [] });
}

export function onGrowth(game: Game, growthOf: GrowthRule): void {
  game.rules(PieceRules).growthOf = growthOf;
}

export const isHighGrade = (tid: number): boolean => (PROPS[tid]?.subtype ?? 0) >= PropEquipSubType.BAOWU;

export function strengthOf(tid: number, level: number): Attribute[] {
  const [base] = EQUIPS[tid]?.baseAtts ?? [];
  if (!base || !level) return [];
  const first = { type: base.type, value: level * (1 + Math.ceil(base.value / LEVELS_TO_DOUBLE)) };
  const type = base.type === AttType.DAI_BING_SHU ? AttType.FANG_YU : AttType.DAI_BING_SHU;
  const second = { type, value: (level - SECOND_FROM + 1) * (PROPS[tid]?.color ?? 1) };
  return level < SECOND_FROM ? [first] : [first, second];
}

/** The fields that follow from the others. */
export function derivedOf(game: Game, values: Values<PropMsgVo>): Values<PropMsgVo> {
  const piece = make(PropMsgVo, values);
  const { tid } = piece;
  const { color = 0, sellprice: price = 0 } = PROPS[tid] ?? {};
  const { fight = 0, baseAtts = [] } = EQUIPS[tid] ?? {};
  const level = isHighGrade(tid) ? Math.max(1, piece.level.value) : 0;
  const growth = level ? game.rules(PieceRules).growthOf(tid, level, piece.star.value) : null;
  const strengthenList = strengthOf(tid, piece.strengthenLv.value);
  const gains = [
    ...strengthenList,
    ...jewelsOf(piece),
    ...(growth?.levelAttList ?? []),
    ...(growth?.starAttList ?? []),
  ];
  const total = fight + AttConst.getFightByAttVoList(gains);
  return { color, price, level, baseAttList: baseAtts, strengthenList, ...growth, fight: total };
}

/** A copy of the piece with these changes. */
export function pieceWith(game: Game, piece: Values<PropMsgVo>, changes: Values<PropMsgVo> = {}): PropMsgVo {
  const values = { ...piece, ...changes };
  return make(PropMsgVo, { ...values, ...derivedOf(game, values) });
}

/** Changes a piece, wherever it lies. Call `tellHero` or `tellBag` afterwards. */
export function changePiece(game: Game, piece: PropMsgVo, changes: Values<PropMsgVo>): void {
  Object.assign(piece, pieceWith(game, piece, changes));
}

/** A piece that this hero wears. Refuses if he doesn't. */
export function wornPiece(game: Game, heroId: number, id: number): { hero: Hero; piece: PropMsgVo } {
  const hero = ownHero(game, heroId);
  const worn = hero.equips.find((piece) => piece.id === id);
  return { hero, piece: need(worn, Refused.GONE) };
}
