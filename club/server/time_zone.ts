/** The club's hours are those of the town it plays in, wherever this machine stands. */
process.env.TZ = 'Europe/Lisbon'
