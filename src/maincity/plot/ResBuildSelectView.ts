/*
 * Offers the kinds of building for one plot and sends the player's choice. Opening fills an entry
 * for each kind and selects one; later taps on entries come back over the bus. Each selection
 * replaces the description and the cost rows, and the build button checks both the entry's
 * obstacle and these rows before it sends anything. The rows on display are therefore also the
 * price that is checked.
 */
import { ProduceManager } from '#city/produce/ProduceManager';
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import type { Group } from '#engine/layout/Group';
import { type GuidePlace, tutorial } from '#guide/tutorial/tutorial';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { MoneyConsumeItem } from '#ui/cost/MoneyConsumeItem';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { MainCityManager } from '../city/MainCityManager';
import { ResBuildSelectViewItem } from './ResBuildSelectViewItem';

const TITLE = 160;
/** The steps of the tutorial that use this window. */
const GUIDED: readonly GuidePlace[] = [
  ['BUILD_FARM', 3],
  ['BUILD_WOOD', 3],
  ['BUILD_WOOD', 6],
];

/** Lets the player choose what is built on an empty plot, and shows what that costs. */
export class ResBuildSelectView extends PopPanel {
  gGroupKinds: Group;
  gTxtDesc: Label;
  gGroupCost: Group;
  gBtnBuild: SimpleButton;
  private entries: ResBuildSelectViewItem[];
  private chosen: ResBuildSelectViewItem | null;
  private costs: MoneyConsumeItem[];

  constructor() {
    super('skins.ResBuildSelectViewSkin', Frame.DIALOG_RISING);
    this.setSubImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.entries = [];
    this.chosen = null;
    this.costs = [];
    this.onTap(this.gBtnBuild, this.build);
  }

  /** Opens the window. Without a kind, the first one that can be built is selected. */
  override open(plotId: number, kind?: number): void {
    super.open();
    const { entries } = this;
    for (const [i, choice] of MainCityManager.getInstance().getResBuildSelectVoList().entries()) {
      // Entries are created once for each position in the list and filled again at every later
      // opening.
      entries[i] ??= this.gGroupKinds.addChild(new ResBuildSelectViewItem());
      // A kind without produce data gets a maximum of 0, so it counts as used up. The data must be
      // set before the selection below, which reads each entry's obstacle.
      entries[i].setData(choice, plotId, ProduceManager.getInstance().getResVoById(choice.id)?.maxNum ?? 0);
    }
    const wanted = entries.find((entry) => entry.getVoId() === kind);
    // A wanted kind is selected even if it can't be built, so that the player sees its description
    // and price. If every kind has an obstacle, the first entry is taken.
    const first = wanted ?? entries.find((entry) => entry.obstacle === null) ?? entries[0];
    if (first) this.choose(first);
    this.guide();
  }

  override deActive(): void {
    super.deActive();
    this.clearCosts();
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(ResBuildSelectViewItem.RESBUILD_ITEM_CLICK, this.onEntry);
    this.listen(EventName.DO_NEXT_GUIDE, this.guide);
  }

  private onEntry({ data: entry }: LumEvent<ResBuildSelectViewItem>): void {
    // A tap on a kind with an obstacle shows the reason and leaves the former choice as it is.
    if (mayBuild(entry)) this.choose(entry);
  }

  private choose(entry: ResBuildSelectViewItem): void {
    const { id, name, desc } = entry.getVo();
    this.chosen = entry;
    for (const each of this.entries) each.setSelect(each === entry);
    this.gTxtDesc.text = `${name}：${desc}`;
    this.clearCosts();
    // A new building starts at level 1, so that level's price is shown. Without a table entry
    // there are no rows, and the check in build() then passes.
    for (const { type, count } of MainCityManager.getInstance().tables.getCostInBuildLvlConfigByIdAndLv(id, 1) ?? []) {
      const row = this.gGroupCost.addChild(MoneyConsumeItem.getItem());
      row.setMoneyTypeAndCount(type, count);
      this.costs.push(row);
    }
  }

  private build(): void {
    const { chosen } = this;
    // The obstacle is checked again, because a kind can be selected on opening without being
    // buildable. The cost check stops at the first row that isn't met.
    if (!chosen || !mayBuild(chosen) || !this.costs.every((row) => row.meet)) return;
    const building = { kind: chosen.getVoId(), posId: chosen.gPosId };
    // The window stays open if the request isn't sent, for example while an earlier building is
    // still on its way.
    this.closeIfSent(() => this.appDispatcher(EventName.SEND_BUILD_ON_PLOT, building));
  }

  private clearCosts(): void {
    // splice(0) empties the list while handing out its rows, so a second call finds nothing to
    // reset.
    for (const row of this.costs.splice(0)) {
      row.removeFromParent();
      row.reset();
    }
  }

  private guide(): void {
    // The tap runs build(), so a guided tap passes the same checks as a usual one.
    for (const [stage, step] of GUIDED)
      tutorial.pointAt({ view: this.gBtnBuild, stage, step, tap: () => this.build() });
  }
}

/** Whether the kind can be built. If not, the player is told why. */
function mayBuild({ obstacle }: ResBuildSelectViewItem): boolean {
  if (obstacle) Message.show(obstacle);
  return obstacle === null;
}
