// The questionnaire's pages. They have no script, and nothing that players wrote stands in them.

const whole = (content: string) => `<!doctype html>
<html lang="zh-CN">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>给港口提个意见</title>
<style>
  * { box-sizing: border-box }
  body { margin: 0; min-height: 100vh; padding: 24px 16px 48px; color: #5a2e0e; font: 18px/1.6 system-ui, sans-serif;
    background: linear-gradient(#7fd3f0, #2f9fd0 45%, #1b6fa8) fixed }
  main { max-width: 560px; margin: auto; padding: 26px 22px 30px; background: #fff3d6; border-radius: 20px;
    border: 5px solid #b9783c; box-shadow: 0 10px 30px #0b3a5c66 }
  h1 { margin: 0 0 6px; font-size: 28px; text-align: center }
  p { margin: 0 0 14px }
  fieldset { margin: 22px 0 0; padding: 0; border: 0 }
  legend { padding: 0; font-weight: 700 }
  label { display: block; margin-top: 8px; padding: 10px 14px; background: #fffaf0; border: 2px solid #e6c48c;
    border-radius: 12px; cursor: pointer }
  label:has(:checked) { background: #ffe08a; border-color: #e89a1c }
  input { width: 20px; height: 20px; margin: 0 10px 0 0; vertical-align: -3px; accent-color: #e8741c }
  textarea { width: 100%; height: 110px; margin-top: 8px; padding: 12px; font: inherit; color: inherit;
    background: #fffaf0; border: 2px solid #e6c48c; border-radius: 12px; resize: vertical }
  button { display: block; width: 100%; margin-top: 26px; padding: 15px; font: 700 21px system-ui, sans-serif; color: #fff;
    background: linear-gradient(#ffb52e, #f07d1a); border: 0; border-radius: 16px; box-shadow: 0 4px 0 #b4530c;
    cursor: pointer }
  svg { display: block; width: 190px; margin: 6px auto 14px }
</style>
<main>${content}</main>
</html>`;

const choices = (name: string, question: string, ...answers: string[]) =>
  `<fieldset><legend>${question}</legend>${answers
    .map((answer, index) => `<label><input type="radio" name="${name}" value="${index + 1}" required>${answer}</label>`)
    .join('')}</fieldset>`;

export const questionPage = whole(`<h1>给港口提个意见</h1>
<p>写给橘帆港的每一封信，我们都会读。海鸥也读，但它只看图。</p>
<form method="post">
${choices('best', '一、出海这些天，什么最好玩？', '和船员一起打怪', '在岛上到处翻箱子', '和别的船长较劲', '看海')}
${choices('hard', '二、打怪的难度？', '螃蟹都比我强', '刚刚好', '太轻松了，边吃边打')}
${choices('time', '三、每天上船的时间？', '一杯椰汁', '一顿饭', '从早潮到晚潮')}
<fieldset><legend>四、还想对港口说点什么？</legend>
<textarea name="words" maxlength="500" placeholder="不写也行"></textarea></fieldset>
<button name="sent" value="1">塞进瓶子，扔进海里</button>
</form>`);

const waves = `<path d="M4 96q15-16 30 0t30 0 30 0 30 0 30 0 30 0V130H4Z" fill="#3fa9dc"/>
<path d="M4 110q15-12 30 0t30 0 30 0 30 0 30 0 30 0V130H4Z" fill="#1b6fa8"/>`;

const bottle = `<svg viewBox="0 0 190 134"><g transform="rotate(-24 95 62)"><rect x="36" y="42" width="92" height="42" rx="19"
fill="#bfeee0" stroke="#2f8f7a" stroke-width="5"/><path d="M124 54h24v18h-24" fill="#bfeee0" stroke="#2f8f7a" stroke-width="5"/>
<rect x="147" y="52" width="15" height="22" rx="4" fill="#b9783c"/><rect x="54" y="52" width="52" height="22" rx="4"
fill="#fff3d6"/><path d="M62 60h36M62 67h26" stroke="#b9783c" stroke-width="3"/></g>${waves}</svg>`;

const emptySea = `<svg viewBox="0 0 190 134"><circle cx="140" cy="36" r="20" fill="#ffc935"/>${waves}</svg>`;

export const thanksPage = whole(`${bottle}<h1>瓶子漂走了</h1>
<p>谢谢你，船长！回到游戏里，奖励已经在等你了。这个页面可以关掉。</p>`);

export const closedPage = whole(`${emptySea}<h1>这里没有问卷</h1>
<p>也许它已经漂远了。回游戏里看看，下次再来。</p>`);
