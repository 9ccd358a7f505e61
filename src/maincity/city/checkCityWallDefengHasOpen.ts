import { SystemIconID } from '#core/const/SystemIconID';
import { mayUse } from '#guide/functionOpen/mayUse';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';

/** Whether heroes can defend the wall already. This isn't in the manager, since managers don't show messages. */
export function checkCityWallDefengHasOpen(showMessage = true): boolean {
  const id = SystemIconID.MAIN_CITY_WALL;
  return showMessage ? mayUse(id) : SystemOpenManager.getInstance().isSystempOpen(id);
}
