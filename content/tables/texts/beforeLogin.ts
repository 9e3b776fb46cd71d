// What a player may read before he logs in. Honest and short: this is what the sample game really does.
import { table } from '../table';

const paragraphs = (...texts: readonly string[]) => texts.join('<br><br>');
const heading = (text: string) => `<font color="#a8380f">${text}</font>`;

const age = paragraphs(
  '本游戏是一款海盗题材的角色扮演游戏，适合12岁及以上的玩家。',
  '游戏里有卡通风格的战斗，没有血腥画面。玩家之间可以聊天，请不要告诉陌生人自己的真实姓名、学校和住址。',
  '玩一小时，就休息十分钟，看看远处。海还在那里。',
);

const privacy = paragraphs(
  '这是一款示例游戏，服务器就运行在打开它的那台电脑上。',
  `${heading('我们保存什么')}<br>你的账号名、角色昵称、游戏进度、聊天内容，以及帮助排查问题的运行日志。浏览器里还会保存一个随机生成的设备编号和你的声音设置。`,
  `${heading('用来做什么')}<br>只用来让你下次接着玩，以及找出程序的毛病。这些内容不会发给任何第三方，也没有广告追踪。`,
  `${heading('怎样删除')}<br>在设置里注销角色，或者删除游戏的数据文件夹并清除浏览器中本网站的数据。`,
);

const shortPrivacy = paragraphs(
  '开始之前，请先了解：游戏进度和设置只保存在运行这款示例游戏的电脑上，不会发给任何第三方。',
  '点击“确认”即表示你已阅读用户协议和隐私政策。你可以随时在设置里注销角色。',
);

const agreement = paragraphs(
  '欢迎登船！开始游戏，就表示你同意下面这几条约定。',
  `${heading('一、公平航海')}<br>不使用外挂，不利用漏洞。发现漏洞请告诉我们，船长们会感谢你。`,
  `${heading('二、友善待人')}<br>不骂人，不骗人，不刷屏，不冒充他人。`,
  `${heading('三、虚拟物品')}<br>金币、钻石和道具只在游戏里有用，不能兑换现实中的任何东西。示例游戏里的“充值”是模拟的，不会产生真实扣款。`,
  `${heading('四、示例说明')}<br>这是一款用于展示和测试的示例游戏，数据可能随版本更新而清空。`,
);

table(
  'PreDescRef',
  [
    { id: 1001, name: '适龄提示', desc: age },
    { id: 1002, name: '隐私保护提示', desc: shortPrivacy },
    { id: 1003, name: '用户协议', desc: agreement },
    { id: 1004, name: '隐私政策', desc: privacy },
    { id: 1005, name: '用户协议', desc: agreement },
    { id: 1006, name: '隐私政策', desc: privacy },
    { id: 1007, name: '隐私政策', desc: privacy },
    { id: 1008, name: '隐私政策', desc: privacy },
    { id: 1009, name: '用户协议', desc: agreement },
  ],
  { key: ['id'] },
);
