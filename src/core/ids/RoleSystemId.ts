/** Features that the server opens for a player one by one, and what each stands for. */
export const RoleSystemId = {
  ROLE_SYSTEM_ID101: 101, // daily tasks
  ROLE_SYSTEM_ID102: 102, // rankings
  ROLE_SYSTEM_ID103: 103, // mail
  ROLE_SYSTEM_ID104: 104, // friends
  ROLE_SYSTEM_ID105: 105, // chat
  ROLE_SYSTEM_ID106: 106, // achievements
  ROLE_SYSTEM_ID107: 107, // weekly tasks
  ROLE_SYSTEM_ID201: 201, // plays
  ROLE_SYSTEM_ID202: 202, // guild
  ROLE_SYSTEM_ID203: 203, // campaign
  ROLE_SYSTEM_ID205: 205, // heroes
  ROLE_SYSTEM_ID207: 207, // hero handbook
  ROLE_SYSTEM_ID208: 208, // summoning
  ROLE_SYSTEM_ID301: 301, // local arena against other servers
  ROLE_SYSTEM_ID302: 302, // wishing wheel
  ROLE_SYSTEM_ID303: 303, // fief
  ROLE_SYSTEM_ID304: 304, // panel 4
  ROLE_SYSTEM_ID305: 305, // recruiting
  ROLE_SYSTEM_ID306: 306, // technologies
  ROLE_SYSTEM_ID307: 307, // shop
  ROLE_SYSTEM_ID309: 309, // tower
  ROLE_SYSTEM_ID310: 310, // camp summon
  ROLE_SYSTEM_ID312: 312, // panel 268
  ROLE_SYSTEM_ID313: 313, // money house
  ROLE_SYSTEM_ID315: 315, // tactics shop
  ROLE_SYSTEM_ID319: 319, // rare skills of runes
  ROLE_SYSTEM_ID320: 320, // the city's gatherer
  ROLE_SYSTEM_ID322: 322, // runes
  ROLE_SYSTEM_ID401: 401, // the player's head
  ROLE_SYSTEM_ID402: 402, // gold
  ROLE_SYSTEM_ID404: 404, // divine weapons of the growth list
  ROLE_SYSTEM_ID8050: 8050, // copies: our own, with the number of their screen
  ROLE_SYSTEM_ID10001: 10001, // first wishing wheel
  ROLE_SYSTEM_ID10003: 10003, // second wishing wheel
  ROLE_SYSTEM_ID10006: 10006, // local arena
  ROLE_SYSTEM_ID10007: 10007, // king ladder
  ROLE_SYSTEM_ID10008: 10008, // lord arena
  ROLE_SYSTEM_ID10009: 10009, // team arena
  ROLE_SYSTEM_ID10010: 10010, // divine weapons
  ROLE_SYSTEM_ID10011: 10011, // writing mail
  ROLE_SYSTEM_ID10012: 10012, // strengthening equipment
  ROLE_SYSTEM_ID10013: 10013, // drill gauntlet
  ROLE_SYSTEM_ID10014: 10014, // weekly stronghold
  ROLE_SYSTEM_ID10015: 10015, // panel 191
  ROLE_SYSTEM_ID10016: 10016, // hero sortie
  ROLE_SYSTEM_ID10019: 10019, // grain shipping
  ROLE_SYSTEM_ID10020: 10020, // guild mine
  ROLE_SYSTEM_ID10021: 10021, // trial tower
  ROLE_SYSTEM_ID10023: 10023, // fishing
  ROLE_SYSTEM_ID10024: 10024, // battlefield
  ROLE_SYSTEM_ID10027: 10027, // confidants, and the first offer of the first charge
  ROLE_SYSTEM_ID10029: 10029, // mounts, and the second offer
  ROLE_SYSTEM_ID10031: 10031, // gods
  ROLE_SYSTEM_ID10033: 10033, // growth list
  ROLE_SYSTEM_ID10034: 10034, // inspection tours
  ROLE_SYSTEM_ID10035: 10035, // famous generals
  ROLE_SYSTEM_ID10036: 10036, // loot boxes of the campaign
  ROLE_SYSTEM_ID10039: 10039, // first tab of the bag
  ROLE_SYSTEM_ID10040: 10040, // fourth tab of the bag
  ROLE_SYSTEM_ID10041: 10041, // third tab of the forge
  ROLE_SYSTEM_ID10042: 10042, // fourth tab of the forge
  ROLE_SYSTEM_ID10043: 10043, // spirits of equipment
  ROLE_SYSTEM_ID10044: 10044, // second tab of the divine weapons
  ROLE_SYSTEM_ID10045: 10045, // third tab of the divine weapons
  ROLE_SYSTEM_ID10046: 10046, // blessing others
  ROLE_SYSTEM_ID10047: 10047, // advisors
  ROLE_SYSTEM_ID10048: 10048, // wall paintings
} as const;
