/*
 * Maps the name of each detail window to the class of its list's lines. The forge and science
 * windows share one class.
 */
import { BuildDetailViewItem } from './BuildDetailViewItem';
import type { DetailWindow } from './levelTables';

/**
 * The subclasses are empty, so they differ in identity but not in behaviour: the columns come from
 * the table in each line's record, not from the class.
 */
export class AlterBuildDetailViewItem extends BuildDetailViewItem {}
export class CampBuildDetailViewItem extends BuildDetailViewItem {}
export class MainBuildDetailViewItem extends BuildDetailViewItem {}
export class ResBuildDetailViewItem extends BuildDetailViewItem {}
export class ScienceBuildDetailViewItem extends BuildDetailViewItem {}
export class StorehouseBuildDetailViewItem extends BuildDetailViewItem {}
export class WallBuildDetailViewItem extends BuildDetailViewItem {}

/** The lines of each window's list. */
export const DETAIL_ITEMS: Readonly<Record<DetailWindow, typeof BuildDetailViewItem>> = {
  'mainCity.AlterBuildDetailView': AlterBuildDetailViewItem,
  'mainCity.CampBuildDetailView': CampBuildDetailViewItem,
  'mainCity.ForgeBuildDetailView': ScienceBuildDetailViewItem,
  'mainCity.MainBuildDetailView': MainBuildDetailViewItem,
  'mainCity.ResBuildDetailView': ResBuildDetailViewItem,
  'mainCity.ScienceBuildDetailView': ScienceBuildDetailViewItem,
  'mainCity.StorehouseBuildDetailView': StorehouseBuildDetailViewItem,
  'mainCity.WallBuildDetailView': WallBuildDetailViewItem,
};
