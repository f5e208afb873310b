interface Events {
  end: [];
  error: [error: unknown];
  position: [seconds: number];
  ready: [];
  /** Index of the caption that is repeated, or -1 for none. */
  repeat: [captionIndex: number];
  state: [isPlaying: boolean];
}
type EventName = keyof Events;
type Dispatcher<Name extends EventName> = (...values: Events[Name]) => void;

/** Passes the events of a player on to all dispatchers that have been added. */
export class PlayerEventListener {
  private readonly dispatchers: { [Name in EventName]: Dispatcher<Name>[] } = {
    end: [],
    error: [],
    position: [],
    ready: [],
    repeat: [],
    state: [],
  };
  private positionDelta = 0;

  /** Adds these seconds to each position, for example to count from the start of a section. */
  setPositionDelta(seconds: number): this {
    this.positionDelta = seconds;
    return this;
  }

  addOnEndDispatcher(dispatcher: Dispatcher<"end">): this {
    return this.add("end", dispatcher);
  }

  addErrorDispatcher(dispatcher: Dispatcher<"error">): this {
    return this.add("error", dispatcher);
  }

  addReadyDispatcher(dispatcher: Dispatcher<"ready">): this {
    return this.add("ready", dispatcher);
  }

  addPositionUpdateDispatcher(dispatcher: Dispatcher<"position">): this {
    return this.add("position", dispatcher);
  }

  removePositionUpdateDispatcher(dispatcher: Dispatcher<"position">): this {
    return this.remove("position", dispatcher);
  }

  addRepeatDispatcher(dispatcher: Dispatcher<"repeat">): this {
    return this.add("repeat", dispatcher);
  }

  removeRepeatDispatcher(dispatcher: Dispatcher<"repeat">): this {
    return this.remove("repeat", dispatcher);
  }

  addStateDispatcher(dispatcher: Dispatcher<"state">): this {
    return this.add("state", dispatcher);
  }

  removeStateDispatcher(dispatcher: Dispatcher<"state">): this {
    return this.remove("state", dispatcher);
  }

  /** Called on unload, so that no more errors, positions or states are reported. */
  clearDispatchers(): void {
    for (const name of ["error", "position", "state"] as const) this.dispatchers[name].length = 0;
  }

  onEnd(): void {
    this.tell("end");
  }

  onError(error: unknown): void {
    this.tell("error", error);
  }

  onPaused(): void {
    this.tell("state", false);
  }

  onPlayStarted(): void {
    this.tell("state", true);
  }

  onPositionUpdated(seconds: number): void {
    this.tell("position", seconds + this.positionDelta);
  }

  onReady(): void {
    this.tell("ready");
  }

  onRepeat(captionIndex: number): void {
    this.tell("repeat", captionIndex);
  }

  onUnloaded(): void {
    this.clearDispatchers();
  }

  private add<Name extends EventName>(name: Name, dispatcher: Dispatcher<Name>): this {
    this.dispatchers[name].push(dispatcher);
    return this;
  }

  private remove<Name extends EventName>(name: Name, dispatcher: Dispatcher<Name>): this {
    const dispatchers: Dispatcher<Name>[] = this.dispatchers[name];
    const others = dispatchers.filter((other) => other !== dispatcher);
    dispatchers.splice(0, dispatchers.length, ...others);
    return this;
  }

  private tell<Name extends EventName>(name: Name, ...values: Events[Name]): void {
    // Loops over a copy, because a dispatcher may remove itself.
    for (const dispatcher of [...this.dispatchers[name]]) dispatcher(...values);
  }
}
