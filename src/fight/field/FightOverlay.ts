import { GameManager } from '#core/state/GameManager';
import { UrlManager } from '#core/url/UrlManager';
import { GameUtil } from '#core/util/GameUtil';
import { Layer } from '#engine/display/Layer';
import { stopTweens } from '#engine/time/tween';
import { HeroManager } from '#hero/own/HeroManager';
import { EffectManager } from '#ui/effect/EffectManager';
import type { FightVo } from '../data/FightVo';
import type { LivethingVo } from '../data/LivethingVo';
import { FightTween } from '../time/FightClock';
import { clipFiles } from './FightLoader';
import { makeFightWidget } from './fightWidgets';

const SLIDE = 1200;
const COMBO_EFFECTS = [1512, 1513];

const combosOf = (units: readonly LivethingVo[]) =>
  HeroManager.getInstance().getHeroGroupSkills(units.map(({ tid }) => tid));

/** The widgets above the field. They are hidden between two fights. */
export class FightOverlay extends Layer {
  private readonly gTiredUI = makeFightWidget('tired');
  private readonly gArmyAdviserSkillUI = makeFightWidget('adviser');
  private readonly gPetLay = makeFightWidget('pets');
  private readonly gComboSkillUI = makeFightWidget('combo');
  readonly gFightUI = makeFightWidget('hud');
  private readonly gGodWeaponLay = makeFightWidget('godWeapon');
  private readonly gFightDataView = makeFightWidget('dataView');
  private readonly all = [
    this.gTiredUI,
    this.gArmyAdviserSkillUI,
    this.gPetLay,
    this.gComboSkillUI,
    this.gFightUI,
    this.gGodWeaponLay,
  ].flatMap((widget) => (widget ? [this.addChild(widget)] : []));

  getResList(fight: FightVo): string[] {
    const icons = combosOf(fight.attHeroList).map(({ iconId }) => UrlManager.getHeroGroupSkillIcon(iconId));
    const effects = icons.length ? COMBO_EFFECTS.flatMap((id) => EffectManager.getEffectConfigVo(id)?.src || []) : [];
    return [
      ...icons,
      ...effects.flatMap((src) => clipFiles(UrlManager.getEffectURL(src))),
      ...this.all.flatMap((widget) => widget.getEffResList?.(fight) ?? []),
    ];
  }

  /** Shows the widgets for this fight. The prelude's has no strip at the top and no adviser skills. */
  show(fight: FightVo, isPrelude: boolean): void {
    const { gFightUI: hud, gArmyAdviserSkillUI: adviser, gComboSkillUI: combo } = this;
    const { attHeroList, defHeroList, attGodWeapon, defGodWeapon } = fight;
    for (const widget of this.all) widget.visible = !isPrelude || (widget !== hud && widget !== adviser);
    if (hud) {
      hud.y = -194;
      hud.setData(fight);
      FightTween.get(hud).to({ y: GameManager.getInstance().topOffsetY }, SLIDE);
    }
    if (adviser) {
      adviser.setData(attHeroList, defHeroList);
    }
    if (combo) {
      combo.y = 17;
      combo.setData(combosOf(attHeroList), combosOf(defHeroList), attHeroList);
      FightTween.get(combo).to({ y: 260 }, SLIDE);
    }
    this.gTiredUI?.setData(fight.attTiredId, fight.defTiredId);
    this.gGodWeaponLay?.setData(attGodWeapon, defGodWeapon);
    this.gPetLay?.setData(fight, 200);
  }

  showDataView(fight: FightVo): void {
    const view = this.gFightDataView;
    if (!view) return;
    this.addChild(view).initData(fight);
    this.fitStage();
  }

  /** Places the widgets at the lower edge of the screen. */
  fitStage(): void {
    const { gArmyAdviserSkillUI: adviser, gFightDataView: view } = this;
    const { stageWidth, stageHeight } = GameUtil;
    if (adviser) adviser.y = stageHeight - 220;
    view?.position.set(Math.floor((stageWidth - view.width) / 2), stageHeight - 200);
  }

  /** Stops all movements of the widgets where they are. */
  halt(): void {
    for (const widget of this.all) stopTweens(widget);
  }

  reset(): void {
    this.halt();
    for (const widget of this.all) {
      widget.reset?.();
      widget.visible = false;
    }
    this.gFightDataView?.reset?.();
    this.gFightDataView?.removeFromParent();
  }
}
