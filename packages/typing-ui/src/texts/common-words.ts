/** The order decides which word replaces an immediate repeat, so new words go to the end. */
export const COMMON_WORDS: readonly string[] = `
the and you that was for are with his they this have from one had word but not what all were when
your can said there each which she how their will other about out many then them these some her
would make like him into time has look two more write see a way could people than first water been
call who its now find long down day did get come made may part over new to take only little work
know place year live back give most very after thing our just name good of man think say great where
help through much before line right too in old any same tell is it came want show also around he
three small set put end does another well be must big even such because turn here why ask went as
read need on home us move try kind at by again change off do we or away an house my so up if go
found me still no should world without use later idea enough face watch near
`
  .trim()
  .split(/\s+/);
