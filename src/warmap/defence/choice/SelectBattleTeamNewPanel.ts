import { EventName } from '#core/bus/EventName';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { MapBattleTeamItemType } from '../../army/armyRules';
import { WarfareManager } from '../../army/WarfareManager';
import { BattleTeamList } from './BattleTeamList';
import type { TeamTarget } from './MapBattleTeamItemView';

const TITLE = 62;

/** The field armies, to choose one for a target or only to watch them. */
export class SelectBattleTeamNewPanel extends PopPanel {
  private readonly list = this.addChild(new BattleTeamList(() => this.close()));
  private target: TeamTarget | null = null;
  private purpose: number = MapBattleTeamItemType.DEFAULT;

  constructor() {
    super('', Frame.DIALOG);
    this.setSize(588, 609);
    this.setSubImgTitle(TITLE);
    this.list.position.set(21, 62);
    this.list.height = 528;
  }

  protected override registerGlobalEventHandler(): void {
    // The player sends his army from the formation window, so this window isn't needed any more.
    this.listen(EventName.OPEN_MAP_EMBATTLE_PANEL, () => this.close());
  }

  setDefault(): void {
    this.purpose = MapBattleTeamItemType.DEFAULT;
    this.target = null;
  }

  setAttackTarget(target: { posX: number; posY: number }): void {
    this.purpose = MapBattleTeamItemType.FIGHT;
    this.target = target;
  }

  setCoDefenseTarget(target: { playerId: string }): void {
    this.purpose = MapBattleTeamItemType.CO_DEFENSE;
    this.target = target;
  }

  override open(): void {
    this.list.show(WarfareManager.getInstance().getTeamListByState(), this.target, this.purpose);
    super.open();
  }
}
