import type { EngineImage } from '#engine/ui/EngineImage';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';

const MEDALS = 3;

const onPodium = (place: number) => place >= 1 && place <= MEDALS;

/** Shows the coloured background for the rows of the first three places. */
export function showBanner(banner: EngineImage, place: number): void {
  banner.visible = onPodium(place);
  if (banner.visible) banner.source = `chart_json.chart_banner_${place}_png`;
}

/** A place in a ranking, 72 × 72. The first three have medals, all others numbers. */
export class RankPlace extends BaseContainer {
  gImgMedal: EngineImage;
  gTxtPlace: Label;

  constructor() {
    super('skins.RankPlace');
  }

  set place(place: number) {
    this.show(place, onPodium(place));
  }

  /** Shows a place that nobody has taken. It has no medal. */
  set vacantPlace(place: number) {
    this.show(place, false);
  }

  private show(place: number, hasMedal: boolean): void {
    this.gImgMedal.source = `chart_json.chart_medal_${hasMedal ? place : 0}_png`;
    this.gTxtPlace.text = hasMedal ? '' : `${place || '-'}`;
    this.gTxtPlace.size = place > 99 ? 20 : 28;
  }
}
