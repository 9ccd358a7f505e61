import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import type { PropBaseMsgVo } from '#items/prop/messages';
import { AwardChoicePanel } from '../shared/AwardChoicePanel';
import { M_HAPPY_LOTTERY_DRAW } from './messages';
import { CardStage, OpenCardManager } from './OpenCardManager';

const TITLE = 7730540;
const TEXT_CHOOSE = 7730541;
const TEXT_LOCKED = 7730542;
const TEXT_TAKEN = 7730543;

/** Where the player chooses the final award of a session. */
export class AwardSelectPanel extends AwardChoicePanel {
  constructor() {
    super(TITLE);
  }

  override active(): void {
    super.active();
    this.choose(-1);
    this.listenPerFrame(EventName.UPDATE_HAPPY_LOTTERY_PANEL, this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { awardList = [], state, scroeNum = 0 } = OpenCardManager.getInstance().finalStage ?? {};
    this.showAwards(awardList);
    this.gBtnGet.enabled = state === CardStage.READY;
    this.gTxtHint.text = LanguageUtil.getLanguage(
      state === CardStage.TAKEN ? TEXT_TAKEN : state === CardStage.READY ? TEXT_CHOOSE : TEXT_LOCKED,
      scroeNum,
    );
  }

  protected take({ tid, count }: PropBaseMsgVo): void {
    const { finalStage } = OpenCardManager.getInstance();
    if (finalStage?.state !== CardStage.READY) return;
    const { scroeNum: score } = finalStage;
    attempt(() => this.appDispatcher(EventName.REQUEST_LOTTERY_STAGE_AWARD, { score, tid, count }))
      .until(M_HAPPY_LOTTERY_DRAW, (answer) => answer.score === score)
      .done(() => this.close());
  }
}
