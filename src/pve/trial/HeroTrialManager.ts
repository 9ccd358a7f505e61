import { ConfigTable } from '#core/config/ConfigTable';
import { Manager } from '#core/state/Manager';

export class TrialFloorRow {
  /** The hero who stands for the floor. */
  hero_id = 0;
  lvl = 0;
  /** The ids of what he may say. */
  write: readonly number[] = [];
}

export class HeroTrialManager extends Manager {
  readonly floors = new ConfigTable(TrialFloorRow);

  getFloorHeroCfg(floorId: number): TrialFloorRow | null {
    return this.floors.get(floorId);
  }
}
