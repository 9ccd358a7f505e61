/*
 * Lists the stages of one prayer type and sends claims for their rewards. `claim` changes nothing
 * here: the manager marks the stage as taken when the answer arrives, and its update event redraws
 * the list.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import { SummonStagePanel } from '#hero/party/SummonStagePanel';
import { GodEquipmentPrayManager } from './GodEquipmentPrayManager';
import { M_GOD_EQUIP_PRAY_STAGE_AWARD, PrayType } from './messages';

const TEXT_MADE = 994759;

/** The rewards for a number of prayers. */
export class GodEquipmentStageRewardPanel extends SummonStagePanel {
  private type: PrayType;

  constructor() {
    super('skins.godEquipmentStageRewardPanel');
    this.type = PrayType.FIRST;
  }

  show(type: PrayType): void {
    // Set before opening, because `updateView` reads the type to find the progress.
    this.type = type;
    this.open();
  }

  override active(): void {
    super.active();
    this.listenPerFrame(EventName.UPDATE_GOD_EQUIP_PRAY_VIEW, this.updateView);
    this.updateView();
  }

  protected claim(id: number): void {
    const { type } = this;
    // Waits for the answer with the same id, so that the answer for another stage doesn't end this
    // attempt.
    attempt(EventName.REQUEST_GOD_EQUIP_PRAY_STAGE_AWARD, { type, id }).until(
      M_GOD_EQUIP_PRAY_STAGE_AWARD,
      (answer) => answer.id.value === id,
    );
  }

  private updateView(): void {
    const { stateList = [], times = 0 } = GodEquipmentPrayManager.getInstance().infoOf(this.type) ?? {};
    this.showStages(stateList, times, LanguageUtil.getLanguage(TEXT_MADE, times));
  }
}
