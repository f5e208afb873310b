/*
 * Checks a caption without a recording: `noSpace` is 1 only for "C'", which therefore joins
 * "était", while "tard" gets its usual space before it.
 */
import type { CaptionType } from "@/database/captions/CaptionType";
import { getSpeechData } from "./getSpeechData";

test("text-to-speech gets sentences without spaces after apostrophes and before periods", () => {
  const words = ["C'", "était", "tard", "."].map((traditional) => ({
    traditional,
    noSpace: Number(traditional.endsWith("'")),
  }));
  const caption = { id: 1, audioId: null, words } as unknown as CaptionType;
  expect(getSpeechData(caption).text).toBe("C'était tard.");
});
