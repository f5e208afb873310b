/*
 * Simulates studying: saving and hiding words, answering questions, choosing a goal, watching and
 * rating items. Each action draws random values, names the affected piece of data with `thing`,
 * and hands `expected` the outcome plus a callback that makes the change through the app's own
 * classes. Where a new row builds on a saved one, reading and writing share a transaction, so that
 * no other write can slip in between and get lost.
 */
import { anyNumber, anyWord, CONTENTS, type LearnerAction, ownWord, thing } from "./LearnerAction";

/**
 * Stands in for the saved row of a word or caption that has none yet. The actions spread it first
 * and then override the IDs and the time, so a first correct answer raises a counter from 0 to 1.
 */
const NEVER_ASKED = {
  ...{ id: null, captionId: null, definitionId: null, already_known: 0 },
  ...{ l1_correct: 0, l1_incorrect: 0, l2_correct: 0, l2_incorrect: 0 },
  ...{ due: null, ef: 0, interval: 1, iteration: 1, last_answer: 0 },
};

export const STUDYING: Record<string, LearnerAction> = {
  "adds a word": (learner, random, expected) => {
    const { User, VocabSaver } = learner.app;
    // The random `contentId` becomes part of the expected state, such as `1 from 52`. This shows
    // which of several changes to the same word has won, even if they all add it.
    const [id, contentId] = [anyWord(learner, random), anyNumber(random)];
    return expected.change(thing(learner, "word", id), `1 from ${contentId}`, () =>
      new VocabSaver().addDefinitionToVocab(id, User.getCurrent().id, undefined, contentId),
    );
  },

  "hides a word": (learner, random, expected) => {
    const { User, VocabSaver } = learner.app;
    const [id, contentId] = [anyWord(learner, random), anyNumber(random)];
    return expected.change(thing(learner, "word", id), `0 from ${contentId}`, () =>
      new VocabSaver().hideDefinitionFromVocab(id, User.getCurrent().id, contentId),
    );
  },

  /* As in a quiz, the word keeps its answers. */
  "marks a word as known": async (learner, random, expected) => {
    const { FluencyFetcher, FluencySaver, inTransaction, User, VocabSaver } = learner.app;
    const [id, contentId] = [anyWord(learner, random), anyNumber(random)];
    const userId = User.getCurrent().id;
    // The device's clock counts milliseconds, but answers are stored with whole seconds.
    const last_answer = Math.floor(learner.device.now() / 1000);
    await expected.change(thing(learner, "word", id), `known from ${contentId}`, () =>
      inTransaction(async ({ inserter, remover }) => {
        // The default applies if the list is empty, because its first element is then undefined.
        const [answered = NEVER_ASKED] = await new FluencyFetcher(
          userId,
        ).fetchDefinitionsFluencyWithIds([id]);
        // The order matters: the saved counters come first and survive, while the later fields
        // replace the flag and the time.
        const row = { ...answered, definitionId: id, already_known: 1, last_answer };
        await new FluencySaver(inserter, remover).save([row]);
        const change = { definitionId: id, userId, contentId, isAlreadyKnown: true };
        await new VocabSaver().write(change);
      }),
    );
  },

  "answers a question": async (learner, random, expected) => {
    const isCaption = random.happens(0.3);
    // Always use the same ID, so that both devices often answer the same question.
    const id = ownWord(learner);
    const last_answer = Math.floor(learner.device.now() / 1000);
    const { FluencyFetcher, FluencySaver, inTransaction, User } = learner.app;
    const fetcher = new FluencyFetcher(User.getCurrent().id);
    await expected.answer(thing(learner, isCaption ? "caption" : "answer", id), () =>
      inTransaction(async ({ inserter, remover }) => {
        const [known = NEVER_ASKED] = isCaption
          ? await fetcher.fetchCaptionsFluencyWithIds([id])
          : await fetcher.fetchDefinitionsFluencyWithIds([id]);
        // Each device raises a counter of its own, so one row shows whose answers have arrived.
        // After two answers on the phone and one on the other device, a complete row has
        // `l1_correct` 2 and `l2_correct` 1.
        const counter = learner.device.name === "phone" ? "l1_correct" : "l2_correct";
        // Exactly one of the two IDs is set, which makes the row belong to either a caption or a
        // definition. They must follow `known`, since `NEVER_ASKED` has null for both.
        const row = {
          ...known,
          [counter]: known[counter] + 1,
          ...{ captionId: isCaption ? id : null, definitionId: isCaption ? null : id },
          last_answer,
        };
        await new FluencySaver(inserter, remover).save([row]);
      }),
    );
  },

  /*
   * Only in one language: the goal applies to all languages, but the databases of the other
   * languages only receive it from the server.
   */
  "chooses a goal": async (learner, random, expected) => {
    const { dailyGoalSettings, LanguageFactory } = learner.app;
    // Returns before anything is expected, so in other languages the action has no effect.
    if (LanguageFactory.getCurrent().code !== "es-en") return;
    const goal = anyNumber(random);
    await expected.change(thing(learner, "setting", "goal"), String(goal), () =>
      dailyGoalSettings().setCurrentGoalPoints(goal),
    );
  },

  "starts an item": ({ app }, _random, expected) => {
    // The expected points come from the app's settings, so they follow if the reward changes.
    const { pointsWatchContent } = app.SettingsFactory.encouragementsSettings().getSettings();
    return expected.earn(pointsWatchContent, () =>
      app.EarnPointsManager.getInstance().contentStartPlay(),
    );
  },

  /*
   * For each item, one device watches the video, with a growing count, and the other device watches
   * the lesson.
   */
  "watches an item": async (learner, random, expected) => {
    const { inTransaction, OfflineConnectionSaver } = learner.app;
    const id = random.pick(CONTENTS);
    // With the items 1 and 2, the phone watches the video of item 1 (true !== true is false) and
    // the lesson of item 2 (false !== true is true). For any other device name, it is the other
    // way round. Neither device therefore overwrites the other's field.
    const isLesson = (id === CONTENTS[0]) !== (learner.device.name === "phone");
    const count = expected.done.size + 1;
    const [kind, state] = isLesson ? ["lesson", "watched"] : ["status", String(count)];
    const watched = isLesson ? { is_lesson_watched: 1 } : { is_watched: 1, watch_count: count };
    await expected.change(thing(learner, kind, id), state, () =>
      inTransaction(async ({ inserter }) => {
        const row = { pk: id, ...watched };
        // Keys and values come from the same object, so the columns and their values are in the
        // same order.
        await inserter.insertFields("QVContentStatus", Object.keys(row), [Object.values(row)]);
        await new OfflineConnectionSaver().add(id, "contentStatus");
      }),
    );
  },

  /*
   * Ratings are sent immediately. If that fails, it is unknown whether the server has received
   * them.
   */
  "rates an item": async (learner, random, expected) => {
    // Gives 1 to 5 stars, never 0.
    const [id, stars] = [random.pick(CONTENTS), 1 + random.below(5)];
    const ratings = new learner.app.ContentRatingManager();
    await expected
      .change(thing(learner, "stars", id), String(stars), () =>
        ratings.rate(`content-${id}`, stars),
      )
      .catch(() => {});
  },
};
