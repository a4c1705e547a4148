import { resolve } from 'node:path'

const { env } = process

/** Everything that whoever runs the servers may choose, with what holds otherwise. */
export const settings = {
  port: Number(env.PORT ?? 8080),
  /** Only this machine can reach the servers unless another address is named. */
  host: env.HOST ?? '127.0.0.1',
  /** Holds the embedded database. */
  dataFolder: resolve(env.DATA_FOLDER ?? 'data'),
  /** A PostgreSQL server in place of the embedded database. */
  databaseUrl: env.DATABASE_URL,
}
