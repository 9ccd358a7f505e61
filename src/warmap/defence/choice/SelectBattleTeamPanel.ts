/*
 * Lists the armies that match the open tab. The tab's index picks a state from `TAB_STATES`,
 * `WarfareManager` gives the armies for it, and `BattleTeamList` draws them. `gCurIndex` is below
 * 0 while no tab is chosen, which makes `open` start with the first one.
 */
import { FightState } from '#core/const/FightState';
import { Frame } from '#ui/window/Frame';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { MapBattleTeamItemType } from '../../army/armyRules';
import { WarfareManager } from '../../army/WarfareManager';
import { BattleTeamList } from './BattleTeamList';
import type { TeamTarget } from './MapBattleTeamItemView';

const TITLE = 29;
const TAB_TEXTS = [59054, 59038, 59005, 59057];
/**
 * Goes by index with `TAB_TEXTS`, so both must keep the same order and length. Undefined asks for
 * armies without naming a state.
 */
const TAB_STATES = [undefined, FightState.LEISURE, FightState.GO_ATTACK, FightState.COLLECTING];

/** The field armies, with a tab for each thing that they may be doing. */
export class SelectBattleTeamPanel extends PopTabPanel {
  private readonly list = this.addChild(new BattleTeamList(() => this.close()));
  private target: TeamTarget | null = null;

  constructor() {
    super('', Frame.MAIN);
    this.setImgTitle(TITLE);
    this.list.scale.set(1.1, 1.1);
    this.list.anchors = { left: 20, top: 140, bottom: 32 };
  }

  protected override initTabDatas(): void {
    this.makeTabs(TAB_TEXTS);
  }

  setAttackTarget(target: TeamTarget): void {
    this.target = target;
  }

  override setIndex(index: number): void {
    if (index === this.gCurIndex) return;
    this.gCurIndex = index;
    this.gTabBtns.changeIndexOnly(index);
    const armies = WarfareManager.getInstance().getTeamListByState(TAB_STATES[index]);
    this.list.show(armies, this.target, MapBattleTeamItemType.DEFAULT);
  }

  override open(): void {
    if (this.gCurIndex < 0) this.setIndex(0);
    super.open();
  }

  override deActive(): void {
    super.deActive();
    this.target = null;
    // `setIndex` ignores the index that it already has, so without this the next `open` would show
    // the old cards again.
    this.gCurIndex = -1;
  }
}
