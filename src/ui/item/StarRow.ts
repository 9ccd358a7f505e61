import { Image } from '#core/picture/Image';
import { Container } from '#engine/display/Container';

const WIDTH = 13;
const HEIGHT = 11;
/** After this many stars, the row begins again with the next kind of star. */
const OF_A_KIND = 6;

/** A row of small stars, in the middle of the given width. */
export class StarRow extends Container {
  private readonly gStarList: Image[] = [];

  constructor(private readonly room: number) {
    super();
  }

  show(count: number): void {
    const { gStarList, room } = this;
    const higher = count > OF_A_KIND;
    const shown = higher ? count - OF_A_KIND : count;
    for (const [i, star] of gStarList.entries()) star.visible = i < shown;
    for (let i = 0; i < shown; i++) {
      gStarList[i] ??= this.makeStar();
      gStarList[i].source = higher ? 'hero_json.hero_star_icon10_png' : 'hero_json.hero_star_icon8_png';
      gStarList[i].x = (room - WIDTH * shown) / 2 + WIDTH * i;
    }
  }

  private makeStar(): Image {
    const star = this.addChild(new Image());
    star.width = WIDTH;
    star.height = HEIGHT;
    return star;
  }
}
