import { ComSelectHeroItem } from './ComSelectHeroItem';

/** The card of the pickers that know nothing of losses. */
export class SelectHeroItemView extends ComSelectHeroItem {
  constructor() {
    super('skins.selectHeroItemView');
  }

  static getItem(): SelectHeroItemView {
    return new SelectHeroItemView();
  }
}
