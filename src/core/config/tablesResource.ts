/** The resource that has all tables. */
export const TABLES = 'res_mpt';
