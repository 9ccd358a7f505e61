/*
 * Presents a rival's hero with picture, power, facts and worn equipment. The panel is reused: show
 * stores the hero, opens the window and redraws it, while the callbacks set up once in configUI
 * read the stored hero when tapped. Taps only send events, for the tips of a piece or for the list
 * of attributes.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import type { ImageFront } from '#ui/text/ImageFront';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { AttMsgVo } from '../att/messages';
import { isGolden } from '../head/heroLooks';
import type { HeroVo } from '../own/HeroVo';
import { shownValue } from './attributeValues';
import type { HeroEquipGrid } from './HeroEquipGrid';
import type { HeroFactsView } from './HeroFactsView';
import { SLOTS, showWorn } from './HeroSlots';
import { showFigure } from './showFigure';

const EFFECT_GOLDEN = 7010;

/** The window of another player's hero. Nothing can be changed here. */
export class OtherHeroInfoPanel extends PopPanel {
  /**
   * The grids are reached by names built from the slot numbers, so the skin needs a part for each
   * entry of SLOTS, such as gEquip_1.
   */
  [slot: `gEquip_${number}`]: HeroEquipGrid;
  gBgImg: Image;
  gHeroImgGroup: Group;
  gHeroImg: Image;
  gCampIcon: Image;
  gNameImg: Image;
  gFightTxt: ImageFront;
  gFacts: HeroFactsView;
  private gHeroVo: HeroVo;
  private gGolden: LoopingEffect;

  constructor() {
    super('skins.otherHeroInfoPanel', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(23);
  }

  protected override configUI(): void {
    this.gGolden = new LoopingEffect(EFFECT_GOLDEN, (effect) => effect.showEffect(290, 232, this.gHeroImgGroup, 0));
    this.onTap(this.gFacts.gClickTxt, this.onTxtClickHandler);
    for (const slot of SLOTS) {
      const grid = this[`gEquip_${slot}`];
      grid.isOtherHeroEquip = true;
      grid.equipType = slot;
      grid.setCallBack(() => this.showTips(slot));
    }
  }

  show(hero: HeroVo): void {
    // The hero must be stored before updateView, which takes him from this field and also needs
    // the gGolden made in configUI.
    this.gHeroVo = hero;
    this.open();
    this.updateView();
  }

  override deActive(): void {
    super.deActive();
    // The looping effect is switched off with the window; updateView decides anew at the next
    // show.
    this.gGolden.shown = false;
  }

  private updateView(): void {
    const hero = this.gHeroVo;
    this.gBgImg.source = UrlManager.getHeroInfoBg(hero.quality);
    this.gNameImg.source = UrlManager.getHeroNameImgUrl(hero.heroConfigVo?.headpic ?? 0, hero.quality);
    // The power is shown as the server sent it: the player's collection strengthens only his own heroes.
    showFigure(this, hero, hero.fight);
    for (const slot of SLOTS) showWorn(this[`gEquip_${slot}`], hero);
    this.gFacts.show(hero);
    this.gGolden.shown = isGolden(hero);
  }

  private showTips(slot: number): void {
    const heroVo = this.gHeroVo;
    const propVo = heroVo.getEquipProp(slot);
    // An empty slot does nothing when tapped, unlike a slot of the player's own hero.
    if (propVo) this.appDispatcher(EventName.TIPS_OTHER_EQUIP_TIPS, { propVo, heroVo });
  }

  private onTxtClickHandler(): void {
    const hero = this.gHeroVo;
    // New objects are made, so the hero's own list keeps the values sent by the server. If 12 was
    // sent for an aptitude and the hero has 95, the list shows 95; a plain attribute sent as 300
    // stays 300.
    const list = hero.propertys.map(({ type, value }) =>
      Object.assign(new AttMsgVo(), { type, value: shownValue(hero, type.value, value) }),
    );
    this.appDispatcher(EventName.OPEN_HERO_PROPERTY_VIEW, list);
  }
}
