import { signInBusyLearner } from "@/auth/testing/signInBusyLearner";
import { createStandin } from "../../../standin/createStandin";

test("a recording on the device plays in its own language only: others may have its number", async () => {
  vi.spyOn(console, "log").mockImplementation(() => {});
  const standin = await createStandin();
  try {
    const device = await signInBusyLearner(standin);
    await device.loadCurrentUser();
    const { audioLinkOf } = await import("./audioLinkOf");
    const { downloadItem } = await import("@/content/downloads/downloadItem");
    const { DownloadedManager } = await import("@/content/downloads/DownloadedManager");
    const { StoreResetManager } = await import("@/core/stores/StoreResetManager");

    await downloadItem("audio-4");
    expect(await audioLinkOf(4)).toMatch(/qolvera_content_audio\/es-en\/4\.mp3$/);

    await device.DatabaseDownloader.getInstance().download("fr-en");
    device.LanguageFactory.setCurrent(
      device.LanguageFactory.getByCode("fr-en") ?? device.LanguageFactory.getDefault(),
    );
    new StoreResetManager().clearOnLanguageChange();
    await new DownloadedManager().refreshStore();
    expect(await audioLinkOf(4)).toContain("action=get-mp3");
  } finally {
    await standin.close();
  }
});
