import { THINGS, type Thing } from ".";

type Names = Partial<Record<Thing, string>>;

/** Other English words for the same thing. */
const SYNONYMS: Names = {
  bag: "handbag, purse, backpack",
  bath: "bathtub, shower",
  bicycle: "bike",
  boat: "ship, sailing boat",
  box: "parcel, package",
  cake: "birthday cake, pie",
  car: "taxi, automobile",
  chicken: "hen",
  clock: "watch, time, hour, o'clock",
  computer: "laptop, screen",
  cup: "mug",
  door: "exit, entrance",
  foot: "feet",
  fridge: "refrigerator",
  glasses: "spectacles",
  hand: "hands, fingers, finger",
  hat: "cap",
  heart: "love",
  house: "home, building",
  icecream: "ice cream, ice-cream",
  jacket: "coat",
  juice: "orange juice",
  leaf: "leaves",
  letter: "envelope, e-mail, email",
  light: "lamp",
  lightbulb: "idea, bulb, light bulb",
  meat: "steak, beef, ham",
  medicine: "pill, tablet",
  money: "cash, coin, bill, coins",
  mouse: "mice",
  music: "song",
  painting: "picture",
  pen: "pencil",
  phone: "telephone, mobile phone, mobile, smartphone, cell phone",
  plane: "aeroplane, airplane, flight",
  plant: "pot plant",
  present: "gift",
  sea: "ocean, waves",
  shirt: "t-shirt, pullover, sweater, jumper",
  shoe: "trainers, sneakers, shoes",
  sofa: "couch",
  street: "road",
  suitcase: "luggage",
  television: "tv, television set",
  tomato: "tomatoes",
  tooth: "teeth",
  train: "underground, metro, tram",
  tree: "trees",
  water: "glass, glass of water",
};

/** Words that bring a thing to mind, good enough for decorating a scene. */
const HINTS: Names = {
  ball: "football, goal, match",
  bed: "sleep, sleepy, pillow, tired, dream",
  bird: "pigeon, parrot, duck",
  book: "novel, library, chapter, read, story",
  bread: "bakery, baker, toast",
  cake: "birthday, party, diet",
  camera: "photo, photograph",
  cloud: "weather, sky",
  clock: "late, minutes, punctual, punctuality, wait",
  fire: "burn, burning, hot",
  flower: "rose, bouquet, spring",
  guitar: "concert, band, play",
  medicine: "doctor, ill, sick, hurts",
  microphone: "singer, sing, interview",
  money: "price, expensive, cheap, bank, euros, dollars",
  moon: "night, midnight",
  music: "dance, piano, sing",
  painting: "art, artist, museum",
  phone: "call, message",
  rain: "raining, storm, wet",
  salad: "vegetables",
  sea: "beach, swim",
  snow: "winter, cold, ice",
  suitcase: "trip, journey, holiday, travel",
  sun: "summer, sunny",
  television: "film, series",
  ticket: "tickets, ticket office",
};

const tableOf = (names: Names) =>
  new Map(
    Object.entries(names).flatMap(([thing, words]) =>
      words.split(", ").map((word) => [word, thing as Thing] as const),
    ),
  );
const synonyms = tableOf(SYNONYMS);
const hints = tableOf(HINTS);

const exactly = (word: string): Thing | undefined =>
  Object.hasOwn(THINGS, word) ? (word as Thing) : synonyms.get(word);

/** What a word means, when that can be drawn: "cups", "a cup" and "mug" are all a cup. */
export function thingNamed(word: string): Thing | undefined {
  const plain = word.toLowerCase().replace(/^(an?|the|some|my|your) /, "");
  return exactly(plain) ?? exactly(plain.replace(/s$/, "")) ?? exactly(plain.replace(/es$/, ""));
}

/** All that a text names or brings to mind, the most frequent first. */
export function thingsIn(text: string): Thing[] {
  const counts = new Map<Thing, number>();
  for (const word of text.toLowerCase().match(/[a-z-]+/g) ?? []) {
    const named = thingNamed(word);
    const thing = named ?? hints.get(word);
    if (thing) counts.set(thing, (counts.get(thing) ?? 0) + (named ? 2 : 1));
  }
  return [...counts].sort(([, a], [, b]) => b - a).map(([thing]) => thing);
}
