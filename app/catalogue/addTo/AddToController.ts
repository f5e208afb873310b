import { taskQueue } from "@/platform/taskQueue";

interface Collection {
  /** Of a list that every learner has, the number that its manager knows it by. */
  id: number;
  title: string;
}

/** The learner's lists of one kind, and what they can do with the one thing that is to be filed. */
export interface AddToLists {
  newTitle: string;
  newDescription: string;
  /** Those that every learner has. */
  special: readonly Collection[];
  loadItems(): Promise<readonly Collection[]>;
  /** The ids of those that hold the thing. */
  loadBelongs(): Promise<readonly number[]>;
  /** Makes a list that holds the thing. */
  addGroup(name: string): Promise<unknown>;
  addItem(id: number): Promise<void>;
  removeItem(id: number): Promise<void>;
  syncWithServer(): Promise<void>;
}

export interface AddToRow extends Collection {
  isHolding: boolean;
}

/** Does one thing after the other: a second tap takes back what the first one did. */
export class AddToController {
  private readonly inTurn = taskQueue();

  constructor(readonly lists: AddToLists) {}

  loadData(): Promise<AddToRow[]> {
    return this.inTurn(async () => {
      const items = [...this.lists.special, ...(await this.lists.loadItems())];
      const belonging = await this.lists.loadBelongs();
      return items.map(({ id, title }) => ({ id, title, isHolding: belonging.includes(id) }));
    });
  }

  itemTap(id: number): Promise<void> {
    return this.inTurn(async () => {
      const belonging = await this.lists.loadBelongs();
      await (belonging.includes(id) ? this.lists.removeItem(id) : this.lists.addItem(id));
    });
  }

  /** A name of blanks makes nothing. */
  async addNewGroup(name: string): Promise<void> {
    if (name.trim()) await this.inTurn(() => this.lists.addGroup(name));
  }

  syncWithServer(): Promise<void> {
    return this.inTurn(() => this.lists.syncWithServer());
  }
}
