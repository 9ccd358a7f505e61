/*
 * Pairs each detail window with two classes: the one its list makes lines from, and the one that
 * holds a line's data. `BuildDetailView` hands `Item` to its scroll list and calls `new` on `Vo`
 * for each level.
 */
import type { DetailLine } from './BuildDetailView';
import { BuildDetailViewItem, BuildInfoDetailVo } from './BuildDetailViewItem';
import type { DetailWindow } from './levelTables';

/**
 * These add nothing to the base class, which makes and colours the cells from the record's table.
 * A change there reaches all of them.
 */
class AlterBuildDetailViewItem extends BuildDetailViewItem {}
class CampBuildDetailViewItem extends BuildDetailViewItem {}
class MainBuildDetailViewItem extends BuildDetailViewItem {}
class ResBuildDetailViewItem extends BuildDetailViewItem {}
class ScienceBuildDetailViewItem extends BuildDetailViewItem {}
class StorehouseBuildDetailViewItem extends BuildDetailViewItem {}
class WallBuildDetailViewItem extends BuildDetailViewItem {}

/**
 * These are empty too, and inherit the constructor that takes table, level, present level and
 * values in this order.
 */
class AlterBuildInfoDetailVo extends BuildInfoDetailVo {}
class CampBuildInfoDetailVo extends BuildInfoDetailVo {}
class ForgeBuildInfoDetailVo extends BuildInfoDetailVo {}
class MainBuildInfoDetailVo extends BuildInfoDetailVo {}
class ScienceBuildInfoDetailVo extends BuildInfoDetailVo {}
class StorehouseBuildInfoDetailVo extends BuildInfoDetailVo {}
class WallBuildInfoDetailVo extends BuildInfoDetailVo {}

/**
 * The forge shares the line class of the science window, and the resource window uses the base
 * record. The `Record` type makes a missing window a compile error.
 */
export const DETAIL_LINES: Readonly<Record<DetailWindow, DetailLine>> = {
  'mainCity.AlterBuildDetailView': { Item: AlterBuildDetailViewItem, Vo: AlterBuildInfoDetailVo },
  'mainCity.CampBuildDetailView': { Item: CampBuildDetailViewItem, Vo: CampBuildInfoDetailVo },
  'mainCity.ForgeBuildDetailView': { Item: ScienceBuildDetailViewItem, Vo: ForgeBuildInfoDetailVo },
  'mainCity.MainBuildDetailView': { Item: MainBuildDetailViewItem, Vo: MainBuildInfoDetailVo },
  'mainCity.ResBuildDetailView': { Item: ResBuildDetailViewItem, Vo: BuildInfoDetailVo },
  'mainCity.ScienceBuildDetailView': { Item: ScienceBuildDetailViewItem, Vo: ScienceBuildInfoDetailVo },
  'mainCity.StorehouseBuildDetailView': { Item: StorehouseBuildDetailViewItem, Vo: StorehouseBuildInfoDetailVo },
  'mainCity.WallBuildDetailView': { Item: WallBuildDetailViewItem, Vo: WallBuildInfoDetailVo },
};
