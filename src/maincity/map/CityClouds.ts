import { MainCityCloundItem } from '../decor/MainCityCloundItem';
import { MainCityLayerManager } from './MainCityLayerManager';

/** Milliseconds that the fastest cloud needs to cross the map. */
const CROSSING = 125_000;

/** Keeps clouds drifting over the city. */
export class CityClouds {
  private readonly clouds: MainCityCloundItem[] = [];
  private gap = 0;

  /** The first clouds are spread over the map. Otherwise they would all start at its edge together. */
  constructor() {
    const { MAX_CLOUND } = MainCityCloundItem;
    for (let i = 0; i < MAX_CLOUND; i++) this.spawn().update((CROSSING * i) / MAX_CLOUND);
  }

  update(elapsed: number): void {
    const { clouds } = this;
    for (let i = clouds.length - 1; i >= 0; i--) {
      clouds[i].update(elapsed);
      if (clouds[i].isCanClearn) end(clouds.splice(i, 1)[0]);
    }
    this.gap -= elapsed;
    if (this.gap <= 0 && clouds.length < MainCityCloundItem.MAX_CLOUND) this.spawn();
  }

  dispose(): void {
    this.clouds.splice(0).forEach(end);
  }

  private spawn(): MainCityCloundItem {
    const cloud = MainCityCloundItem.getItem();
    this.gap = MainCityCloundItem.CLOUND_GAP;
    this.clouds.push(cloud);
    MainCityLayerManager.getInstance().addItemToTopMovieGroup(cloud);
    return cloud;
  }
}

function end(cloud: MainCityCloundItem): void {
  cloud.removeFromParent();
  cloud.reset();
}
