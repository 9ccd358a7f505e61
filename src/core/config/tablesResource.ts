/** The name of the resource with all tables. */
export const TABLES = 'res_mpt';
