/*
 * Offers the player's armies as rows and sends the chosen one to answer a call. showPanel stores
 * the city and the call, rebuilds the rows and only then opens the window, so both ids are set
 * before a tap can use them. A tap on a row just moves the selection; the checks run when the join
 * button is tapped, and the order then leaves as a bus event.
 */
import { EventName } from '#core/bus/EventName';
import type { Group } from '#engine/layout/Group';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { OP_ANSWER_CALL } from '../data/constants';
import { refusal } from '../data/refusal';
import { ZhengbaManager } from '../data/ZhengbaManager';
import { TEXT_NO_ARMY, TEXT_NO_TROOPS, TEXT_THERE_ALREADY } from '../texts';
import { ZhengbaMyArmyItem } from './ZhengbaMyArmyItem';

const TITLE = 447;
const WIDTH = 588;
const ROW_PITCH = 147;
const BOTTOM = 96;

const map = () => ZhengbaManager.getInstance();

/** Lets the player choose the army that he sends after a call for help. */
export class ZhengbaMyArmyPanel extends PopPanel {
  gGroupArmies: Group;
  gGroupBottom: Group;
  gTxtNoArmy: Label;
  gBtnEmbattle: SimpleButton;
  gBtnJoin: SimpleButton;
  /**
   * Rows are made once and reused, so this list can be longer than the list of armies. Surplus
   * rows stay here but are not in the group.
   */
  private readonly rows: ZhengbaMyArmyItem[] = [];
  private cityId = 0;
  private callId = 0;
  /** The number of the chosen army; 0 for none. */
  private chosen = 0;

  constructor() {
    super('skins.zhengbaMyArmyPanel', Frame.DIALOG_NO_STRIP);
    this.setImgTitle(TITLE);
    this.onTap(this.gBtnEmbattle, () => {
      // This window closes, since its list doesn't change while it is open, and the player may set up another army.
      this.close();
      this.appDispatcher(EventName.OPEN_ZHENGBA_EMBATTLE_PANEL, { embattleId: 1 });
    });
    this.onTap(this.gBtnJoin, this.join);
  }

  showPanel(cityId: number, callId: number): void {
    this.cityId = cityId;
    this.callId = callId;
    this.fill();
    this.open();
  }

  private fill(): void {
    const armies = map().getHasHeroArmyList();
    this.gGroupArmies.removeChildren();
    for (const [at, { armyNumber }] of armies.entries()) {
      this.rows[at] ??= this.makeRow();
      this.gGroupArmies.addChild(Object.assign(this.rows[at], { armyNumber, y: ROW_PITCH * at }));
    }
    // This comes after the rows have their new numbers, and it drops the choice from an earlier
    // opening.
    this.choose(0);
    this.gTxtNoArmy.visible = !armies.length;
    // An empty list still takes the height of one row. With three armies the bottom group starts
    // 147 * 3 + 2 = 443 pixels below the top of the list.
    this.gGroupBottom.y = this.gGroupArmies.y + ROW_PITCH * Math.max(1, armies.length) + 2;
    this.setSize(WIDTH, this.gGroupBottom.y + BOTTOM);
  }

  private makeRow(): ZhengbaMyArmyItem {
    const row = new ZhengbaMyArmyItem();
    // The number is read at the tap, because fill may give a reused row another army.
    this.onTap(row, () => this.choose(row.armyNumber));
    return row;
  }

  private choose(armyNumber: number): void {
    this.chosen = armyNumber;
    for (const row of this.rows) row.selected = row.armyNumber === armyNumber;
  }

  private join(): void {
    if (!this.mayJoin()) return;
    const answer = { formationId: this.chosen, callId: this.callId };
    this.closeIfSent(() => this.appDispatcher(EventName.SEND_ZHENGBA_CITY_BATTLE_CALL_JOIN, answer));
  }

  private mayJoin(): boolean {
    const army = map().getArmyInfo(this.chosen);
    if (!army) return refusal(true, TEXT_NO_ARMY);
    const state = map().getArmyStateCfg(army.actionState);
    // A state that is missing from the table also refuses the army, but with a log entry instead
    // of a tip.
    if (!state?.nextIds.includes(OP_ANSWER_CALL)) {
      if (state) Message.show(state.tips);
      else console.log(`军队配置状态表没有该状态：${army.actionState}`);
      return false;
    }
    // Only a standing army is refused here; one on the march passes even if its cityId names this
    // city.
    if (!army.isMarching && army.cityId === this.cityId) return refusal(true, TEXT_THERE_ALREADY);
    return map().getArmyTroops(this.chosen) > 0 || refusal(true, TEXT_NO_TROOPS);
  }
}
