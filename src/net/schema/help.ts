/*
 * Declares the messages for settings, bug reports and help texts and passes them to schema, with
 * SettingHandler named for every server message. Help is mostly read in two steps: a list such as
 * 1408 gives ids and titles, then a request with type and id brings the content in 1409.
 */
import { schema } from './format';

/**
 * CG_SETTING_SYSTEM and its answer carry all switches in one flag: with bits 0 and 2 set it is 1 +
 * 4 = 5, so changing one switch means sending the others' bits along. Messages 1410 to 1413 share
 * SetNewYearHelp, so an edit to it alters all four.
 */
export default schema({
  records: {
    ResourceList: { id: 'i16', icon: 'string', title: 'string', funlist: 'GetResourceWay[]' }, // funlist: ways to get it
    GetResourceWay: { id: 'i32', name: 'string' }, // id: panel
    SetNewYearHelp: { type: 'i8', cur: 'i16', max: 'i16', desc: 'string' },
  },
  client: {
    CG_SETTING_SYSTEM: [2349, { flag: 'i32' }], // one bit a switch
    CG_BUG_REPORT: [2134, { type: 'i32', content: 'string' }],
    CG_HELP_MISC_QUERY: [2280, { id: 'i32' }],
    CG_ITEM_RANDOM_CONTENT_HELP: [129, { itemID: 'i32' }],
    CG_STRATEGY_QUERY: [2365, {}],
    CG_EXPLAIN_DETAIL: [2221, { id: 'i32' }],
    CG_RESOURCE_QUERY: [2344, {}],
    CG_FAQ_QUERY_DETAIL: [157, { type: 'i8', id: 'i16' }],
  },
  server: {
    GC_SETTING_SYSTEM: [1401, 'SettingHandler', { flag: 'i32' }],
    GC_BUG_REPORT: [1402, 'SettingHandler', {}],
    GC_HELP_MISC_QUERY: [1403, 'SettingHandler', { id: 'i32', title: 'string', content: 'string' }],
    GC_STRATEGY_QUERY: [1404, 'SettingHandler', { list: [{ id: 'i32', name: 'string' }] }],
    GC_EXPLAIN_DETAIL: [1405, 'SettingHandler', { id: 'i32', title: 'string', content: 'string' }],
    GC_RESOURCE_QUERY: [1406, 'SettingHandler', { list: 'ResourceList[]' }],
    GC_NOTICE_QUERY: [1407, 'SettingHandler', { notice: 'string' }],
    GC_FAQ_QUERY_BASE: [1408, 'SettingHandler', { type: 'i32', list: [{ id: 'i32', title: 'string' }] }],
    GC_FAQ_QUERY_DETAIL: [1409, 'SettingHandler', { type: 'i32', id: 'i32', content: 'string' }],
    GC_HELP_MISC_NEW_YEAR_QUERY: [1410, 'SettingHandler', { list: 'SetNewYearHelp[]' }],
    GC_HELP_MISC_QINGRENJIE_QUERY: [1411, 'SettingHandler', { list: 'SetNewYearHelp[]' }], // Valentine's day
    GC_HELP_MISC_CHUNJIE_QUERY: [1412, 'SettingHandler', { list: 'SetNewYearHelp[]' }], // spring festival
    GC_HELP_MISC_MAYI_QUERY: [1413, 'SettingHandler', { list: 'SetNewYearHelp[]' }], // May Day
  },
});
