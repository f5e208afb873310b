import { taskQueue } from "@/platform/taskQueue";

interface Collection {
  /** Database ID, or a constant such as `FAVORITES_ID` for a list that every learner has. */
  id: number;
  title: string;
}

/** The learner's lists of one kind, and how to add a certain item or word to them. */
export interface AddToLists {
  newTitle: string;
  newDescription: string;
  /** The lists that every learner has, such as the favorites. */
  special: readonly Collection[];
  loadItems(): Promise<readonly Collection[]>;
  /** Returns the IDs of the lists that contain the item or word. */
  loadBelongs(): Promise<readonly number[]>;
  /** Creates a list that contains the item or word. */
  addGroup(name: string): Promise<unknown>;
  addItem(id: number): Promise<void>;
  removeItem(id: number): Promise<void>;
  syncWithServer(): Promise<void>;
}

export interface AddToRow extends Collection {
  isHolding: boolean;
}

/**
 * Adds an item or word to lists, or removes it. Runs one change at a time, so that a second tap
 * undoes the first.
 */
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

  /** Does nothing if the name is empty or only has spaces. */
  async addNewGroup(name: string): Promise<void> {
    if (name.trim()) await this.inTurn(() => this.lists.addGroup(name));
  }

  syncWithServer(): Promise<void> {
    return this.inTurn(() => this.lists.syncWithServer());
  }
}
