/*
 * Lets players spend points on talents in several separate groups, of which one is in use. The
 * group in use feeds fight power and hero attributes, so commands that alter levels or switch
 * groups also tell the heroes again. Points are never stored: the total comes from the main city's
 * level and the used ones from the levels in a group. Group contents are sent on entry and after
 * changes, while the derived state goes out through the change hook only when it differs from what
 * was last told.
 */
import {
  C_TALENT_LV_CFG,
  C_TALENT_RESET,
  C_TALENT_UPGRADE,
  C_TALENT_USE,
  M_TALENT_GROUPS,
  M_TALENT_LV_CFG,
  M_TALENT_STATE,
  M_TALENT_UPDATE,
  TalentGroupMsgVo,
  TalentInfoMsgVo,
  TalentLvMsgVo,
  TalentTypeMsgVo,
} from '#player/talent/messages';
import { TalentConst } from '#player/talent/TalentConst';
import { TEXT_NO_POINTS } from '#player/talent/texts';
import { charge } from '../bag/items';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { addHeroShare } from '../hero/attributes';
import { tellHeroes } from '../hero/owning';
import { addPower } from '../power';
import { make } from '../records';
import { need, Refused } from '../refusal';
import { sum } from '../sum';
import { kindOfTalent, TALENTS, Talents } from './Talents';

declare module '../deeds' {
  interface DeedKinds {
    raiseTalent: 'levels gained, of the talent';
  }
}
/** Each level of the main city above this one brings points. */
const LAST_WITHOUT = 7;
const POINTS_A_LEVEL = 2;
const POWER_A_POINT = 120;
const TYPES = [TalentConst.TALENT_TYPE_BATTLE, TalentConst.TALENT_TYPE_DEVELOP, TalentConst.TALENT_TYPE_ASSIST];

/**
 * One level costs one point, so the sum of levels is the number of points used. Without a type all
 * talents count.
 */
const spent = (group: Map<number, number>, type?: number) =>
  sum(group, ([id, level]) => (!type || TALENTS[id]?.type === type ? level : 0));

const totalsOf = (group: Map<number, number>) => ({
  usedPt: spent(group),
  typeUsedPt: TYPES.map((type) => make(TalentTypeMsgVo, { type, usedPt: spent(group, type) })),
});

const talents = (game: Game) => game.state(Talents);
/**
 * Group ids start at 1 and the array at 0. An id outside the range is refused.
 */
const groupOf = (game: Game, groupId: number) => need(talents(game).groups[groupId - 1], Refused.GONE);
/**
 * A main city of level 10 gives 2 * (10 - 7) = 6 points; level 7 or lower gives none.
 */
const totalPt = (game: Game) => POINTS_A_LEVEL * Math.max(0, game.player.mainCityLv.value - LAST_WITHOUT);

function tellGroups(game: Game, ids: readonly number[]): void {
  const groups = ids.map((groupId) => {
    const group = groupOf(game, groupId);
    const talentInfo = [...group].map(([id, lv]) => make(TalentInfoMsgVo, { id, lv }));
    return make(TalentGroupMsgVo, { groupId, talentInfo, ...totalsOf(group) });
  });
  game.send(M_TALENT_GROUPS, { groups });
}

/**
 * Can be called after any change at little cost, since the state is compared as text with the last
 * one sent.
 */
function tellState(game: Game): void {
  const own = talents(game);
  const state = {
    totalPt: totalPt(game),
    useGroupId: own.useGroupId,
    recallCount: own.recallsLeft,
    effects: own.sums('effect'),
  };
  const now = JSON.stringify(state);
  if (now !== own.told) game.send(M_TALENT_STATE, state);
  own.told = now;
}

function answerUpgrade(game: Game, { groupId: { value: groupId }, id, type }: C_TALENT_UPGRADE): void {
  const group = groupOf(game, groupId);
  const { max_lvl, parent_id } = need(TALENTS[id], Refused.GONE);
  // One parent at its highest level is enough. A parent of 0 marks a talent that needs none.
  need(
    parent_id.some((parent) => !parent || group.get(parent) === TALENTS[parent]?.max_lvl),
    Refused.NOT_MET,
  );
  const level = group.get(id) ?? 0;
  // The lower of the levels left and the points left. At level 2 of 5 with 2 points unused it is
  // 2. Only this group's points are subtracted, so each group can spend the full total.
  const most = Math.min(need(max_lvl - level, Refused.AT_TOP), totalPt(game) - spent(group));
  need(most > 0, TEXT_NO_POINTS);
  // Any type but the maximum one raises the talent by a single level.
  const count = type.value === TalentConst.TALENT_UPGRADE_TYPE_MAX ? most : 1;
  group.set(id, level + count);
  game.send(M_TALENT_UPDATE, {
    groupId,
    updateList: [make(TalentInfoMsgVo, { id, lv: level + count })],
    ...totalsOf(group),
  });
  tellHeroes(game);
  reportDeed(game, 'raiseTalent', { count, of: id });
}

function answerReset(game: Game, { groupId: { value: groupId } }: C_TALENT_RESET): void {
  // An empty group is refused before the charge, so the item is not spent on nothing.
  need(groupOf(game, groupId).size);
  charge(game, [{ tid: TalentConst.RESET_TALENT_ITEM, count: 1 }]);
  groupOf(game, groupId).clear();
  tellGroups(game, [groupId]);
  tellHeroes(game);
}

function answerLvCfg(game: Game, { id, lvList }: C_TALENT_LV_CFG): void {
  need(TALENTS[id], Refused.GONE);
  const { attribute, step } = kindOfTalent(id);
  // A talent with an attribute puts its value in attData and leaves data at 0; others do the
  // reverse. A step of 50 at level 3 gives 150.
  const valueAt = (lv: number) =>
    attribute ? { data: 0, attData: [{ type: attribute, value: step * lv }] } : { data: step * lv, attData: [] };
  game.send(M_TALENT_LV_CFG, { id, list: lvList.map((lv) => make(TalentLvMsgVo, { lv, ...valueAt(lv) })) });
}

export default function talent(game: Game): void {
  // Levels in the other groups add no power until their group is used.
  addPower(game, 'talentFight', () => POWER_A_POINT * spent(talents(game).inUse));
  addHeroShare(game, () => talents(game).sums('attribute'));
  game.onChange(() => tellState(game));
  game.onNewDay(() => {
    talents(game).recallsToday = 0;
  });
  game.onEnter(() => {
    tellGroups(
      game,
      talents(game).groups.map((_, i) => i + 1),
    );
    // Forgetting the last text forces a send. Otherwise a client that has just entered would get
    // nothing when the state is the same as before.
    talents(game).told = '';
    tellState(game);
  });

  game.on(C_TALENT_UPGRADE, (command) => answerUpgrade(game, command));
  game.on(C_TALENT_RESET, (command) => answerReset(game, command));

  game.on(C_TALENT_USE, ({ groupId: { value: groupId } }) => {
    // Compares the Map objects themselves, so choosing the group already in use is refused.
    need(groupOf(game, groupId) !== talents(game).inUse);
    talents(game).useGroupId = groupId;
    tellHeroes(game);
  });

  game.on(C_TALENT_LV_CFG, (command) => answerLvCfg(game, command), { lvList: [0] });
}
