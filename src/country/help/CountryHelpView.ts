/*
 * Shows the nation's requests for help and lets the player answer one or all of them. Opening the
 * window draws what the manager already has and then asks the server for the list. Three events,
 * for the list, a changed request and a removed one, lead to the same `refresh`, which passes the
 * manager's list through `rows` before showing it.
 */
import { EventName } from '#core/bus/EventName';
import type { Group } from '#engine/layout/Group';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { KeptRows } from '#ui/list/KeptRows';
import type { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import { Frame } from '#ui/window/Frame';
import { fillWithList, showRows } from '#ui/window/fillWith';
import { PopPanel } from '#ui/window/PopPanel';
import { CountryController } from '../nation/CountryController';
import { CountryManager } from '../nation/CountryManager';
import type { CountryHelpVo } from '../nation/records';
import { CountryHelpItem } from './CountryHelpItem';
import { TEXT_NOBODY } from './texts';

const TITLE = 144;
const HELP_ENTRY = 3017;

/** The window with the nation's requests for help. The player's own come first. */
export class CountryHelpView extends PopPanel {
  gListPlace: Group;
  gBtnHelpAll: SimpleButton;
  gBtnDesc: SimpleButton;
  private gList: LumScroller;
  /**
   * The type is part of the key because a building and a science may share an id. The dashes keep
   * type 1 with id 12 apart from type 11 with id 2.
   */
  private readonly rows = new KeptRows<CountryHelpVo>(
    ({ userId, helpType, helpId }) => `${userId}-${helpType}-${helpId}`,
  );

  constructor() {
    super('skins.unionHelpViewSkin', Frame.MAIN);
    this.setImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.gList = fillWithList(this.gListPlace, CountryHelpItem, 6);
    this.onTap(this.gBtnDesc, () => this.appDispatcher(EventName.OPEN_HELP_CENTER, HELP_ENTRY));
    this.onTap(this.gBtnHelpAll, () => {
      // Zeros in place of a user, an id and a type ask to help with all requests at once.
      if (CountryManager.getInstance().getHelpNum()) CountryController.getInstance().sendCountryHelpCMD('0', 0, 0);
      else Message.say(TEXT_NOBODY);
    });
  }

  override active(): void {
    super.active();
    const { UPDATE_COUNTRY_HELP_LIST, UPDATE_COUNTRY_HELP_ITEM, DELETE_COUNTRY_HELP_ITEM } = EventName;
    for (const type of [UPDATE_COUNTRY_HELP_LIST, UPDATE_COUNTRY_HELP_ITEM, DELETE_COUNTRY_HELP_ITEM]) {
      this.listenPerFrame(type, this.refresh);
    }
    // Drawn before the request goes out, so the known rows appear without waiting for the answer.
    this.refresh();
    CountryController.getInstance().sendCountryHelpListCMD();
  }

  override deActive(): void {
    super.deActive();
    // Otherwise requests that ended during this visit would still be kept at the next opening.
    this.rows.clear();
  }

  private refresh(): void {
    const country = CountryManager.getInstance();
    showRows(this.gList, this.rows.update(country.getCountryHelpList()), TEXT_NOBODY);
    // The button can still be tapped, and then says why nothing happens.
    this.gBtnHelpAll.enabled = country.getHelpNum() > 0;
  }
}
