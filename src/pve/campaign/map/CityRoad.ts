/*
 * Draws one region's cities as a row of tappable stops joined by a road. `CityRoad.show` picks
 * which cities fit, hands each to a `CityRoadStop` and spaces the stops evenly. A stop takes its
 * look from the city's state, and on a tap either says that the city is locked or asks for the
 * attack window. Both classes work on the data of `MapManager`, so the row has to be shown again
 * after that data changes.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { hasLevelFor } from '../attack/requirements';
import type { CityVo } from '../data/CityVo';
import { CityState } from '../data/constants';
import { MapManager } from '../data/MapManager';
import { TEXT_LOCKED } from '../texts';

/** The most cities that fit into the row. Of a larger region, those around the next city are shown. */
const MOST_STOPS = 7;

/**
 * Has to have an entry for each state that a city can take, since `show` reads it without a
 * fallback.
 */
const LOOKS = {
  [CityState.LOCK]: { picture: 'city_json.city_stop_ahead_png', color: 0xb9b0a0 },
  [CityState.OPEN]: { picture: 'city_json.city_stop_next_png', color: 0xffe08a },
  [CityState.PASS]: { picture: 'city_json.city_stop_taken_png', color: 0xfff3d0 },
};

class CityRoadStop extends BaseContainer {
  gImgGate: Image;
  gStars: Group;
  gTxtName: Label;
  private city: CityVo;

  constructor() {
    super('skins.CityRoadStop');
  }

  protected override configUI(): void {
    // The stop takes the tap as a whole, so its picture, stars and name don't catch it.
    this.touchChildren = false;
    this.touchArea = true;
    this.onTap(this, this.visit);
  }

  show(city: CityVo): void {
    this.city = city;
    this.gImgGate.source = LOOKS[city.state].picture;
    this.gTxtName.text = city.name;
    this.gTxtName.textColor = LOOKS[city.state].color;
    this.gStars.visible = city.state === CityState.PASS;
    // With `star` 2 the children 0 and 1 are lit and the later ones are dark.
    (this.gStars.children as Image[]).forEach((star, at) => {
      star.source = at < city.star ? 'city_json.city_star_png' : 'city_json.city_starOff_png';
    });
  }

  private visit(): void {
    const { city } = this;
    if (city.state === CityState.LOCK) Message.say(TEXT_LOCKED);
    else if (hasLevelFor(city)) {
      // Set before the event goes out, so that whoever handles it already finds this city.
      MapManager.getInstance().pastCityVO = city;
      this.appDispatcher(EventName.OPEN_CITY_ENEMY_EMBATTLE_PANEL, { cityId: city.id });
    }
  }
}

/** A region's cities in a row, with the stars that they have given. */
export class CityRoad extends BaseContainer {
  gImgWay: Image;
  gStops: Group;

  constructor() {
    super('skins.CityRoad');
  }

  show(regionId: number): void {
    const manager = MapManager.getInstance();
    const all = manager.getRegionCities(regionId);
    const around = manager.getRegionPassCityCount(regionId) - Math.floor(MOST_STOPS / 2);
    // Keeps the window inside the region. With 12 cities and 5 taken, `around` is 5 - 3 = 2 and
    // the indexes 2 to 8 are shown, the next city (index 5) in the middle. With 4 cities the upper
    // bound is -3, which the outer `max` lifts to 0.
    const first = Math.max(0, Math.min(around, all.length - MOST_STOPS));
    const cities = all.slice(first, first + MOST_STOPS);
    const { gStops } = this;
    // Stops are only added. Those left over from a longer row are hidden below and used again
    // later.
    while (gStops.numChildren < cities.length) gStops.addChild(new CityRoadStop());
    const pitch = gStops.width / Math.max(1, cities.length);
    // The road spans from the middle of the first stop to that of the last, which is one pitch
    // less than the row.
    this.gImgWay.width = gStops.width - pitch;
    (gStops.children as CityRoadStop[]).forEach((stop, at) => {
      stop.visible = at < cities.length;
      if (!stop.visible) return;
      stop.show(cities[at]);
      stop.x = Math.round(pitch * (at + 0.5) - stop.width / 2);
    });
  }
}
