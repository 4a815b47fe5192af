/*
 * Answers yes-or-no questions about the running build. Small factories make tests that compare the
 * host, channel or app id with the tables in ids and build, and all and any combine them. The ids
 * are read when a test is called, not when it is made, so the answers follow later changes in
 * Global and build. The groups are merged into predicates at the end.
 */
import { Global } from '../core';
import { type AppName, build, type Trait, traits } from './build';
import { channels, hosts, KW_allPlat } from './ids';

type Test = () => boolean;

/**
 * A misspelt name fails to compile, as only keys of hosts are accepted.
 */
function host(name: keyof typeof hosts): Test {
  return () => Global.GLOBAL_PF === hosts[name];
}

function channel(name: keyof typeof channels): Test {
  return () => Global.GAME_PLATFORM === channels[name];
}

/** A build that has no such id is none of these apps. */
function isApp(name: AppName): boolean {
  // The first half is needed because two missing ids would be equal: undefined === undefined would
  // make such a build pass for every app.
  return !!Global.GLOBAL_APPID && Global.GLOBAL_APPID === build.appIds[name];
}

function app(name: AppName): Test {
  return () => isApp(name);
}

/**
 * Stops at the first test that fails; with no tests at all it is true.
 */
function all(...tests: Test[]): Test {
  return () => tests.every(test => test());
}

/**
 * Stops at the first test that holds; with no tests it is false.
 */
function any(...tests: Test[]): Test {
  return () => tests.some(test => test());
}

const ofHosts = {
  isVellumor: host('VELLUMOR'),
  isWxgame: host('WX_MINI_GAME'),
  isQQgame: host('QQ_MINI_GAME'),
  isDYGame: host('DY_MINI_GAME'),
  isMinGame: host('MINI_GAME'),
  isBiliGame: host('BILI_MINI_GAME'),
  isKSGame: host('KS_MINI_GAME'),
  isAlipayGame: host('ALIPAY_GAME'),
  isTaobaoGame: host('TAOBAO_GAME'),
  isIOS: host('IOS'),
};

const { isWxgame, isQQgame, isDYGame, isMinGame, isBiliGame, isKSGame, isAlipayGame, isTaobaoGame } = ofHosts;

/**
 * Names with the same id can't be told apart here: RUD2 and RUD2_RQ are both rud2, so isRUD2RQ
 * holds for either.
 */
const ofChannels = {
  isRB: channel('RB'),
  isJU: channel('JU'),
  isGQ: channel('GQ'),
  isVJ: channel('VJ'),
  isWz: channel('WZ'),
  isPav: channel('PAV'),
  isRUD5: channel('RUD5'),
  isRUD7: channel('RUD7'),
  isRUD8: channel('RUD8'),
  isRUD11: channel('RUD11'),
  isRUD12: channel('RUD12'),
  isRUD14: channel('RUD14'),
  isRUD2RQ: channel('RUD2_RQ'),
  isQuorbel: channel('QUORBEL'),
  isVarnelle: channel('VARNELLE'),
  isNABz: channel('NABZ'),
  isKWRE: channel('KW_RE'),
  isKWSQ: channel('KW_QQ'),
  isKWPA: channel('KW_PA'),
  isKWKSDY: channel('KW_KSDY'),
  isKWXYX: channel('KW_XYX'),
  isKWMO: channel('KW_MO'),
  isKWTO: channel('KW_TO'),
};

/**
 * One test for each name in traits, so a new trait needs no line here. Object.fromEntries loses
 * the exact keys, which the cast gives back to the compiler.
 */
const ofTraits = Object.fromEntries(traits.map(name => [name, () => build.traits.includes(name)])) as Record<Trait, Test>;

const { isKWRE, isKWSQ, isKWPA, isKWKSDY, isKWXYX, isKWMO, isKWTO } = ofChannels;
const { isCassov, isKW6152, isKWUC, isKWHuaWei, isKW58 } = ofTraits;

/** What the client asks about its build, instead of comparing ids itself. */
export const predicates = {
  ...ofHosts,
  ...ofChannels,
  ...ofTraits,
  iswx5186: all(isWxgame, channel('_5186')),
  isWxDnh2: all(isWxgame, app('DNH2_APP_ID')),
  isWxDnh3: all(isWxgame, app('DNH3_APP_ID')),
  isWxDnh4: all(isWxgame, app('DNH4_APP_ID')),
  isWxDnh5: all(isWxgame, app('DNH5_APP_ID')),
  isWxDnhXx: all(isWxgame, app('DNHXX_APP_ID')),
  isWxKWvre: all(isWxgame, channel('KW_VRE')),
  isPAVAlipay: all(isAlipayGame, app('PAV_ALIPAY_APPID')),
  isDYPAV: all(isDYGame, channel('PAV')),
  isDYRUD8: all(isDYGame, channel('RUD8')),
  isCassovReport: any(
    ...[isCassov, isKW6152, isKWRE, isKWSQ, isKWPA, isKWKSDY],
    ...[isKWXYX, isKWUC, isKWHuaWei, isKW58, isKWMO, isKWTO],
  ),
  checkMinGamePlatform: any(
    ...[isWxgame, isQQgame, isDYGame, isMinGame, isBiliGame, isKSGame, isAlipayGame, isTaobaoGame],
    app('PAV_MT_APPID'),
  ),
  isApp,
  // Like isApp, this one takes an argument, so it can't be passed to all or any as it stands.
  isShowChargeAdd: (device: number): boolean => build.alwaysCharging.includes(device),
};

/**
 * This list is narrower than the KW channels known above: kwto isn't in it, although
 * isCassovReport holds there.
 */
export const inKwFamily: Test = () => KW_allPlat.includes(Global.GAME_PLATFORM ?? '');
