/*
 * Turns a video id into a film: the scene's shapes, the timed lines and a function that makes the
 * sound on demand. An id is matched against the stories of its language, and it leads either to
 * the story itself or to its lesson. In a story, each line refers to its speaker by position in
 * the scene's list of people.
 */
import { at, disc, group } from "../../../app/assets/draw/shapes";
import { loadPair } from "../../content/load";
import { PAIR_CODES } from "../../content/pairs";
import type { Content } from "../../content/types";
import { COLORS } from "../draw/colors";
import { type ContentScene, contentScene } from "../draw/contentScene";
import { THINGS } from "../draw/things";
import { thingsIn } from "../draw/things/naming";
import { contentSound } from "../sound/contentSound";
import { type Film, hidden, type Line } from "./Film";
import { lesson } from "./lesson";

/** Draws what each line is about in a thought bubble above the speaker. */
function thoughts({ captions }: Content, people: ContentScene["people"]): string {
  const { mist } = COLORS;
  let last = "";
  return captions
    .map(({ speaker, translation }, index) => {
      // A thing is not shown twice in a row: after a bus, a line with only a bus gets no bubble.
      // Lines without a bubble leave the last thing unchanged.
      const thing = thingsIn(translation).find((name) => name !== last);
      if (!thing) return "";
      last = thing;
      const x = people.find(({ name }) => name === speaker)?.x ?? 400;
      const cloud = disc(0, 0, 48, mist) + disc(-8, 58, 7, mist);
      return hidden(index, at(x, 112, cloud, group("scale(.7)", THINGS[thing])));
    })
    .join("");
}

function play(learnt: string, content: Content): Film {
  const { shapes, people } = contentScene(content);
  const lines = content.captions.map(({ audio, start, stop, speaker }): Line => {
    // A speaker who is not in the scene gives -1. No person has that index, so x falls back to
    // 400.
    const person = people.findIndex(({ name }) => name === speaker);
    return { audio, start, stop, person, x: people[person]?.x ?? 400 };
  });
  const duration = content.start + content.duration;
  const sound = () => contentSound(learnt, content);
  return { duration, lines, sound, shapes: shapes + thoughts(content, people) };
}

/** The film with the video id "es-1" or "es-1-lesson"; undefined if there is none. */
export function filmOf(videoId: string): Film | undefined {
  const pairs = PAIR_CODES.filter(
    (code) => code.endsWith("-en") && videoId.startsWith(code.slice(0, 3)),
  );
  for (const pair of pairs.map(loadPair)) {
    const content = pair.contents.find((one) => [one.videoId, one.lessonId].includes(videoId));
    if (content)
      return videoId === content.videoId ? play(pair.learnt, content) : lesson(pair, content);
  }
  return undefined;
}
