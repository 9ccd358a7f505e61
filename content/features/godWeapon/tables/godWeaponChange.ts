/*
 * Builds one row for each form, with its icon, model and waking ids taken from the catalogue's
 * helpers. The tasks are numbered by their place in the list, from 1, so putting a line in between
 * renumbers the ones after it.
 */
import { HandlerType } from '#core/const/HandlerType';
import { MoneyId } from '#core/money/MoneyId';
import type { GodWeaponChangeRow } from '#hero/godWeapon/configs';
import { ACTIVE_BY_TASKS, SIGNET_ITEM } from '#hero/godWeapon/constants';
import { EARNED_FORM, FORMS, iconItem, modelOf, wakingOf } from '../catalogue';

const { OPEN_GOD_WEAPON, OPEN_CITY_MAP_AND_SELECT } = HandlerType;

/** `kind` tells the server what the task counts. */
const TASKS = (
  [
    ['raiseGodWeapon', 4, '培养神兵4次', MoneyId.GOD_WEAPON_SBFS, 20, OPEN_GOD_WEAPON],
    ['useSignet', 1, '使用神兵符印', SIGNET_ITEM, 2, OPEN_GOD_WEAPON],
    ['cityLevel', 20, '主城达到20级', MoneyId.GOD_WEAPON_LSS, 10, OPEN_CITY_MAP_AND_SELECT],
    ['raiseWeaponForm', 1, '升级幻化外形', MoneyId.GOD_WEAPON_SBZL, 5, OPEN_GOD_WEAPON],
  ] as const
).map(([kind, value, des, tid, num, jump], at) => ({
  type: at + 1,
  kind,
  value,
  des,
  award_id: tid,
  award_num: num,
  fun_id: `${jump}`,
}));

/**
 * Spreading one of two objects keeps `active_task` off the other forms altogether, instead of
 * leaving an undefined field there.
 */
export default Object.fromEntries(
  FORMS.map(({ id, name, desc }): [number, GodWeaponChangeRow] => [
    id,
    {
      name,
      desc,
      headpic: iconItem(id),
      model_id: modelOf(id),
      pre_attack_effect: wakingOf(id),
      sort: id,
      ...(id === EARNED_FORM ? { active_type: ACTIVE_BY_TASKS, active_task: TASKS } : { active_type: 0 }),
    },
  ]),
);
