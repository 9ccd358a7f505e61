/*
 * Opens the season contest from its button and, while the contest's scene is shown, fills the
 * HUD's layer over the map with other features' views and a column of call-ups. HudScenes calls
 * show with each new layout, and the bus events refresh the column in between. The column's items
 * are borrowed from their call-ups and handed back before every rebuild, on hiding and on dispose.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { param } from '#core/config/param';
import { SystemIconID } from '#core/const/SystemIconID';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { mayUse } from '#guide/functionOpen/mayUse';
import { Message } from '#ui/message/Message';
import { HudPart } from './HudPart';
import { type CallUp, hudQuestions } from './hudQuestions';
import { contestDayAhead } from './hudRules';
import type { MainUI } from './MainUI';

const PARAM_MOST_CALL_UPS = 1005;
const TEXT_OPENS_ON_DAY = 1020255;
const TEXT_NOT_OPEN = 1020115;
const TEXT_TO_CAPITAL: Readonly<Record<number, number>> = { 1: 1020178, 2: 1020180, 3: 1020179 };
const RADAR_WIDTH = 168;
const CALL_UP_PITCH = 72;

/** The button of the season contest, and the HUD's parts over its map. */
export class HudContest extends HudPart {
  /**
   * Maps each displayed item to the call-up that lent it, so that it can be returned there. The
   * size also gives the next free place in the column.
   */
  private readonly callUps = new Map<DisplayObject, CallUp>();

  constructor(hud: MainUI) {
    super(hud);
    hud.buttons.add(hud.gBtnZhengba, () => this.enter());
    hud.buttons.lead(hud.gBtnZhengbaReturnCapital, EventName.ZHENGBA_CAMERA_MOVE_TO_CAPITAL);
    this.listen(
      [EventName.ZHENGBA_CALL_UP_LIST_UPDATE, EventName.ZHENGBA_CALL_UP_ITEM_CON_REFRESH],
      this.updateZhengbaCallUpItem,
    );
    // The upper part of a city's window is open, and shows the city on the map. The HUD's parts would cover it there.
    this.listen([EventName.ZHENGBA_CAPITAL_INFO_PANEL_OPENED], () => (hud.gZhengbaCon.alpha = 0));
    // Only the alpha changes, so gZhengbaCon still counts as visible, and a call-up update that
    // comes in the meantime still fills the column.
    this.listen([EventName.ZHENGBA_CAPITAL_INFO_PANEL_CLOSED], () => (hud.gZhengbaCon.alpha = 1));
  }

  show(shown: boolean): void {
    const { gZhengbaCon, gBtnZhengbaReturnCapital, width } = this.hud;
    gZhengbaCon.visible = shown;
    gBtnZhengbaReturnCapital.visible = shown;
    this.showView('contestRadar', gZhengbaCon, shown)?.position.set(width - RADAR_WIDTH, 48);
    this.showView('contestArmy', gZhengbaCon, shown)?.position.set(0, 126);
    this.showView('contestEntrance', gZhengbaCon, shown)?.position.set(0, 51);
    // Has to follow the change of visible, which it reads. When the contest is left, it returns
    // the items and adds none.
    this.updateZhengbaCallUpItem();
    // Without a contest the camp counts as 0, which has no entry in the table, so the button keeps
    // the text it had.
    const text = TEXT_TO_CAPITAL[hudQuestions.contest()?.camp ?? 0];
    if (text) gBtnZhengbaReturnCapital.textId = text;
  }

  override dispose(): void {
    this.clearCallUps();
    super.dispose();
  }

  private enter(): void {
    const day = contestDayAhead();
    if (day) {
      Message.say(TEXT_OPENS_ON_DAY, day);
      return;
    }
    if (!mayUse(SystemIconID.ZHENGBA)) return;
    const contest = hudQuestions.contest();
    if (!contest || contest.stage === 'NOT_OPEN') Message.say(TEXT_NOT_OPEN);
    else if (contest.stage === 'COMPETITION' && contest.isSignUp) GameDispatcher.send(EventName.SHOW_ZHENGBA);
    else {
      GameDispatcher.send(EventName.OPEN_ZHENGBA_SEASON_PANEL);
      contest.zhengbaSignUpTip = true;
      this.hud.bubbles.update();
    }
  }

  private updateZhengbaCallUpItem(): void {
    const { gZhengbaCon, gZhengbaCallUpIconCon } = this.hud;
    this.clearCallUps();
    if (!gZhengbaCon.visible) return;
    for (const callUp of hudQuestions.callUps().slice(0, param(PARAM_MOST_CALL_UPS))) {
      const item = gZhengbaCallUpIconCon.addChild(callUp.pop());
      // The size is read before the item enters the map, so the items stand at 0, 72, 144 and so
      // on.
      item.y = CALL_UP_PITCH * this.callUps.size;
      this.callUps.set(item, callUp);
    }
  }

  private clearCallUps(): void {
    for (const [item, callUp] of this.callUps) {
      // The item leaves the display before it goes back, so its call-up receives it without a
      // parent.
      item.removeFromParent();
      callUp.push(item);
    }
    this.callUps.clear();
  }
}
