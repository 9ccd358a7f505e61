import { ComSelectHeroItem } from './ComSelectHeroItem';

/** The card in pickers of modes in which losses aren't lasting. */
export class SelectHeroItemView extends ComSelectHeroItem {
  constructor() {
    super('skins.selectHeroItemView');
  }

  static getItem(): SelectHeroItemView {
    return new SelectHeroItemView();
  }
}
