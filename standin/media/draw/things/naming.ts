/*
 * Finds the drawing for a word, and the drawings that suit a whole text. The word lists are
 * written per thing for easy editing, and turned round into maps from word to thing when the
 * module loads. A single word is matched against names and synonyms only, while a text also uses
 * the looser hints, at a lower weight.
 */
import { THINGS, type Thing } from ".";

/**
 * Not every thing needs an entry, but a key that is no drawing fails to compile.
 */
type Names = Partial<Record<Thing, string>>;

/** Other English words for each thing. */
const SYNONYMS: Names = {
  apple: "fruit",
  bag: "handbag, purse, backpack",
  ballot: "election, vote, votes",
  bath: "bathtub, shower",
  bicycle: "bike",
  bin: "rubbish, dustbin, trash",
  bird: "pigeon, pigeons",
  boat: "ship, sailing boat",
  book: "story, novel, stories",
  box: "parcel, package",
  cake: "birthday cake, pie",
  car: "taxi, automobile",
  chicken: "hen",
  clock: "watch, time, hour, o'clock, minutes",
  coffeemachine: "coffee machine, coffee maker",
  computer: "laptop, screen",
  cup: "mug",
  door: "exit, entrance",
  film: "movie, films, scene",
  fireengine: "fire engine, fire brigade, firefighters, firefighter",
  foot: "feet",
  fridge: "refrigerator",
  glasses: "spectacles",
  hand: "hands, fingers, finger",
  hat: "cap",
  heart: "love",
  house: "home, building, roof, village",
  icecream: "ice cream, ice-cream",
  jacket: "coat",
  juice: "orange juice",
  leaf: "leaves, autumn",
  letter: "envelope, e-mail, email, message, postcard",
  light: "lamp",
  lightbulb: "idea, bulb, light bulb",
  meat: "steak, beef, ham",
  medicine: "pill, tablet",
  money: "cash, coin, bill, coins, euros, dollars, cents, price",
  moon: "night, midnight",
  mouse: "mice",
  music: "song",
  oak: "oak tree",
  painting: "picture, art",
  pen: "pencil",
  phone: "telephone, mobile phone, mobile, smartphone, cell phone",
  plane: "aeroplane, airplane, flight",
  plant: "pot plant",
  potato: "potatoes",
  present: "gift",
  pyjamas: "pajamas",
  rain: "storm",
  sea: "ocean, waves",
  shirt: "t-shirt, pullover, sweater, jumper, clothes",
  shoe: "trainers, sneakers, shoes",
  snow: "winter",
  socks: "sock",
  sofa: "couch",
  stairs: "staircase, steps",
  street: "road",
  suitcase: "luggage",
  sun: "summer",
  television: "tv, television set",
  tomato: "tomatoes",
  tooth: "teeth",
  torch: "flashlight",
  train: "underground, metro, tram",
  tree: "trees",
  water: "glass, glass of water",
};

/** Words that bring a thing to mind, good enough for decorating a scene. */
const HINTS: Names = {
  ball: "football, goal, match",
  bed: "sleep, sleepy, sleepiness, pillow, tired, dream",
  bird: "parrot",
  book: "library, chapter, read",
  bread: "bakery, baker, toast",
  cake: "birthday, party, diet, wedding",
  camera: "photo, photograph",
  clock: "late, punctual, punctuality, wait",
  cloud: "weather, sky",
  crown: "king, kings, queen",
  fire: "burn, burning, hot",
  flower: "rose, bouquet, spring",
  guitar: "concert, band",
  medicine: "doctor, ill, sick, hurts",
  microphone: "singer, sing, interview, speech",
  money: "expensive, cheap, bank, pay",
  music: "dance, piano, sings",
  painting: "artist, museum",
  phone: "call, calls",
  rain: "raining, wet, rained",
  salad: "vegetables",
  sea: "beach, swim",
  snow: "cold, ice",
  suitcase: "trip, journey, holiday, travel",
  sun: "sunny",
  television: "series",
  ticket: "tickets, ticket office",
};

/**
 * Turns "football, goal, match" under ball into three entries that lead to ball. Words must be in
 * lower case and separated by a comma and one space. If a word is listed twice, the later thing
 * wins.
 */
const tableOf = (names: Names) =>
  new Map(
    Object.entries(names).flatMap(([thing, words]) =>
      words.split(", ").map((word) => [word, thing as Thing] as const),
    ),
  );
const synonyms = tableOf(SYNONYMS);
const hints = tableOf(HINTS);

/**
 * A drawing's own name goes before a synonym. Object.hasOwn ignores inherited properties, so
 * "constructor" is not taken for a thing.
 */
const exactly = (word: string): Thing | undefined =>
  Object.hasOwn(THINGS, word) ? (word as Thing) : synonyms.get(word);

/** The thing that a word names, if it can be drawn: "cups", "a cup" and "mug" all name the cup. */
export function thingNamed(word: string): Thing | undefined {
  const plain = word.toLowerCase().replace(/^(an?|the|some|my|your) /, "");
  // The unchanged word must come first: "glasses" is a thing itself, but without "es" it would
  // become "glass", a synonym of water. "Boxes" fails as "boxe" and is found as "box".
  return exactly(plain) ?? exactly(plain.replace(/s$/, "")) ?? exactly(plain.replace(/es$/, ""));
}

/** All things that a text names or brings to mind, the most frequent first. */
export function thingsIn(text: string): Thing[] {
  const counts = new Map<Thing, number>();
  // Hyphens stay inside words, for "e-mail" and "t-shirt". A text without letters gives null,
  // hence the empty list.
  for (const word of text.toLowerCase().match(/[a-z-]+/g) ?? []) {
    const named = thingNamed(word);
    const thing = named ?? hints.get(word);
    // A named thing counts double, so "late" and "wait" together weigh as much as one "clock".
    if (thing) counts.set(thing, (counts.get(thing) ?? 0) + (named ? 2 : 1));
  }
  // The sort is stable, so things with equal counts stay in the order of their first appearance.
  return [...counts].sort(([, a], [, b]) => b - a).map(([thing]) => thing);
}
