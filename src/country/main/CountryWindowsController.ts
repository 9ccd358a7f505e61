/*
 * Connects bus events with the nation's windows. The events in the table share one path: check
 * that the player may enter, then open the window by its name. The remaining events are wired
 * singly, because they close a window or hand data to it once it has been created. The entry check
 * applies to the table's events only.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { TEXT_CHOOSE_NATION } from '#core/text/words';
import { mayUse } from '#guide/functionOpen/mayUse';
import { RoleManager } from '#player/role/RoleManager';
import { Message } from '#ui/message/Message';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { WarfareMapManager } from '#warmap/store/WarfareMapManager';
import { CountryManager } from '../nation/CountryManager';

/** The nation's windows, each with the event that opens it. */
const WINDOWS = [
  ['OPEN_COUNTRY_VIEW', 'country.CountryPanel'],
  ['OPEN_COUNTRY_BUILD_VIEW', 'country.CountryBuildView'],
  ['OPEN_NOBILITY_VIEW', 'country.NobilityView'],
  ['OPEN_COUNTRY_LOG_PANEL', 'country.CountryLogPanel'],
  ['OPEN_CAMP_RENAME_PANEL', 'country.CampRenamePanel'],
  ['OPEN_OFFICAL_PANEL', 'country.OfficalPanel'],
  ['OPEN_OFF_RIGHT_PANEL', 'country.OfficalRightPanel'],
  ['OPEN_VOTE_PANEL', 'country.VotePanel'],
  ['OPEN_COUNTRY_HELP_VIEW', 'country.CountryHelpView'],
  ['OPEN_COUNTRY_GIFT_VIEW', 'country.CountryGiftView'],
  ['OPEN_COUNTRY_TASK_PANEL', 'country.CountryTaskPanel'],
  ['OPEN_HONOUR_PANEL', 'country.HonourPanel'],
] as const;

/**
 * Needs both an available function and a nation. The order matters: while the function isn't
 * available, the player isn't told to choose a nation. With `campid` 0 he gets that message and
 * the result is false; with 2 it is true.
 */
function mayEnter(): boolean {
  if (!mayUse(SystemIconID.MAIN_COUNTRY)) return false;
  if (!RoleManager.selfPlayerVo.campid) Message.say(TEXT_CHOOSE_NATION);
  return RoleManager.selfPlayerVo.campid > 0;
}

/** Opens and closes the nation's windows. */
export class CountryWindowsController extends Controller {
  override listNotification(): void {
    // The two functions are taken off the manager and called without it, so they must not rely on
    // `this`.
    const { creatPanel, closePanel } = PopPanelManager;
    const country = CountryManager.getInstance();
    // A new window without opening data needs only a row in the table. The check runs at each
    // event, so joining a nation takes effect at once.
    for (const [event, name] of WINDOWS) this.addEventListener(event, () => mayEnter() && creatPanel(name, true));
    this.addEventListener(EventName.CLOSE_COUNTRY_VIEW, () => closePanel('country.CountryPanel'));
    this.addEventListener(EventName.CLOSE_COUNTRY_TASK_VIEW, () => closePanel('country.CountryTaskPanel'));
    // The data of the event is handed on to the window. If no window is returned, `open` is
    // skipped.
    this.addEventListener(EventName.OPEN_ORDER_PANEL, ({ data }) =>
      creatPanel('country.OfficalOrderPanel')?.open(data),
    );
    this.addEventListener(EventName.OPEN_FIRE_PANEL, ({ data }) => creatPanel('country.OfficalFirePanel')?.open(data));
    this.addEventListener(EventName.OPEN_CALL_BACK_VIEW, ({ data }) =>
      creatPanel('country.OfficalCallBackView')?.open(data),
    );
    this.addEventListener(EventName.OPEN_COUNTRY_CALL_PANEL, () => {
      // Read when the event arrives, so the view gets the place at which the player's map is
      // centred at that time.
      const { x, y } = RoleManager.selfPlayerVo.mapCenterPt;
      creatPanel('country.OfficalSendCallView')?.open(WarfareMapManager.getInstance().getMapVo(x, y));
    });
    // The box gets all rows of its table each time it is opened.
    this.addEventListener(EventName.OPEN_HONOUR_BOX, () =>
      creatPanel('country.HonourBox', true)?.setData(country.tables.honourBoxRows.all()),
    );
  }
}
