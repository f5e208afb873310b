/**
 * Describes the exchange with a recommender: a call names the learner and the options, and the
 * answer lists item IDs, possibly none.
 */
export interface RecommendationCall {
  database: string;
  token: string;
  region: string;
  userId: number;
  count: number;
  options: Record<string, string | number | boolean>;
}

export interface Recommendations {
  recommId: string;
  recomms: { id: string }[];
}

/** Recommends items that a learner may like. */
export interface Recommender {
  recommend(call: RecommendationCall): Promise<Recommendations>;
}
