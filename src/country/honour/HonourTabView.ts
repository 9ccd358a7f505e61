/*
 * Shows the ranking for one kind of honour, which the tab's index selects from `HONOUR_TYPES`.
 * When the page becomes active, it draws the player's own row from the data at hand and asks for
 * the ranking through an event. The manager's update for the same type then redraws both the list
 * and the own row.
 */
import { EventName } from '#core/bus/EventName';
import type { Group } from '#engine/layout/Group';
import { RoleManager } from '#player/role/RoleManager';
import { PopTabView } from '#ui/base/PopTabView';
import type { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import { fillWithList, showRows } from '#ui/window/fillWith';
import { CountryManager } from '../nation/CountryManager';
import { HonourType } from '../nation/constants';
import { HonourItem } from './HonourItem';

const TEXT_NOBODY = 65968;
const TEXT_TIMES = 7604062;
const TEXT_PRESTIGE = 7604063;

/** The `HonourType` of each tab. */
export const HONOUR_TYPES = [HonourType.BUILD, HonourType.PRESTIGE, HonourType.COUNTRY_WAR];

/** The page with one ranking of honour, and the player's own row below it. */
export class HonourTabView extends PopTabView {
  gTxtCounted: Label;
  gListPlace: Group;
  gOwnPlace: Group;
  private gList: LumScroller;
  private gOwn: HonourItem;

  constructor() {
    super('skin.honourTabView');
  }

  protected override configUI(): void {
    this.gList = fillWithList(this.gListPlace, HonourItem, 4);
    this.gOwn = this.gOwnPlace.addChild(new HonourItem());
  }

  override active(): void {
    super.active();
    const type = HONOUR_TYPES[this.tabIndex];
    this.gTxtCounted.textId = type === HonourType.PRESTIGE ? TEXT_PRESTIGE : TEXT_TIMES;
    this.listen(CountryManager.getInstance(), CountryManager.UPDATA_HONOUR, ({ data }) => {
      // The update event carries a type, and those for the other kinds are ignored.
      if (data === type) this.showRanking(type);
    });
    // Fills the row before the ranking is requested, so it isn't blank during the wait.
    this.showOwn(type);
    this.appDispatcher(EventName.GET_HONOUR_RANK, type);
  }

  private showRanking(type: number): void {
    const rows = CountryManager.getInstance()
      .getHonourInfo(type)
      .map((entry) => ({ ...entry, type }));
    showRows(this.gList, rows, TEXT_NOBODY);
    this.showOwn(type);
  }

  private showOwn(type: number): void {
    const country = CountryManager.getInstance();
    const { userId: playerId, name: playerName } = RoleManager.selfPlayerVo;
    const entry = country.getHonourInfo(type).find((member) => member.playerId === playerId);
    // With `||`, a count of 0 in the entry also falls back to the count in the player's own
    // record.
    const killNum = entry?.killNum || country.honour.getHonorCountByType(type);
    // The order matters: the entry replaces the defaults of rank 0 and no boxes, while `killNum`
    // and `type` replace what the entry has. A player without an entry keeps the defaults.
    this.gOwn.data = { playerId, playerName, rank: 0, boxNum: 0, ...entry, killNum, type };
  }
}
