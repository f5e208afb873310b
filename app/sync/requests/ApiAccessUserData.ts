import { accessRequest } from "./accessRequest";

export class ApiAccessUserData {
  static getComprehensibleRequest<Answer>(date = 0) {
    return accessRequest<Answer>("comprehensible", { date });
  }

  static saveSchoolProgressRequest<Answer>(actions: readonly object[]) {
    return accessRequest<Answer>("school-progress", { actions });
  }

  static updateUserFluencyRequest<Answer>(
    date: number,
    fluency: readonly object[],
    captions: readonly object[],
  ) {
    return accessRequest<Answer>("user-fluency", { date, fluency, captions });
  }

  static updateVocabRequest<Answer>(date: number, vocab: readonly object[]) {
    return accessRequest<Answer>("vocab", { date, vocab });
  }
}
