/** The order decides which word replaces an immediate repeat, so new words go to the end. */
export const COMMON_WORDS: readonly string[] = `
the and you that was for are with his they this have from one had word but not what all were when
your can said there each which she how their will other about out many then them these some her
would make like him into time has look two more write see number way could people than first water
been call who its now find long down day did get come made may part over new sound take only little
work know place year live back give most very after thing our just name good sentence man think say
great where help through much before line right too mean old any same tell boy follow came want show
also around form three small set put end does another well large must big even such because turn
here why ask went men read need land home us move try kind hand picture again change off play spell
air away animal house point page letter mother answer found study still learn should world
without second later idea enough face watch near
`
  .trim()
  .split(/\s+/);
