/**
 * Holds the notices, the age page and the two agreements that are read before the game, in Chinese
 * and in English, and picks one set by the client's languages. The pages are put together once,
 * when the module loads, so every request gets the same strings. Text goes into the markup as it
 * stands: tags such as `<br/>` work inside it, and a literal `<` or `&` would have to be written
 * as an entity. Only the start of the language list counts: `en-US,zh` gives English, while
 * `zh-CN,en`, `fr,en` and an empty list give Chinese.
 */
const heading = (text: string) => `<span style="color:#c23a2e;font-size:26px"><b>${text}</b></span><br/>`;
/** Whole pages, as publishers write them. */
const chapters = (parts: Record<string, string>) =>
  `<html><body>${Object.entries(parts)
    .map(([title, text]) => `<h3>${title}</h3><p>${text}</p>`)
    .join('\n')}</body></html>`;

/**
 * This set fixes the shape that the other language must follow, and `entry.ts` reads its four keys
 * by name. Notices are sent as JSON, with each heading in `title` matched by the text at the same
 * place in `content`; the other three are finished HTML strings. Chapters appear in the order in
 * which they are written here, but a title that is a bare whole number would move to the front, as
 * object keys do.
 */
const chinese = {
  notices: [
    {
      title: [heading('新服开启'), heading('开服活动')],
      content: [
        '47区“建业”现已开启，诚邀各位主公共襄盛举。开服七日内登录，即可领取名将与元宝。<br/><br/>',
        '一、七日登录：每日一份厚礼，第七日可得<span style="color:#7a3fa8">A级武将</span>。<br/>二、战力竞赛：开服第三日结算，前百名另有封赏。<br/>三、首次充值：任意金额即得神兵碎片。<br/><br/>',
      ],
    },
    {
      title: [heading('维护公告')],
      content: [
        '8区、16区将于周四 06:00 至 08:00 停机维护，期间无法登录。维护完成后，将通过邮件发放补偿：<br/>元宝 × 200，招募令 × 2，粮食 × 100,000。<br/><br/>给您带来不便，敬请谅解。',
      ],
    },
  ],

  age: chapters({
    适龄范围: '本游戏是一款策略养成游戏，适用于年满12周岁及以上的用户，建议未成年人在家长监护下使用。',
    内容说明: '游戏以古代战争为题材，画面为卡通风格，没有血腥、恐怖的内容，也没有与现实混淆的情节。',
    实名与时长: '游戏有用户实名认证系统。未成年用户仅可在周五、周六、周日和法定节假日的20时至21时游戏。',
    充值限制:
      '未满8周岁的用户不能付费；8周岁以上未满16周岁的用户，单次充值不超过50元，每月累计不超过200元；16周岁以上未满18周岁的用户，单次不超过100元，每月累计不超过400元。',
  }),

  user: chapters({
    协议的接受: '您点击同意、登录或使用本游戏，即表示您已阅读并接受本协议的全部内容。',
    账号: '账号归您使用，请妥善保管。因您自己的原因造成账号遗失的，由您自行承担。',
    行为规范: '您不得使用外挂、利用漏洞或散布违法信息。违反者将视情节予以警告、禁言或封停账号。',
    虚拟物品: '元宝、道具等虚拟物品仅供在游戏内使用，不能兑换为现金。',
    服务的变更与中止: '我们可能因维护、升级而暂停服务，并会提前在公告中说明。',
    未成年人保护: '未成年人应在监护人陪同下阅读本协议，并遵守游戏时长与充值的限制。',
  }),

  privacy: chapters({
    我们收集的信息: '为保障账号安全，我们会收集设备标识、网络标识和登录记录。',
    信息的使用: '这些信息仅用于登录、客服、防止作弊和改进游戏，不用于其他目的。',
    信息的保存: '信息保存在境内的服务器上。您注销账号后，我们会删除或匿名化您的信息。',
    您的权利: '您可以随时查阅、更正、删除您的信息，或撤回您的同意。',
  }),
};

/**
 * The type makes the compiler demand the same four keys, but no more than that: chapter titles
 * have already been melted into one string, and the lengths of the notice arrays are not compared.
 * A chapter or notice added to one language alone therefore passes unnoticed, so change both
 * together, along with the amounts, ages and hours they state.
 */
const english: typeof chinese = {
  notices: [
    {
      title: [heading('A new server'), heading('Opening week')],
      content: [
        'Server 47, "Jianye", is open, and every lord is welcome. Log in during its first seven days to receive a famous general and ingots.<br/><br/>',
        '1. Seven logins: a gift every day, and on the last a <span style="color:#7a3fa8">grade A hero</span>.<br/>2. Power Race: it ends on the third day, with prizes for the top hundred.<br/>3. First purchase: any amount brings shards of a divine weapon.<br/><br/>',
      ],
    },
    {
      title: [heading('Maintenance')],
      content: [
        'Servers 8 and 16 will be down on Thursday from 06:00 to 08:00. Afterwards every player will find in the mail:<br/>200 ingots, 2 Recruit Orders and 100,000 grain.<br/><br/>We are sorry for the inconvenience.',
      ],
    },
  ],

  age: chapters({
    'Who may play':
      'This is a strategy game for players aged 12 and over. Minors should play under the guidance of their parents.',
    'What it shows':
      'It shows ancient wars as a cartoon, without blood or horror, and nothing in it could be mistaken for reality.',
    'Real names and playing time':
      'Players register with their real names. Minors may only play from 20:00 to 21:00 on Fridays, weekends and public holidays.',
    Purchases:
      'Children under 8 cannot buy anything. From 8 to 15 the limit is 50 yuan for a purchase and 200 a month; at 16 and 17 it is 100 yuan for a purchase and 400 a month.',
  }),

  user: chapters({
    Agreement: 'By agreeing, logging in or playing you confirm that you have read and accept these terms.',
    'Your account':
      'The account is yours to use: please keep it safe. We are not liable for accounts lost through your own fault.',
    Conduct: 'Do not cheat, exploit bugs or spread unlawful content. Depending on the case, you may be warned, muted or banned.',
    'Virtual goods': 'Ingots and items are for use in the game only, and cannot be exchanged for money.',
    'Changes of the service': 'We may suspend the game for maintenance or updates, and will announce it beforehand.',
    Minors: 'Minors must read these terms together with a guardian, and keep to the limits on playing time and purchases.',
  }),

  privacy: chapters({
    'What we collect': 'To keep accounts safe we collect device and network identifiers and login records.',
    'What it is for': 'It is only used for login, support, the prevention of cheating and to improve the game.',
    'Where it is kept': 'It is kept on servers in China. When you close your account, we delete it or make it anonymous.',
    'Your rights': 'You may view, correct and delete your data, or withdraw your consent, at any time.',
  }),
};

/** What the local entry server has to read, in the language that the client asks for. */
export const textsIn = (languages = '') => (languages.startsWith('en') ? english : chinese);
