/*
 * Marks each tired side with its level and opens FightTiredTips on a tap. setData keeps both ids
 * for the tap handlers and sets the marks. Leaving the stage hides the tips, which are a panel of
 * their own and wouldn't go with this container.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_LEVEL } from '#core/text/words';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import { FightManager } from '../data/FightManager';
import { FightTiredTips } from './FightTiredTips';

function showLevel(tiredId: number, mark: Group, label: Label): void {
  // An id of 0 or less, an unknown id and a config without a level all give 0, which hides the
  // mark.
  const level = (tiredId > 0 && FightManager.getInstance().getFightTiredConfig(tiredId)?.level) || 0;
  mark.visible = level > 0;
  label.text = LanguageUtil.getLanguage(TEXT_LEVEL, level);
}

/** A mark on each side that is tired, because it has fought too often. */
export class FightTiredUI extends BaseContainer {
  gAttTired: Group;
  gDefTired: Group;
  gTxtAttTired: Label;
  gTxtDefTired: Label;
  private attTiredId: number;
  private defTiredId: number;

  constructor() {
    super('skins.FightTiredUI');
    this.touchEnabled = false;
    // The handler reads the id when the mark is tapped, so it follows the latest setData.
    this.onTap(this.gAttTired, () => FightTiredTips.getInstance().show(this.attTiredId));
    this.onTap(this.gDefTired, () => FightTiredTips.getInstance().show(this.defTiredId));
  }

  setData(attTiredId: number, defTiredId: number): void {
    this.attTiredId = attTiredId;
    this.defTiredId = defTiredId;
    showLevel(attTiredId, this.gAttTired, this.gTxtAttTired);
    showLevel(defTiredId, this.gDefTired, this.gTxtDefTired);
  }

  reset(): void {
    // Only the tips are hidden. The marks keep their state until the next setData.
    FightTiredTips.getInstance().hide();
  }

  override deActive(): void {
    super.deActive();
    this.reset();
  }
}
