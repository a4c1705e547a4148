import { Refusal } from '../../answer'

/** Some of the station pages read from the result why they are refused. */
export class SpokenRefusal extends Refusal {
  override get reply() {
    return { ...super.reply, result: this.message }
  }
}
