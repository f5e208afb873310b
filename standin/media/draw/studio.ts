import { openBrowser } from "../../../tools/browser";
import { type Drawing, svgOf } from "./Drawing";

/** Source code that runs in the browser: draws an SVG image on a canvas, and returns it as WebP. */
const PRINT = `async ({ svg, quality }) => {
  const image = new Image();
  image.src = "data:image/svg+xml;charset=utf-8," + encodeURIComponent(svg);
  await image.decode();
  const canvas = new OffscreenCanvas(image.width, image.height);
  canvas.getContext("2d").drawImage(image, 0, 0);
  const blob = await canvas.convertToBlob({ type: "image/webp", quality });
  const reader = new FileReader();
  const read = new Promise((done) => (reader.onload = done));
  reader.readAsDataURL(blob);
  await read;
  return reader.result.split(",")[1];
}`;

/** Opens a browser, and closes it after `work`. `print` converts a drawing to WebP. */
export async function inStudio(
  work: (print: (drawing: Drawing) => Promise<Buffer>) => Promise<void>,
): Promise<void> {
  const browser = await openBrowser();
  try {
    const page = await browser.newPage();
    await work(async (drawing) => {
      const order = JSON.stringify({ svg: svgOf(drawing), quality: 0.82 });
      return Buffer.from(await page.evaluate<string>(`(${PRINT})(${order})`), "base64");
    });
  } finally {
    await browser.close();
  }
}
