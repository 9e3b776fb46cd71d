// Letters to collect. Whoever has a whole word swaps it.
import { allWords, letterItem, letters } from '../../balance/words';
import { items, Orange, Purple } from './items';

items(
  Object.fromEntries(
    allWords.flatMap(({ letters: word }) =>
      word.map((letter, place) => {
        const rare = place === word.length - 1;
        const whole = word.map(each => letters[each]).join('');
        return [
          letterItem(letter),
          {
            name: letters[letter],
            desc: `集齐【${whole}】可以兑换奖励。${rare ? '这个字很少见，问问好友有没有多的。' : '击败怪物有机会捡到，好友之间也可以赠送。'}`,
            quality: rare ? Orange : Purple,
            kind: 'word' as const,
            icon: `icon/letter/${letter}`,
          },
        ];
      }),
    ),
  ),
);
