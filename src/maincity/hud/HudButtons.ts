import { type BusEvent, EventName, type Sent } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SystemIconID } from '#core/const/SystemIconID';
import { TEXT_CHOOSE_NATION } from '#core/text/words';
import type { DisplayObject, Point } from '#engine/display/DisplayObject';
import { mayUse } from '#guide/functionOpen/mayUse';
import { tutorial } from '#guide/tutorial/tutorial';
import { MapManager } from '#pve/campaign/data/MapManager';
import { Message } from '#ui/message/Message';
import { TapGuard } from '#ui/widget/TapGuard';
import { HudPart } from './HudPart';
import type { MainUI } from './MainUI';
import { MainUIManager } from './MainUIManager';

const TAP_PAUSE = 150;
/** The width at the left of the bottom row that is left free for the button to the world map. */
const ROW_START = 140;
const SEPARATOR_OFFSET = 32.5;
const ORIGIN = { x: 0, y: 0 };

/** The main buttons: their places, what they open, and which taps are ignored. */
export class HudButtons extends HudPart {
  private readonly guard = new TapGuard(TAP_PAUSE);
  private readonly byFunction: ReadonlyMap<number, DisplayObject>;

  constructor(hud: MainUI) {
    super(hud);
    this.byFunction = new Map([
      [SystemIconID.MAIN_BAG, hud.gBtnBag],
      [SystemIconID.MAIN_HERO, hud.gBtnHero],
      [SystemIconID.MAIL_ICON, hud.gBtnMail],
      [SystemIconID.GAME_PLAY, hud.gBtnGameHall],
      [SystemIconID.MAIN_COUNTRY, hud.gBtnCampSystem],
      [SystemIconID.CITY_BATTLE, hud.gBtnRegion],
      [SystemIconID.MAIN_WAR_WORLD, hud.gBtnWarMap],
    ]);
    this.lead(hud.gBtnCity, EventName.SHOW_MAINCITY_MAP);
    this.lead(hud.gBtnCity_1, EventName.SHOW_MAINCITY_MAP);
    this.lead(hud.gBtnWarMap, EventName.ENTER_WARFARE_MAP);
    this.lead(hud.gBtnHero, EventName.SHOW_HERO_ENTER_PANEL);
    this.lead(hud.gBtnBag, EventName.OPEN_BAG_VIEW);
    this.lead(hud.gBtnMail, EventName.SHOW_MAIL_PANEL);
    this.lead(hud.gBtnGameHall, EventName.OPEN_GAMEPLAY_VIEW);
    this.lead(hud.gBtnSolorTerm, EventName.OPEN_CALENDAR_PANEL);
    this.add(hud.gBtnCampSystem, () => this.openNation());
    this.add(hud.gBtnRegion, () => {
      MapManager.getInstance().pastCityVO = null;
      GameDispatcher.send(EventName.SHOW_CITY_MAP);
    });
    this.onTap(hud.gBtnCountryLevy, this.onLevyBtnTouchHandler);
  }

  /**
   * Makes a part of the skin a button. After a tap on one of the HUD's buttons, the others ignore taps for a moment.
   */
  add(button: DisplayObject, act: () => void): void {
    this.onTap(button, () => {
      if (tutorial.checkGameClickEnable() && this.guard.pass()) act();
    });
  }

  /** Makes a button that opens another feature's window with an event. */
  lead<Name extends BusEvent>(button: DisplayObject, event: Name, ...data: Sent<Name>): void {
    this.add(button, () => GameDispatcher.send(event, ...data));
  }

  /** The place of a function's button on the stage, even if it is hidden. */
  pointOf(systemId: number): Point | null {
    return this.byFunction.get(systemId)?.toGlobal(ORIGIN) ?? null;
  }

  updateMainBtnPos(): void {
    const { hud } = this;
    const row = [hud.gBtnHero, hud.gBtnBag, hud.gBtnMail, hud.gBtnGameHall, hud.gBtnCampSystem, hud.gBtnMoreControl];
    const lines = [hud.gImgLine_1, hud.gImgLine_2, hud.gImgLine_3, hud.gImgLine_4, hud.gImgLine_5];
    const slot = (hud.width - ROW_START) / row.length;
    row.forEach((button, i) => {
      button.x = Math.round(ROW_START + (i + 0.5) * slot);
      if (lines[i]) lines[i].x = button.x + SEPARATOR_OFFSET;
    });
    const { uIBtnPointDic } = MainUIManager.getInstance();
    for (const [systemId, button] of this.byFunction) uIBtnPointDic[systemId] = button.toGlobal(ORIGIN);
  }

  private openNation(): void {
    if (!mayUse(SystemIconID.MAIN_COUNTRY)) return;
    if (this.hasNation()) GameDispatcher.send(EventName.OPEN_COUNTRY_VIEW);
    else GameDispatcher.send(EventName.OPEN_CHOOSE_COUNTRY_PANEL);
  }

  private onLevyBtnTouchHandler(): void {
    if (mayUse(SystemIconID.MAIN_COUNTRY) && this.hasNation()) GameDispatcher.send(EventName.OPEN_COUNTRY_CITY_VIEW, 1);
  }

  /** Whether the player has chosen a nation. If not, he is told to. */
  private hasNation(): boolean {
    if (this.hud.selfPlayerVo.campid) return true;
    Message.say(TEXT_CHOOSE_NATION);
    return false;
  }
}
