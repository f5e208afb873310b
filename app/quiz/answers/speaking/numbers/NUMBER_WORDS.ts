/** The words for numbers in one language. */
export interface NumberWords {
  /** 0 to 19. */
  units: readonly string[];
  /** 20, 30 and so on. "-" if there is no such word, as for 70 and 90 in French. */
  tens: readonly string[];
  /** 100, 200 and so on. Empty if `inLetters` puts them together from other words. */
  hundreds: readonly string[];
}

/**
 * Splits at each single space, so the position of a word decides its number. A missing word needs
 * a placeholder, and a second space in a row would add an empty entry and shift all later words.
 * Words of several parts need hyphens, as in "dix-sept".
 */
const list = (words: string) => words.split(" ");

/**
 * The index follows from the number: 16 is `units[16]`, 40 is `tens[2]` because the tens begin at
 * 20, and 500 is `hundreds[4]` because the hundreds begin at 100. In French, the "-" at `tens[5]`
 * keeps "quatre-vingt" at `tens[6]`, which is 80. Each entry is the word for the round number
 * alone: Spanish has "cien" for 100, although 101 begins with "ciento". `satisfies` checks the
 * shape of each language but keeps the exact keys in the type, so looking up an arbitrary language
 * code needs a check or a cast first.
 */
export const NUMBER_WORDS = {
  es: {
    units: list(
      "cero uno dos tres cuatro cinco seis siete ocho nueve diez once doce trece catorce quince dieciséis diecisiete dieciocho diecinueve",
    ),
    tens: list("veinte treinta cuarenta cincuenta sesenta setenta ochenta noventa"),
    hundreds: list(
      "cien doscientos trescientos cuatrocientos quinientos seiscientos setecientos ochocientos novecientos",
    ),
  },
  pt: {
    units: list(
      "zero um dois três quatro cinco seis sete oito nove dez onze doze treze catorze quinze dezesseis dezessete dezoito dezenove",
    ),
    tens: list("vinte trinta quarenta cinquenta sessenta setenta oitenta noventa"),
    hundreds: list(
      "cem duzentos trezentos quatrocentos quinhentos seiscentos setecentos oitocentos novecentos",
    ),
  },
  fr: {
    units: list(
      "zéro un deux trois quatre cinq six sept huit neuf dix onze douze treize quatorze quinze seize dix-sept dix-huit dix-neuf",
    ),
    tens: list("vingt trente quarante cinquante soixante - quatre-vingt -"),
    hundreds: [],
  },
  de: {
    units: list(
      "null eins zwei drei vier fünf sechs sieben acht neun zehn elf zwölf dreizehn vierzehn fünfzehn sechzehn siebzehn achtzehn neunzehn",
    ),
    tens: list("zwanzig dreißig vierzig fünfzig sechzig siebzig achtzig neunzig"),
    hundreds: list(
      "hundert zweihundert dreihundert vierhundert fünfhundert sechshundert siebenhundert achthundert neunhundert",
    ),
  },
  en: {
    units: list(
      "zero one two three four five six seven eight nine ten eleven twelve thirteen fourteen fifteen sixteen seventeen eighteen nineteen",
    ),
    tens: list("twenty thirty forty fifty sixty seventy eighty ninety"),
    hundreds: [],
  },
  ru: {
    units: list(
      "ноль один два три четыре пять шесть семь восемь девять десять одиннадцать двенадцать тринадцать четырнадцать пятнадцать шестнадцать семнадцать восемнадцать девятнадцать",
    ),
    tens: list("двадцать тридцать сорок пятьдесят шестьдесят семьдесят восемьдесят девяносто"),
    hundreds: list("сто двести триста четыреста пятьсот шестьсот семьсот восемьсот девятьсот"),
  },
  it: {
    units: list(
      "zero uno due tre quattro cinque sei sette otto nove dieci undici dodici tredici quattordici quindici sedici diciassette diciotto diciannove",
    ),
    tens: list("venti trenta quaranta cinquanta sessanta settanta ottanta novanta"),
    hundreds: list(
      "cento duecento trecento quattrocento cinquecento seicento settecento ottocento novecento",
    ),
  },
} satisfies Record<string, NumberWords>;
