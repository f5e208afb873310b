/*
 * Takes the script that the native view would inject, runs it in the test's own document and
 * checks that it reacts to hiding but not to showing.
 */
import { render } from "@testing-library/react";
import { WebView } from "./index.native";

const view = vi.hoisted(() => ({ injectedJavaScript: "" }));
vi.mock("react-native-webview", () => ({
  WebView: (props: typeof view) => {
    Object.assign(view, props);
    return null;
  },
}));

test("a web page pauses its video when the page is hidden", () => {
  const pauseVideo = vi.fn();
  vi.stubGlobal("pauseVideo", pauseVideo);
  const source = { address: "https://learn.example/player/" };
  render(
    <WebView source={source} title="Video" scriptWhenHidden="pauseVideo()" onMessage={vi.fn()} />,
  );
  // The mock has kept the props from rendering, so the script can be run here; it adds its
  // listener to the test's document.
  new Function(view.injectedJavaScript)();
  const isHidden = vi.spyOn(document, "hidden", "get");
  const calls = [true, false].map((hidden) => {
    isHidden.mockReturnValue(hidden);
    document.dispatchEvent(new Event("visibilitychange"));
    return pauseVideo.mock.calls.length;
  });
  // The counts add up: hiding makes the first call, and showing the page again adds none.
  expect(calls).toEqual([1, 1]);
});
