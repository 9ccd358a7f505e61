/*
 * Links steps of the tutorial to objects of the HUD. A table built once per HUD says for each step
 * what to point at and what a tap does, and some entries can tell that the step is already
 * fulfilled. On each DO_NEXT_GUIDE the table is searched for the step the tutorial is in, which is
 * then either pointed at or skipped. If no entry fits, nothing happens here.
 */
import { ReportStatisticsUtil } from '#boot/report/ReportStatisticsUtil';
import { ReportStep } from '#boot/report/ReportStep';
import { HousekeeperController } from '#city/housekeeper/HousekeeperController';
import { Scene_Type } from '#core/app/SceneManager';
import { type BusEvent, EventName, type Sent } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SystemIconID } from '#core/const/SystemIconID';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { GuideConst } from '#guide/tutorial/GuideConst';
import { type GuidePoint, tutorial } from '#guide/tutorial/tutorial';
import { PanelTabType } from '#hero/info/PanelTabType';
import { BagViewTab } from '#items/bag/BagViewTab';
import { HudPart } from './HudPart';
import type { MainUI } from './MainUI';

/** A step of the tutorial in which the player taps something of the HUD. */
interface Lesson {
  /** The stages of the tutorial that have this step, with its number in each. */
  readonly at: Readonly<Record<string, number>>;
  /**
   * A function, so that the view is looked up when the step comes up and not when the table is
   * built.
   */
  readonly point: () => Pick<GuidePoint, 'view' | 'x' | 'y'>;
  readonly tap: () => void;
  /** Returns true if the player is already where the tap would lead. The step is then skipped. */
  readonly needless?: () => boolean;
  /** Skips the step. By default the tutorial goes on to the next one. */
  readonly skip?: () => void;
}

/**
 * The view itself is fixed when the table is built, so the skin's objects must exist by then.
 */
const on = (view: DisplayObject) => () => ({ view });
/**
 * Prepares an event to be sent later. The data is fixed at once, so values that change during the
 * game need a function of their own.
 */
const send =
  <Name extends BusEvent>(event: Name, ...data: Sent<Name>) =>
  () =>
    GameDispatcher.send(event, ...data);

function lessonsOf(hud: MainUI): readonly Lesson[] {
  const home = send(EventName.SHOW_MAINCITY_MAP);
  const world = send(EventName.ENTER_WARFARE_MAP);
  const campaign = send(EventName.SHOW_CITY_MAP);
  return [
    {
      at: { USE_BAG_HERO_DEBRIS: 1 },
      point: on(hud.gBtnBag),
      tap: send(EventName.OPEN_BAG_VIEW, BagViewTab.HERO),
    },
    {
      at: { HERO_UPGRADE: 2, HERO_UP_STAR: 1, EQUIP_STRENGTHEN: 1, EQUIP_AVANCE: 1 },
      point: on(hud.gBtnHero),
      tap: send(EventName.SHOW_HERO_ENTER_PANEL),
    },
    {
      at: { BATTLE_5: 4 },
      point: on(hud.gBtnHero),
      tap: send(EventName.SHOW_HERO_PANEL, [PanelTabType.HERO_INFO_TAB, GuideConst.FIRST_HERO_ID]),
    },
    { at: { BATTLE_7: 2, CITY_CONQUER_INCOME: 2 }, point: on(hud.gBtnRegion), tap: campaign },
    {
      at: { BATTLE_4: 2 },
      point: on(hud.gBtnRegion),
      // Goes to the same place as the entry above, but also reports the step, which is why
      // BATTLE_4 has its own entry.
      tap: () => {
        campaign();
        ReportStatisticsUtil.reportStep(ReportStep.CLICK_BATTLE);
      },
    },
    {
      at: { THOUSAND_FLOORS_TOWER: 2, DAILY_COPY: 2 },
      point: on(hud.gBtnGameHall),
      tap: send(EventName.OPEN_GAMEPLAY_VIEW),
    },
    {
      at: { COUNTRY: 2 },
      point: on(hud.gBtnCampSystem),
      tap: send(EventName.OPEN_CHOOSE_COUNTRY_PANEL),
      needless: () => hud.selfPlayerVo.campid !== 0,
      // Replaces the default skip: a player who already has a camp is recorded at step 1 of
      // NOBILITY_AWARD, whose steps 2 and 3 are further down.
      skip: () => tutorial.recordGuideData('NOBILITY_AWARD', 1),
    },
    {
      at: { BATTLE_BOX: 5, CELL_ROOM: 2, RANDOM_MARKET: 2 },
      point: on(hud.gBtnCity_1),
      tap: home,
      // hud.scenes is read only when the step comes up, so that part needn't exist yet when this
      // table is built. The same holds for hud.bars below.
      needless: () => hud.scenes.inMainCity,
    },
    {
      at: { NOBILITY_AWARD: 2 },
      point: on(hud.gBtnMoreControl),
      tap: () => hud.bars.openBottom(true),
      // With the bar already open, the default skip moves the tutorial on, and the icon inside the
      // bar can be pointed at next.
      needless: () => hud.bars.gBottomVisible,
    },
    {
      at: { NOBILITY_AWARD: 3 },
      // The bar is still sliding in, so the finger moves along with the icon.
      point: () => ({ view: hud.bars.gBottomIconBar.getSceneIcon(SystemIconID.MILITARY_RANK) ?? hud.gBtnMoreControl }),
      tap: send(EventName.BOTTOM_ICON_CLICK, SystemIconID.MILITARY_RANK),
    },
    { at: { WARFARE_ATTACK_MONSTER: 2 }, point: on(hud.gBtnWarMap), tap: world },
    { at: { WARFARE_ATTACK_MONSTER: 10 }, point: on(hud.gBtnCity), tap: home },
    {
      at: { AUTO_BUILD: 2 },
      point: on(hud.gBtnAutoHousekeeper),
      tap: () => HousekeeperController.getInstance().showHousekeeperMainPanel(),
    },
    {
      at: { COUNTRYWAR: 2 },
      point: on(hud.gBtnWarMap),
      tap: world,
      needless: () => hud.scenes.scene === Scene_Type.WARWORLD_MAP,
    },
  ];
}

/** Points at the HUD's buttons when the tutorial wants one tapped. */
export class HudTutorial extends HudPart {
  /**
   * Can use this.hud because field initializers of a subclass run after the base constructor,
   * which has stored it.
   */
  private readonly lessons = lessonsOf(this.hud);

  constructor(hud: MainUI) {
    super(hud);
    this.listen(EventName.DO_NEXT_GUIDE, this.addGuide);
  }

  private addGuide(): void {
    // The default for skip applies when an entry has none, so only COUNTRY departs from going on
    // to the next step.
    for (const { at, point, tap, needless, skip = () => tutorial.recordNextGuideStep() } of this.lessons) {
      // Looks for the one pair of stage and step that is current. In step 2 of BATTLE_7, for
      // instance, the entry for gBtnRegion matches with ["BATTLE_7", 2], and these two values go
      // on to pointAt.
      const place = Object.entries(at).find(([stage, step]) => tutorial.checkIsInGuide(stage, step));
      if (!place) continue;
      const [stage, step] = place;
      if (needless?.()) skip();
      else tutorial.pointAt({ stage, step, ...point(), tap });
      // The first match ends the search. Without this, the loop would go on after a skip has moved
      // the tutorial, and a later entry could match the new step within the same event.
      return;
    }
  }
}
