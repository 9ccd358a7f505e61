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

interface Target {
  readonly unit: Unit;
  readonly use: () => void;
}

/** Uses one of the adventure's items on whoever is chosen. */
abstract class ItemPanel extends PopPanel {
  gItem: PropRow;
  gTxtHint: Label;
  gTxtCounts: Label;
  gTxtEmpty: Label;
  gGroupTargets: Group;
  gBtnUse: SimpleButton;
  private gStrip: UnitStrip;
  private gChosen: number;

  constructor(
    private readonly tid: number,
    titleId: number,
    texts: { readonly hint: number; readonly empty: number },
  ) {
    super('skins.heroRiskItemPanel', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(titleId);
    this.gTxtHint.text = LanguageUtil.getLanguage(texts.hint);
    this.gTxtEmpty.text = LanguageUtil.getLanguage(texts.empty);
    this.gItem.show([{ tid, count: 1 }]);
  }

  protected abstract targets(): Target[];

  protected abstract timesUsed(): number;

  protected override configUI(): void {
    this.gStrip = new UnitStrip(this.gGroupTargets, (at) => this.choose(at));
    this.onTap(this.gBtnUse, this.use);
  }

  override active(): void {
    super.active();
    this.listen(EventName.HERO_RISK_DATA_UPDATE, () => this.choose(0));
    this.listen(BagManager.getInstance(), BagManager.UPDATE, () => this.choose(this.gChosen));
    this.choose(0);
  }

  private choose(at: number): void {
    const units = this.targets().map(({ unit }) => unit);
    const held = BagManager.getInstance().getPropCountByTid(this.tid);
    this.gChosen = at;
    this.gStrip.show(units, at);
    this.gTxtEmpty.visible = !units.length;
    this.gBtnUse.enabled = units.length > 0;
    this.gTxtCounts.htmlText = LanguageUtil.getLanguage(TEXT_COUNTS, itemNameOf(this.tid), held, this.timesUsed());
  }

  private use(): void {
    const target = this.targets()[this.gChosen];
    if (!target || !canPay([{ tid: this.tid, count: 1 }])) return;
    target.use();
    this.close();
  }
}

export class HeroRiskRecoveryPanel extends ItemPanel {
  constructor() {
    super(RiskItem.RECOVERY, TITLES.recovery, RECOVERY_TEXTS);
  }

  protected targets(): Target[] {
    return (manager().data?.heroList ?? [])
      .filter(({ hp, maxHp }) => hp < maxHp)
      .sort((a, b) => a.hp / a.maxHp - b.hp / b.maxHp)
      .map((unit) => ({ unit, use: () => HeroRiskController.getInstance().sendRecoveryCmd(unit.heroId) }));
  }

  protected timesUsed(): number {
    return manager().data?.hpRecoveryCount ?? 0;
  }
}

export class HeroRiskKillGuardPanel extends ItemPanel {
  constructor() {
    super(RiskItem.KILL_GUARD, TITLES.kill, KILL_TEXTS);
  }

  protected targets(): Target[] {
    return manager()
      .getGuardGridList()
      .map(({ gridId, guard }) => ({
        unit: guardUnit(manager().getId(gridId), guard),
        use: () => HeroRiskController.getInstance().sendKillGuardCmd(gridId),
      }));
  }

  protected timesUsed(): number {
    return manager().data?.killGuardCount ?? 0;
  }
}
