import { EventName } from '#core/bus/EventName';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import type { HeroTalentConfigVo } from '../../config/configs';
import { TalentIconRow } from './TalentIconRow';

/** A row with the talents that one star offers. All are grey except for the hero's own. */
export class HeroChangeTalentItem extends BaseContainer {
  gTxtIndex: Label;
  private gTalents: readonly HeroTalentConfigVo[] = [];
  private readonly gLine = new TalentIconRow(this, (talent) =>
    this.appDispatcher(EventName.HERO_CHANGE_TALENT_PANEL_SELECT_TALENT, talent),
  );

  constructor() {
    super('skins.heroChangeTalentItem');
  }

  set index(value: number) {
    this.gTxtIndex.text = `${value}`;
  }

  get talentConfigList(): readonly HeroTalentConfigVo[] {
    return this.gTalents;
  }

  set talentConfigList(talents: readonly HeroTalentConfigVo[]) {
    this.gTalents = talents;
    this.gLine.show(talents, 150, 14, 136);
  }

  /** The number of the hero's talent, from 1; 0 if he has none of these. */
  set activateTalentSeq(seq: number) {
    for (const [at, icon] of this.gLine.icons.entries()) icon.grey = at + 1 !== seq;
  }

  /** Makes all talents grey, so set this before `activateTalentSeq`. */
  set locked(value: boolean) {
    for (const icon of this.gLine.icons) icon.locked = value;
    this.activateTalentSeq = 0;
  }

  updateSelect(talent: HeroTalentConfigVo | null): void {
    this.gLine.select(talent);
  }
}
