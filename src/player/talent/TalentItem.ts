/*
 * Draws one talent of a tree and asks for its window when tapped. The owner calls setData to fill
 * the cell, and reads isUnlocked afterwards to decide where the cell belongs. An id without a
 * config leaves the cell as it was.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import { TalentManager } from './TalentManager';

/** A talent in its tree. */
export class TalentItem extends BaseContainer {
  gImgIcon: Image;
  gTxtName: Label;
  gTxtLevel: Label;
  isUnlocked: boolean;
  private gTalent: { groupId: number; id: number };

  constructor() {
    super('skins.talentItem');
  }

  protected override configUI(): void {
    this.onTap(this, () => this.appDispatcher(EventName.OPEN_TALENT_PROGRESS_PANEL, this.gTalent));
  }

  setData(groupId: number, id: number): void {
    const talents = TalentManager.getInstance();
    const talent = talents.getTalentCfgVo(id);
    if (!talent) return;
    this.isUnlocked = talents.isUnlocked(groupId, talent);
    // Complete is tested first, because a complete talent usually counts as unlocked too and would
    // otherwise get that colour.
    const color = talents.isComplete(groupId, id) ? 0xffd75a : this.isUnlocked ? 0xede2d1 : 0xa09a90;
    this.gTalent = { groupId, id };
    this.gImgIcon.source = talent.iconUrl;
    this.gTxtName.text = talent.name;
    this.gTxtLevel.text = `${talents.levelOf(groupId, id)}/${talent.maxLv}`;
    this.gTxtName.textColor = this.gTxtLevel.textColor = color;
  }
}
