import { clock } from "../clock";
import { files } from "../files";

async function save(pieces: Blob[], type: string): Promise<string> {
  const path = `${files.directories.cache}recording_${clock.now()}`;
  await files.writeBytes(path, new Uint8Array(await new Blob(pieces, { type }).arrayBuffer()));
  return path;
}

/** Records what the learner says, because the speech recognition of browsers doesn't. */
export function recordSpeech(): { stop(): void; recording: Promise<string | undefined> } {
  let stop = () => {};
  const stopped = new Promise<void>((resolve) => {
    stop = resolve;
  });

  const record = async () => {
    const stream = await navigator.mediaDevices.getUserMedia({ audio: true });
    const recorder = new MediaRecorder(stream);
    const pieces: Blob[] = [];
    recorder.ondataavailable = ({ data }) => pieces.push(data);
    const ended = new Promise((resolve) => {
      recorder.onstop = resolve;
    });
    recorder.start();
    await stopped;
    recorder.stop();
    await ended;
    for (const track of stream.getTracks()) track.stop();
    return save(pieces, recorder.mimeType);
  };

  // Answers can be checked without a recording, so errors are ignored.
  return { stop, recording: record().catch(() => undefined) };
}
