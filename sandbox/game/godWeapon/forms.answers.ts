/*
 * Activates forms of god weapons, raises their levels, pays out the tasks that open them and puts
 * a form on a weapon. A form starts when each of its tasks has been claimed, so a player goes from
 * claiming tasks to activation and only then to raising and selecting. The handlers check first,
 * then charge or record, then answer, and keep their results in the shared Armoury state.
 * Activation and level-up both go through one step that pays for a level and refreshes the heroes.
 */
import { rowsOf } from '#content/tables';
import { SystemIconID } from '#core/const/SystemIconID';
import type { GodWeaponTaskRow } from '#hero/godWeapon/configs';
import { GodWeaponChangeTaskStatus } from '#hero/godWeapon/constants';
import * as wire from '#hero/godWeapon/messages';
import { TEXT_NOT_ACTIVE } from '#hero/godWeapon/texts';
import { amountsOf } from '#items/prop/amounts';
import { addItems, charge } from '../bag/items';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { tellHeroes } from '../hero/owning';
import { opensAt } from '../opensAt';
import { need, Refused } from '../refusal';
import { progressOf } from '../task/goals';
import { Armoury, formRow } from './Armoury';

declare module '../deeds' {
  interface DeedKinds {
    raiseWeaponForm: "levels of weapons' forms, of the form";
  }
}

type Task = GodWeaponTaskRow & { readonly kind: string };

const ROWS = rowsOf<{ readonly active_task?: readonly Task[] }>('godWeaponChange');
const { INCOMPLETE, CANRECEIVE, HASGOT } = GodWeaponChangeTaskStatus;

/**
 * A claim outranks progress, so a claimed task stays HASGOT even if its count later drops. With
 * value 5, a count of 3 gives INCOMPLETE and 5 gives CANRECEIVE.
 */
function stateOf(game: Game, changeId: number, { type, kind, value }: Task) {
  const num = progressOf(game, { kind, count: value });
  const isTaken = game.state(Armoury).taken.has(`${changeId}_${type}`);
  return { type, num, status: isTaken ? HASGOT : num >= value ? CANRECEIVE : INCOMPLETE };
}

/**
 * A form without active_task yields an empty array, which flatMap drops from the list.
 */
export const formTasks = (game: Game) =>
  Object.entries(ROWS).flatMap(([id, row]) => {
    const changeId = Number(id);
    return row?.active_task ? { changeId, taskList: row.active_task.map((task) => stateOf(game, changeId, task)) } : [];
  });

export default function weaponForms(game: Game): void {
  const armoury = () => game.state(Armoury);
  const needOpen = () => need(game.player.mainCityLv.value >= opensAt(SystemIconID.GOD_WEAPON_CHANGE), Refused.LEVEL);

  // The row of the current level holds the price, while the next row only has to exist. From level
  // 3, row 4 must be there and the item_cost of row 3 is charged. The new level is stored before
  // tellHeroes, because the heroes' share reads it from the Armoury.
  function rise(id: number, level: number): { id: number; lv: number } {
    const row = need(formRow(id, level + 1) && formRow(id, level), Refused.AT_TOP);
    charge(game, amountsOf(row.item_cost));
    armoury().forms.set(id, level + 1);
    tellHeroes(game);
    return { id, lv: level + 1 };
  }

  game.onChange(() => {
    const changeTaskList = formTasks(game);
    // Only the counts are compared, not the statuses, so a claim by itself sends no update here;
    // its own answer tells the client.
    const progress = changeTaskList.flatMap(({ taskList }) => taskList.map(({ num }) => num)).join();
    if (armoury().told.isNews('tasks', progress)) game.send(wire.M_GODWEAPON_CHANGE_TASK_UPDATE, { changeTaskList });
  });

  game.on(wire.C_GODWEAPON_CHANGE_ACTIVE, ({ id: { value: id } }) => {
    const { active_task: tasks = [] } = need(ROWS[id], Refused.GONE);
    needOpen();
    need(!armoury().forms.has(id));
    // A form without tasks passes, since every() holds for an empty list.
    need(
      tasks.every((task) => stateOf(game, id, task).status === HASGOT),
      Refused.NOT_MET,
    );
    // Level 0 stands for a form that isn't active yet, so this charges the row of level 0 and
    // stores level 1.
    game.send(wire.M_GODWEAPON_CHANGE_ACTIVE, rise(id, 0));
  });

  game.on(wire.C_GODWEAPON_CHANGE_LVUP, ({ id: { value: id } }) => {
    game.send(wire.M_GODWEAPON_CHANGE_LVUP, rise(id, need(armoury().forms.get(id))));
    reportDeed(game, 'raiseWeaponForm', { of: id });
  });

  game.on(wire.C_GODWEAPON_CHANGE_SELECT, ({ id: { value: id }, changeId: { value: changeId } }) => {
    const weapon = need(armoury().weapons.get(id), TEXT_NOT_ACTIVE);
    // A changeId of 0 takes the form off and needs no activated form.
    need(!changeId || armoury().forms.has(changeId));
    // A form sits on one weapon at a time, so it leaves its former weapon before the new one gets
    // it.
    for (const other of armoury().weapons.values()) if (other.changeId === changeId) other.changeId = 0;
    weapon.changeId = changeId;
    game.send(wire.M_GODWEAPON_CHANGE_SELECT, { id, changeId });
  });

  game.on(wire.C_GODWEAPON_CHANGE_TASK_GET, ({ changeId: { value: changeId }, type: { value: type } }) => {
    const task = need(ROWS[changeId]?.active_task?.find((each) => each.type === type));
    const { status } = stateOf(game, changeId, task);
    needOpen();
    need(status === CANRECEIVE, status === HASGOT ? Refused.CLAIMED : Refused.NOT_MET);
    // The key must have the same shape as the one in stateOf, or the task would stay claimable.
    armoury().taken.add(`${changeId}_${type}`);
    addItems(game, [{ tid: task.award_id, count: task.award_num }]);
    game.send(wire.M_GODWEAPON_CHANGE_TASK_GET, { changeId, type });
  });
}
