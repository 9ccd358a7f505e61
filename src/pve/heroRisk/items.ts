/*
 * Lets the player spend one of the adventure's items on a target: a wounded hero or a guard. The
 * base class runs the window, while its subclasses say who can be chosen, what is sent and how
 * often the item was used. Taps, server updates and bag changes all end in choose, which fetches
 * the targets anew and redraws everything from them.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { BagManager } from '#items/bag/BagManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { canPay } from '#ui/cost/price';
import type { PropRow } from '#ui/item/PropRow';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { RiskItem } from './constants';
import { HeroRiskController, itemNameOf } from './HeroRiskController';
import { guardUnit, type Unit, UnitStrip } from './HeroRiskHeroGrid';
import { HeroRiskManager } from './HeroRiskManager';

const TEXT_COUNTS = 7621103;
const RECOVERY_TEXTS = { hint: 7621104, empty: 7621105 };
const KILL_TEXTS = { hint: 7621106, empty: 1020271 };
const TITLES = { recovery: 7621103, kill: 7621104 };

const manager = () => HeroRiskManager.getInstance();

/**
 * One possible choice. The id is a hero's id in one window and a grid's in the other, and use
 * sends the matching command.
 */
interface Target {
  readonly id: number;
  readonly unit: Unit;
  readonly use: () => void;
}

/** The base of the windows that use one of the adventure's items on a chosen target. */
abstract class ItemPanel extends PopPanel {
  gItem: PropRow;
  gTxtHint: Label;
  gTxtCounts: Label;
  gTxtEmpty: Label;
  gGroupTargets: Group;
  gBtnUse: SimpleButton;
  private gStrip: UnitStrip;
  /** The id of the chosen target. Its index can't be stored, since the list changes with every answer. */
  private gChosen: number;

  constructor(
    private readonly tid: number,
    titleId: number,
    texts: { readonly hint: number; readonly empty: number },
  ) {
    // As a parameter property, tid is set only after super returns, so code that super runs can't
    // read it yet.
    super('skins.heroRiskItemPanel', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(titleId);
    this.gTxtHint.text = LanguageUtil.getLanguage(texts.hint);
    this.gTxtEmpty.text = LanguageUtil.getLanguage(texts.empty);
    this.gItem.show([{ tid, count: 1 }]);
  }

  /**
   * Builds the list afresh in the order of the strip; the first entry is chosen on opening. No id
   * may be 0, which choose takes for no choice.
   */
  protected abstract targets(): Target[];

  protected abstract timesUsed(): number;

  protected override configUI(): void {
    // The strip reports a position, which is turned into an id at once. A position without a
    // target gives undefined, and so 0.
    this.gStrip = new UnitStrip(this.gGroupTargets, (at) => this.choose(this.targets()[at]?.id));
    this.onTap(this.gBtnUse, this.use);
  }

  override active(): void {
    super.active();
    for (const type of [EventName.HERO_RISK_DATA_UPDATE, EventName.HERO_RISK_GRID_UPDATE] as const) {
      // The wrapper keeps the event's payload, such as the list of changed grids, from arriving as
      // the id.
      this.listen(type, () => this.choose(this.gChosen));
    }
    this.listen(EventName.HERO_RISK_HERO_UPDATE, () => this.choose(this.gChosen));
    this.listen(BagManager.getInstance(), BagManager.UPDATE, () => this.choose(this.gChosen));
    this.choose(this.targets()[0]?.id);
  }

  /**
   * Selects by id and redraws. If the third of three targets is chosen and the first drops out,
   * the position goes from 2 to 1 and the choice holds. If the chosen one is gone, the position is
   * -1 and the button is disabled.
   */
  private choose(id = 0): void {
    const targets = this.targets();
    const at = targets.findIndex((target) => target.id === id);
    const held = BagManager.getInstance().getPropCountByTid(this.tid);
    this.gChosen = id;
    this.gStrip.show(
      targets.map(({ unit }) => unit),
      at,
    );
    this.gTxtEmpty.visible = !targets.length;
    this.gBtnUse.enabled = at >= 0;
    this.gTxtCounts.htmlText = LanguageUtil.getLanguage(TEXT_COUNTS, itemNameOf(this.tid), held, this.timesUsed());
  }

  private use(): void {
    // Looks the target up again, so that the command belongs to the current list, and sends
    // nothing if he is gone or the item can't be paid.
    const target = this.targets().find(({ id }) => id === this.gChosen);
    if (!target || !canPay([{ tid: this.tid, count: 1 }])) return;
    this.closeIfSent(target.use);
  }
}

export class HeroRiskRecoveryPanel extends ItemPanel {
  constructor() {
    super(RiskItem.RECOVERY, TITLES.recovery, RECOVERY_TEXTS);
  }

  /**
   * Lists the worst wounded first, by share and not by amount: 50 of 200 (0.25) comes before 30 of
   * 100 (0.3), and a fallen hero with 0 leads. The filter makes a new array, so sorting leaves the
   * party's own order alone.
   */
  protected targets(): Target[] {
    return (manager().data?.heroList ?? [])
      .filter(({ hp, maxHp }) => hp < maxHp)
      .sort((a, b) => a.hp / a.maxHp - b.hp / b.maxHp)
      .map((unit) => ({
        id: unit.heroId,
        unit,
        use: () => HeroRiskController.getInstance().sendRecoveryCmd(unit.heroId),
      }));
  }

  protected timesUsed(): number {
    return manager().data?.hpRecoveryCount ?? 0;
  }
}

export class HeroRiskKillGuardPanel extends ItemPanel {
  constructor() {
    super(RiskItem.KILL_GUARD, TITLES.kill, KILL_TEXTS);
  }

  /**
   * A guard is identified by his grid, which is also what the command sends; getId supplies the id
   * that guardUnit needs for the picture.
   */
  protected targets(): Target[] {
    return manager()
      .getGuardGridList()
      .map(({ gridId, guard }) => ({
        id: gridId,
        unit: guardUnit(manager().getId(gridId), guard),
        use: () => HeroRiskController.getInstance().sendKillGuardCmd(gridId),
      }));
  }

  protected timesUsed(): number {
    return manager().data?.killGuardCount ?? 0;
  }
}
