/*
 * Answers the commands of the hero collection: formations are activated, then upgraded for money,
 * and awards are claimed for the progress. The state lies in Collection, and the handlers here
 * check, charge and report. Activation and upgrade both end in setLevel, because a new level
 * changes the formation list, the achievements and the attributes of the heroes.
 */
import { MoneyId } from '#core/money/MoneyId';
import { AttConst } from '#hero/att/AttConst';
import { AchieveState } from '#hero/collection/achievements';
import {
  C_HERO_ACHIEVEMENT_AWARD,
  C_HERO_FORMATION_ACTIVATE,
  C_HERO_FORMATION_INFO,
  C_HERO_FORMATION_UPGRADE,
  M_HERO_ACHIEVEMENT,
  M_HERO_FORMATION_INFO,
} from '#hero/collection/messages';
import { amountsOf } from '#items/prop/amounts';
import { addItems, charge } from '../bag/items';
import type { Game } from '../Game';
import { addHeroShare } from '../hero/attributes';
import { Heroes } from '../hero/Heroes';
import { tellHeroes } from '../hero/owning';
import { need, Refused } from '../refusal';
import { AWARDS, COSTS, Collection, FORMATIONS } from './Collection';

export default function collection(game: Game): void {
  const state = () => game.state(Collection);
  // Counts by the history of heroes, not by those owned now.
  const collectedOf = (id: number) =>
    need(FORMATIONS[id]).group.filter(({ hero_id }) => game.state(Heroes).history.has(hero_id)).length;

  const tellAchievements = () => {
    const achieveVoArr = Object.keys(AWARDS).map((id) => ({ id: Number(id), state: state().stateOf(Number(id)) }));
    game.send(M_HERO_ACHIEVEMENT, { activaNum: state().levels.size, levelNum: state().levelSum, achieveVoArr });
  };
  const tell = () => {
    const { levels, bonus } = state();
    const ids = Object.keys(FORMATIONS).map(Number);
    const groupList = [1, 2, 3, 4].map((groupId) => {
      const its = ids.filter((id) => FORMATIONS[id]?.belong === groupId);
      return { groupId, curNum: its.filter((id) => levels.has(id)).length, totalNum: its.length };
    });
    // An inactive formation is sent with level 0. totalNum is the cost in the row of the present
    // level, or 0 if there is no such row.
    const formationList = ids.map((id) => {
      const lv = levels.get(id) ?? 0;
      return { id, lv, curNum: collectedOf(id), totalNum: COSTS[lv]?.cost ?? 0 };
    });
    const fight = AttConst.getFightByAttVoList(bonus);
    game.send(M_HERO_FORMATION_INFO, { fight, attList: bonus, groupList, formationList });
    tellAchievements();
  };
  const setLevel = (id: number, level: number) => {
    state().levels.set(id, level);
    tell();
    // The bonus is part of the heroes' attributes, so they are sent again too.
    tellHeroes(game);
  };

  game.onSeed((start) => start === 'middle' && addItems(game, [{ tid: MoneyId.HERO_FORMATION, count: 50 }]));
  // Passed as a function, so that the bonus is read from the levels of the moment.
  addHeroShare(game, () => state().bonus, { addedByClient: true });

  game.on(C_HERO_FORMATION_INFO, tell);
  game.on(C_HERO_FORMATION_ACTIVATE, ({ id }) => {
    const { group } = need(FORMATIONS[id], Refused.GONE);
    // Without this check, activating again would set an upgraded formation back to level 1.
    need(!state().levels.has(id));
    need(collectedOf(id) === group.length, Refused.NOT_MET);
    setLevel(id, 1);
  });
  game.on(C_HERO_FORMATION_UPGRADE, ({ id }) => {
    const level = need(state().levels.get(id), Refused.NOT_MET);
    // The row of the present level holds the price of leaving it: from 3 to 4 costs COSTS[3]. A
    // missing row means the top, and need refuses before anything is charged.
    charge(game, [{ tid: MoneyId.HERO_FORMATION, count: need(COSTS[level], Refused.AT_TOP).cost }]);
    setLevel(id, level + 1);
  });
  game.on(C_HERO_ACHIEVEMENT_AWARD, ({ id }) => {
    const awards = amountsOf(need(AWARDS[id], Refused.GONE).reward);
    // Checked apart from the state, so that a claimed award gets its own refusal and not NOT_MET.
    need(!state().claimed.has(id), Refused.CLAIMED);
    need(state().stateOf(id) === AchieveState.CLAIMABLE, Refused.NOT_MET);
    state().claimed.add(id);
    addItems(game, awards);
    tellAchievements();
  });
}
