/*
 * Matches picture addresses to event rows and has the banner or the icon drawn from the row found,
 * or from a general name if there is none.
 */
import type { Pictures } from '../../features';
import { rowOf } from '../../lookUp';
import { eventBanner, eventIcon, type Looks } from './banners';

const NAMELESS: Looks = { name: '限时活动' };

/**
 * The number is looked up as a row's id first and as its skinType second, so an id wins where both
 * exist.
 */
const ofHall = (id = ''): Looks => rowOf('campaignHall', id) ?? rowOf('campaignHall', id, 'skinType') ?? NAMELESS;
const ofOperate = (type = ''): Looks => rowOf('operateActivity', type) ?? NAMELESS;

export default {
  addresses: [
    [/activity\/hallBanner\/(\d+)$/, ([, id]) => [620, 220, eventBanner(ofHall(id))]],
    [/activity\/hallIcon\/(\d+)$/, ([, type]) => [96, 96, eventIcon(ofHall(type))]],
    [/activity\/(?:operateBg|banner)\/(\d+)$/, ([, type]) => [620, 220, eventBanner(ofOperate(type))]],
    [/activity\/operateIcon\/(\d+)$/, ([, type]) => [96, 96, eventIcon(ofOperate(type))]],
  ],
} satisfies Pictures;
