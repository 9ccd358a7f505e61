import { Scene_Type, SceneManager } from '#core/app/SceneManager';
import { type BusEvent, EventName, type Signal } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { HudPart } from './HudPart';
import type { MainUI } from './MainUI';

/** The buttons that lead from one scene to another. */
const WAYS = ['gBtnCity', 'gBtnCity_1', 'gBtnWarMap', 'gBtnRegion', 'gBtnZhengba', 'gBtnCountryLevy'] as const;

interface Layout {
  readonly scene: Scene_Type;
  /** The event that says that the scene is shown. */
  readonly shown: BusEvent;
  /** The event that closes the scene. */
  readonly hide: Signal;
  readonly ways: readonly (typeof WAYS)[number][];
  /** The distance between the small "city" button and the right edge. */
  readonly homeMargin?: number;
}

const MAIN_CITY: Layout = {
  scene: Scene_Type.MAINCITY_MAP,
  shown: EventName.SHOW_MAINCITY_MAP_COMPLETE,
  hide: EventName.HIDE_MAINCITY_MAP,
  ways: ['gBtnWarMap', 'gBtnRegion', 'gBtnZhengba', 'gBtnCountryLevy'],
};

const LAYOUTS: readonly Layout[] = [
  MAIN_CITY,
  {
    scene: Scene_Type.COPYCITY_MAP,
    shown: EventName.SHOW_CITY_MAP_COMPLETE,
    hide: EventName.HIDE_CITY_MAP,
    ways: ['gBtnWarMap', 'gBtnCity_1'],
    homeMargin: 187,
  },
  {
    scene: Scene_Type.ZHENGBA,
    shown: EventName.SHOW_ZHENGBA_COMPLETE,
    hide: EventName.HIDE_ZHENGBA,
    ways: ['gBtnWarMap', 'gBtnCity_1'],
    homeMargin: 4,
  },
  {
    scene: Scene_Type.WARWORLD_MAP,
    shown: EventName.ENTER_WARFARE_MAP_COMPLETE,
    hide: EventName.LEAVE_WARFARE_MAP,
    ways: ['gBtnCity', 'gBtnRegion', 'gBtnZhengba', 'gBtnCountryLevy'],
  },
];

/** When a scene is shown, closes the others, and changes the HUD's layout. */
export class HudScenes extends HudPart {
  private layout = MAIN_CITY;

  constructor(hud: MainUI) {
    super(hud);
    for (const layout of LAYOUTS) this.listen(layout.shown, () => this.enter(layout));
  }

  /** The scene whose layout the HUD has. A battle doesn't change it. */
  get scene(): Scene_Type {
    return this.layout.scene;
  }

  get inMainCity(): boolean {
    return this.layout === MAIN_CITY;
  }

  apply(): void {
    const { hud, inMainCity } = this;
    const { ways, homeMargin = 0 } = this.layout;
    for (const way of WAYS) hud[way].visible = ways.includes(way);
    hud.gBtnCity_1.anchors = { right: homeMargin };
    hud.contest.show(this.scene === Scene_Type.ZHENGBA);
    hud.bars.show(inMainCity);
    hud.head.show(inMainCity);
    hud.recording.show(inMainCity);
    hud.widgets.update();
    hud.bubbles.update();
  }

  private enter(layout: Layout): void {
    for (const other of LAYOUTS) if (other !== layout) GameDispatcher.send(other.hide);
    this.layout = layout;
    // The other scenes set `sceneId` themselves.
    if (layout.scene === Scene_Type.ZHENGBA) SceneManager.getInstance().sceneId = layout.scene;
    this.apply();
  }
}
