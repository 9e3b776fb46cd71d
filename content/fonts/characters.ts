// Which letters the game's fonts must have.
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { Lang } from '#frame/texts/Lang';

/** Every letter of a two-byte code page between two lead bytes. */
function codePage(name: string, first: number, last: number, trail: number): string {
  const decoder = new TextDecoder(name);
  let letters = '';
  for (let lead = first; lead <= last; lead++)
    for (let second = trail; second <= 0xfe; second++) {
      const letter = decoder.decode(new Uint8Array([lead, second]));
      if (/^[\u4e00-\u9fff]$/.test(letter)) letters += letter;
    }
  return letters;
}

/** The 3,755 characters of everyday Chinese, and 5,401 of its traditional form: what players write and call themselves. */
export const everyday = () => codePage('gbk', 0xb0, 0xd7, 0xa1);
export const everydayTraditional = () => codePage('big5', 0xa4, 0xc6, 0x40);

const latin = Array.from({ length: 0x17e - 0x20 }, (_, index) => String.fromCharCode(0x20 + index)).filter(
  letter => !/\p{C}/u.test(letter),
);
export const basics = `${latin.join('')}，。！？：；、“”‘’《》（）【】「」『』〈〉—…·～％＋－×÷＝￥°→←↑↓★☆●○■□▲△▼♥♪№①②③④⑤⑥⑦⑧⑨⑩`;

const filesIn = (path: string): string[] =>
  path.endsWith('.ts')
    ? [path]
    : readdirSync(path, { recursive: true, withFileTypes: true })
        .filter(entry => entry.isFile() && /\.(ts|json|txt)$/.test(entry.name))
        .map(entry => join(entry.parentPath, entry.name));

/** All letters in the sources of the game; emoji are pictures and not letters. */
export function usedLetters(folders = ['content', 'src', 'backend']): Set<string> {
  const letters = new Set<string>();
  for (const file of folders.flatMap(filesIn)) for (const letter of readFileSync(file, 'utf8')) letters.add(letter);
  return new Set(
    [...letters].filter(
      letter => letter > '\x7f' && !/\p{Extended_Pictographic}|\p{Emoji_Modifier}|\p{C}|\p{Z}|\p{M}/u.test(letter),
    ),
  );
}

/** Sources that tell what the login screen writes. */
export const loginScenes = 'content/scenes/ui/login';
const loginSources = [loginScenes, 'src/view/login', 'backend/login/servers.ts'];

/** All letters that may be seen on the login screen, in whichever font; also when nothing more can be fetched. */
export const loginLetters = () => new Set([...usedLetters(loginSources), ...Lang.w3]);
