import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import type { PropBaseMsgVo } from '#items/prop/messages';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { SelectPropGrid } from '#ui/item/SelectPropGrid';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { M_HAPPY_LOTTERY_DRAW } from './messages';
import { CardStage, OpenCardManager } from './OpenCardManager';

const TITLE = 7730540;
const TEXT_CHOOSE = 7730541;
const TEXT_LOCKED = 7730542;
const TEXT_TAKEN = 7730543;
const TEXT_NONE_CHOSEN = 7730544;

const text = LanguageUtil.getLanguage;

/** Where the player chooses the final award of a session. */
export class AwardSelectPanel extends PopPanel {
  gTxtHint: Label;
  gTxtDes: Label;
  gGroup: Group;
  gBtnGet: SimpleButton;
  readonly gCells: SelectPropGrid[];
  private gAwards: readonly PropBaseMsgVo[];
  /** −1 while none is. */
  private gChosen: number;

  constructor() {
    super('skins.awardSelectPanel', Frame.DIALOG);
    this.gCells = [];
    this.gAwards = [];
    this.gChosen = -1;
    this.setSize(588, 480);
    this.setSubImgTitle(TITLE);
    this.onTap(this.gBtnGet, this.take);
  }

  override active(): void {
    super.active();
    this.gChosen = -1;
    this.listenPerFrame(GameDispatcher.getInstance(), EventName.UPDATE_HAPPY_LOTTERY_PANEL, this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { finalStage } = OpenCardManager.getInstance();
    const { awardList = [], state, scroeNum = 0 } = finalStage ?? {};
    this.gAwards = awardList;
    for (const spare of this.gCells.splice(awardList.length)) spare.removeFromParent();
    for (const [at, { tid, count }] of awardList.entries()) {
      this.gCells[at] ??= this.addCell(at);
      this.gCells[at].setData(tid, count);
    }
    this.gBtnGet.enabled = state === CardStage.READY;
    this.gTxtHint.text = text(
      state === CardStage.TAKEN ? TEXT_TAKEN : state === CardStage.READY ? TEXT_CHOOSE : TEXT_LOCKED,
      scroeNum,
    );
    this.showChoice();
  }

  private addCell(at: number): SelectPropGrid {
    const cell = this.gGroup.addChild(new SelectPropGrid());
    this.onTap(cell, () => {
      this.gChosen = at;
      this.showChoice();
    });
    return cell;
  }

  private showChoice(): void {
    for (const [at, cell] of this.gCells.entries()) cell.selected = at === this.gChosen;
    const item = this.gCells[this.gChosen]?.vo;
    this.gTxtDes.htmlText = item?.des ?? text(TEXT_NONE_CHOSEN);
  }

  private take(): void {
    const { finalStage } = OpenCardManager.getInstance();
    const award = this.gAwards[this.gChosen];
    if (finalStage?.state !== CardStage.READY) return;
    if (!award) {
      Message.show(text(TEXT_NONE_CHOSEN));
      return;
    }
    const { scroeNum: score } = finalStage;
    const { tid, count } = award;
    attempt(() => this.appDispatcher(EventName.REQUEST_LOTTERY_STAGE_AWARD, { score, tid, count }))
      .until(M_HAPPY_LOTTERY_DRAW, (answer) => answer.score === score)
      .done(() => this.close());
  }
}
