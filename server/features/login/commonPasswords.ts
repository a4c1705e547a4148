/** What people choose most, and so what is guessed first. Runs of keys and of one sign are told by rule. */
const chosenMost = new Set(
  `123123 123321 112233 121212 131313 123654 147258 147258369 159357 159753 147852 789456 789456123 456123 741852
  741852963 123456a 123456aa 123456q 123456abc 123456789a a123456 a123456789 aa123456 q123456 qq123456 z123456 w123456
  zxcvbnm qwertyuiop asdfghjkl qwe123 123qwe qweasd qweasdzxc asd123 123asd 1q2w3e 1q2w3e4r 1qaz2wsx q1w2e3r4 abc123
  abc123456 123abc abcd1234 password passw0rd password1 admin123 iloveyou woaini woaini1314 woaini520 woaini123 5201314
  520520 1314520 13145200 520131400 woaiwojia wang123 wangyu li123456 zhang123 llllll 7758521 7758258 518518 168168
  888666 666888 147147 789789 456456 321321 100200 110110 110120 119119 101010 102030 010203 123000 000123 123456123
  12345612 123123123 12341234 11223344 111222 111222333 222333 333666 369369 258258 abcabc`.split(/\s+/),
)
const runs = ['01234567890123456789', 'abcdefghijklmnopqrstuvwxyz', 'qwertyuiop', 'asdfghjkl', 'zxcvbnm']

/** Whether a password is among the first that a stranger who knows the number would try. */
export function isCommonPassword(password: string, phone: string): boolean {
  const typed = password.toLowerCase()
  const backwards = [...typed].reverse().join('')
  const isRun = runs.some((run) => run.includes(typed) || run.includes(backwards))
  return isRun || new Set(typed).size === 1 || phone.includes(typed) || chosenMost.has(typed)
}
