import { jobs, type Jobs } from "./jobs";

export interface Order {
  job: keyof Jobs;
  name: string;
  recipe: unknown;
}

export type Outcome = { result: unknown } | { error: string };

// The recipe's type was checked where the order was given.
process.on("message", ({ job, name, recipe }: Order & { recipe: never }) => {
  const answer = (outcome: Outcome) => process.send?.(outcome);
  jobs[job](name, recipe).then(
    (result) => answer({ result }),
    (error: Error) => answer({ error: error.message }),
  );
});
