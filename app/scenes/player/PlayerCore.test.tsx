/*
 * Checks what `PlayerCore` shows for a video whose content has no ID yet. The download and the
 * database query are replaced, so each case decides whether the request succeeds and which ID is
 * found afterwards. The result is read from the page: either the ID given to the video player or
 * the controller's error message.
 */
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { render, screen } from "@testing-library/react";
import { useState } from "react";
import { ContentDownloader } from "@/content/downloads/ContentDownloader";
import { ContentFetcher } from "@/database/content/ContentFetcher";
import type { ContentType } from "@/database/content/ContentType";
import { PlayerController } from "@/player/control/PlayerController";
import { NavigationTree } from "@/scenes/shared/navigation/NavigationTree";
import { PlayerCore } from "./PlayerCore";
import { usePlayback } from "./usePlayback";

vi.mock("@/scenes/shared/video/YouTubePlayer", () => ({
  YouTubePlayer: ({ videoId }: { videoId: string }) => <p>{videoId}</p>,
}));

const Stack = createNativeStackNavigator();
/**
 * Has no `youtubeId`, which makes `PlayerCore` look for one.
 */
const content = { id: 1, type: "video" } as ContentType;

const Player = () => {
  const [message, setMessage] = useState("");
  // Errors end up in the state and are rendered as a child of `PlayerCore`, where the test can
  // find them.
  const controller = usePlayback(() => new PlayerController(content, { onError: setMessage }));
  if (!controller) return null;
  return (
    <PlayerCore content={content} controller={controller}>
      <p>{message}</p>
    </PlayerCore>
  );
};

// Each row holds the end of the test's name, the replaced download, the ID in the content fetched
// later, and the expected text.
test.each([
  ["plays if the server returns the ID", async () => {}, "abcdefghijk", "abcdefghijk"],
  [
    'shows "Incorrect player link." if the server has no ID either',
    async () => {},
    "",
    "Incorrect player link.",
  ],
  [
    'shows "Video playback error." if the request for the ID fails',
    () => Promise.reject(new Error()),
    "",
    "Video playback error.",
  ],
])("a video without an ID %s", async (_, download, youtubeId, shown) => {
  vi.spyOn(console, "log").mockImplementation(() => {});
  vi.spyOn(console, "error").mockImplementation(() => {});
  vi.spyOn(ContentDownloader.prototype, "downloadContent").mockImplementation(download);
  const completed = { ...content, youtubeId };
  vi.spyOn(ContentFetcher.prototype, "fetchContentById").mockResolvedValue(completed);
  render(
    <NavigationTree>
      <Stack.Navigator>
        <Stack.Screen name="Player" component={Player} />
      </Stack.Navigator>
    </NavigationTree>,
  );
  // Waits for the text, since the ID is looked up asynchronously. It rejects if the text doesn't
  // appear in time, so no further assertion is needed.
  await screen.findByText(shown);
});
