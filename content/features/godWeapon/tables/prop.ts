import { PropType } from '#core/const/PropType';
import { SIGNET_ITEM } from '#hero/godWeapon/constants';
import { FORMS, iconItem, WEAPONS } from '../catalogue';

export default {
  [SIGNET_ITEM]: {
    name: '神兵符印',
    type: PropType.GOODS,
    tabType: 4,
    color: 4,
    sort: 60,
    linkIdArr: [1],
    des: '铭刻于神兵之上，可提升其战力',
  },
  // These items only give the weapons and forms an icon, and never lie in the bag.
  ...Object.fromEntries(WEAPONS.map(({ id, name }) => [iconItem(id), { name, color: 5, des: '可随军出战的神兵' }])),
  ...Object.fromEntries(FORMS.map(({ id, name, desc }) => [iconItem(id), { name, color: 6, des: desc }])),
};
