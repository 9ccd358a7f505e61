import { EventName } from '#core/bus/EventName';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import type { HeroTalentConfigVo } from '../../config/configs';
import { TalentIconRow } from './TalentIconRow';

/** The talents that one star offers; the one that the hero has is bright. */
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

  /** From 1; 0: he has none of them. */
  set activateTalentSeq(seq: number) {
    for (const [at, icon] of this.gLine.icons.entries()) icon.grey = at + 1 !== seq;
  }

  /** Greys all of them, so it comes before `activateTalentSeq`. */
  set locked(value: boolean) {
    for (const icon of this.gLine.icons) icon.locked = value;
    this.activateTalentSeq = 0;
  }

  updateSelect(talent: HeroTalentConfigVo | null): void {
    this.gLine.select(talent);
  }
}
