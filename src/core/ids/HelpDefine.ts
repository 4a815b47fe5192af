/** Help texts by number, and what each explains. The server has the texts. */
export const HelpDefine = {
  HELP_MISC_1: 1, // camp summon, rules
  HELP_MISC_2: 2, // camp summon, note
  HELP_MISC_3: 3, // hero replacement
  HELP_MISC_4: 4, // bounty board
  HELP_MISC_6: 6, // retiring heroes
  HELP_MISC_7: 7, // wishing wheel
  HELP_MISC_8: 8, // fief
  HELP_MISC_9: 9, // promoting heroes
  HELP_MISC_10: 10, // draws, note
  HELP_MISC_11: 11, // draws, rules
  HELP_MISC_12: 12, // drops of the campaign
  HELP_MISC_13: 13, // drill gauntlet
  HELP_MISC_14: 14, // hero sortie
  HELP_MISC_15: 15, // climbing tower
  HELP_MISC_16: 16, // synthesis of equipment
  HELP_MISC_17: 17, // friends
  HELP_MISC_19: 19, // silver copy
  HELP_MISC_20: 20, // advancement copy
  HELP_MISC_21: 21, // hero copy
  HELP_MISC_22: 22, // local arena
  HELP_MISC_23: 23, // team arena
  HELP_MISC_24: 24, // lord arena
  HELP_MISC_25: 25, // guild dungeon
  HELP_MISC_26: 26, // guild battle
  HELP_MISC_27: 27, // weekly stronghold
  HELP_MISC_30: 30, // daily sign-in
  HELP_MISC_31: 31, // guild
  HELP_MISC_33: 33, // points of draws
  HELP_MISC_37: 37, // fief expedition
  HELP_MISC_38: 38, // statue of the drill gauntlet
  HELP_MISC_41: 41, // throne
  HELP_MISC_42: 42, // rebirth of heroes
  HELP_MISC_45: 45, // secret realm
  HELP_MISC_46: 46, // relic exploration
  HELP_MISC_48: 48, // heroes of the relics
  HELP_MISC_49: 49, // treasure contest
  HELP_MISC_50: 50, // secret realm, rules
  HELP_MISC_51: 51, // boxes of the relics
  HELP_MISC_52: 52, // treasure hunt
  HELP_MISC_58: 58, // synthesis of runes
  HELP_MISC_59: 59, // refreshing runes
  HELP_MISC_67: 67, // rankings of the secret realm
  HELP_MISC_74: 74, // rune shop
  HELP_MISC_75: 75, // rare prizes of the wheel
  HELP_MISC_76: 76, // rare prizes of the advanced wheel
  HELP_MISC_77: 77, // odds of one featured hero
  HELP_MISC_78: 78, // odds of several featured heroes
  HELP_MISC_80: 80, // treasure hunt, odds
  HELP_MISC_82: 82, // giving flowers
  HELP_MISC_83: 83, // fortune charms
  HELP_MISC_84: 84, // world war
  HELP_MISC_85: 85, // strengthening equipment
  HELP_MISC_86: 86, // palace hunt, odds
  HELP_MISC_87: 87, // palace hunt
  HELP_MISC_88: 88, // treasure wheel
  HELP_MISC_89: 89, // treasure wheel, odds
  HELP_MISC_90: 90, // theme pass
  HELP_MISC_99: 99, // god of wealth
  HELP_MISC_102: 102, // divine weapons
  HELP_MISC_104: 104, // red envelopes
  HELP_MISC_105: 105, // gifts for targets
  HELP_MISC_106: 106, // camp towers
  HELP_MISC_108: 108, // valhalla, statues
  HELP_MISC_109: 109, // valhalla, seats
  HELP_MISC_110: 110, // valhalla, runes
  HELP_MISC_113: 113, // trial boss
  HELP_MISC_114: 114, // targets of an event
  HELP_MISC_115: 115, // thousand draws
  HELP_MISC_120: 120, // runes of a hero
  HELP_MISC_121: 121, // soul forging
  HELP_MISC_122: 122, // king ladder
  HELP_MISC_123: 123, // king ladder, finals
  HELP_MISC_125: 125, // hero war
  HELP_MISC_126: 126, // peak championship
  HELP_MISC_127: 127, // bets on the championship
  HELP_MISC_182: 182, // random boxes
  HELP_MISC_183: 183, // curios
  HELP_MISC_184: 184, // war souls
  HELP_MISC_189: 189, // stock exchange
  HELP_MISC_190: 190, // grain shipping
  HELP_MISC_192: 192, // synthesis of gems
  HELP_MISC_193: 193, // refining treasures
  HELP_MISC_195: 195, // timed tower
  HELP_MISC_196: 196, // holidays
  HELP_MISC_197: 197, // dragon lair
  HELP_MISC_198: 198, // cave logistics
  HELP_MISC_199: 199, // spirits of equipment
  HELP_MISC_200: 200, // trial tower
  HELP_MISC_201: 201, // holidays, second kind
  HELP_MISC_202: 202, // refining runes
  HELP_MISC_203: 203, // memorial gate
  HELP_MISC_205: 205, // tactics
  HELP_MISC_206: 206, // battlefield
  HELP_MISC_207: 207, // ornaments
  HELP_MISC_208: 208, // pendants
  HELP_MISC_209: 209, // fishing
  HELP_MISC_210: 210, // gatherer
  HELP_MISC_211: 211, // confidants
  HELP_MISC_212: 212, // wonders
  HELP_MISC_213: 213, // inspection tours
  HELP_MISC_214: 214, // wall paintings
  HELP_MISC_215: 215, // picture book of gods
  HELP_MISC_216: 216, // prayers
  HELP_MISC_218: 218, // gods
  HELP_MISC_219: 219, // technologies
  HELP_MISC_220: 220, // heroes
  HELP_MISC_221: 221, // recruiting
  HELP_MISC_222: 222, // loot boxes of the campaign
  HELP_MISC_225: 225, // ten tours at once
  HELP_MISC_226: 226, // blessings
  HELP_MISC_227: 227, // talents
} as const;
