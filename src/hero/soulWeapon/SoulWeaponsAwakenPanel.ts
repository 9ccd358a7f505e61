/*
 * Awakens the weapon of a hero. When the step succeeds, the panel closes, the strengthening panel
 * opens for the same hero id and a message is shown.
 */
import { EventName } from '#core/bus/EventName';
import { Message } from '#ui/message/Message';
import type { HeroVo } from '../own/HeroVo';
import { SoulWeaponStepPanel } from './SoulWeaponStepPanel';

const TEXT_AWAKEN = 7613030;
const TEXT_AWAKENED = 7613031;

export class SoulWeaponsAwakenPanel extends SoulWeaponStepPanel {
  constructor() {
    super(TEXT_AWAKEN);
  }

  setData({ heroId }: HeroVo): void {
    this.gHeroId = heroId;
    this.updateView();
  }

  protected onRisen(): void {
    this.close();
    this.appDispatcher(EventName.OPEN_SOUL_WEAPONS_STRENGH_PANEL, { id: this.gHeroId });
    Message.say(TEXT_AWAKENED);
  }
}
