import type { RatingType } from "@/core/shared/RatingType";
import { CurrentDatabase } from "../CurrentDatabase";
import { SQLRatingAll } from "./SQLRatingAll";
import { SQLRatingForEntity } from "./SQLRatingForEntity";

export class RatingFetcher {
  fetchAllRatingData(): Promise<RatingType[]> {
    return CurrentDatabase.getList<RatingType>(new SQLRatingAll().toSqlString());
  }

  fetchRatingForEntity(type: string, id: number): Promise<RatingType | undefined> {
    return CurrentDatabase.getRow<RatingType>(new SQLRatingForEntity(type, id).toSqlString());
  }
}
