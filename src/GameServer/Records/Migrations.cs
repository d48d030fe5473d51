namespace Zestova.GameServer.Records;

/// <summary>
/// Number n leads the file from version n to n + 1. What has been published is never changed: add the next one.
/// Times are seconds since 1970. What can be counted (members, ranks, a team's stars) is never stored.
/// </summary>
internal static class Migrations
{
    public static readonly string[] All =
    [
        """
        CREATE TABLE meta(key TEXT PRIMARY KEY, value TEXT NOT NULL) STRICT;         -- world, seed, made_at
        CREATE TABLE player(
          id INTEGER PRIMARY KEY,                    -- simulated 1 to 1000, people from 1001
          simulated INTEGER NOT NULL DEFAULT 0,
          name TEXT NOT NULL, country TEXT NOT NULL, -- "Germany"
          avatar_id INTEGER NOT NULL DEFAULT 1, avatar_frame INTEGER NOT NULL DEFAULT 1, avatar_url TEXT NOT NULL DEFAULT '',
          star INTEGER NOT NULL DEFAULT 0, level TEXT NOT NULL DEFAULT '1',
          ref_code TEXT UNIQUE, start_version TEXT NOT NULL DEFAULT '',
          social_id TEXT UNIQUE, social_key BLOB,    -- SHA-256 of the token
          team_id INTEGER, team_since INTEGER,       -- member
          asked_team_id INTEGER,                     -- waits for
          help_week INTEGER NOT NULL DEFAULT 0, heart_point INTEGER NOT NULL DEFAULT 0, boost_point INTEGER NOT NULL DEFAULT 0,
          heart_from INTEGER NOT NULL DEFAULT 0, boost_from INTEGER NOT NULL DEFAULT 0,   -- may ask again from
          made_at INTEGER NOT NULL, seen_at INTEGER NOT NULL) STRICT;
        CREATE INDEX player_team ON player(team_id);
        CREATE INDEX player_asked ON player(asked_team_id) WHERE asked_team_id IS NOT NULL;
        CREATE TABLE device(
          key BLOB PRIMARY KEY,                      -- SHA-256 of the device's id; the id itself is nowhere
          own_id INTEGER NOT NULL,                   -- the player that this device made
          player_id INTEGER NOT NULL,                -- as whom it is logged in
          version TEXT NOT NULL DEFAULT '', seen_at INTEGER NOT NULL) STRICT;
        CREATE TABLE save(player_id INTEGER NOT NULL, at INTEGER NOT NULL, mark TEXT NOT NULL, data TEXT NOT NULL,
          PRIMARY KEY(player_id, at)) STRICT;
        CREATE TABLE mail(
          id INTEGER PRIMARY KEY AUTOINCREMENT, player_id INTEGER NOT NULL, kind TEXT NOT NULL,
          title TEXT NOT NULL, content TEXT NOT NULL, sent_by TEXT NOT NULL, type INTEGER NOT NULL, gift TEXT,
          at INTEGER NOT NULL, expires_at INTEGER NOT NULL, is_read INTEGER NOT NULL DEFAULT 0, claimed_at INTEGER) STRICT;
        CREATE INDEX mail_player ON mail(player_id, id);
        CREATE TABLE team(
          id INTEGER PRIMARY KEY AUTOINCREMENT, name TEXT NOT NULL, name_key TEXT NOT NULL UNIQUE,  -- in capitals
          badge INTEGER NOT NULL, type INTEGER NOT NULL, description TEXT NOT NULL, require_star INTEGER NOT NULL,
          owner_id INTEGER NOT NULL, country TEXT NOT NULL,          -- the founder's
          made_at INTEGER NOT NULL, lived_to INTEGER NOT NULL) STRICT;   -- until when its simulated members have lived
        CREATE TABLE message(
          id INTEGER PRIMARY KEY AUTOINCREMENT, team_id INTEGER NOT NULL, player_id INTEGER NOT NULL, type INTEGER NOT NULL,
          text TEXT NOT NULL DEFAULT '', sticker_id INTEGER NOT NULL DEFAULT 0, sticker_cate INTEGER NOT NULL DEFAULT 0,
          boost INTEGER NOT NULL DEFAULT 0, helpers TEXT NOT NULL DEFAULT '[]',   -- ["12"]
          at INTEGER NOT NULL, expires_at INTEGER) STRICT;
        CREATE INDEX message_team ON message(team_id, id);
        CREATE TABLE board(event_id INTEGER NOT NULL, number INTEGER NOT NULL, strength INTEGER NOT NULL,
          PRIMARY KEY(event_id, number)) STRICT;
        CREATE TABLE score(event_id INTEGER NOT NULL, player_id INTEGER NOT NULL, board INTEGER NOT NULL,
          score INTEGER NOT NULL, at INTEGER NOT NULL, claimed_at INTEGER, PRIMARY KEY(event_id, player_id)) STRICT;
        CREATE TABLE once(player_id INTEGER NOT NULL, id TEXT NOT NULL, reply TEXT NOT NULL, at INTEGER NOT NULL,
          PRIMARY KEY(player_id, id)) STRICT;
        CREATE TABLE social_request(id INTEGER PRIMARY KEY AUTOINCREMENT, type TEXT NOT NULL, from_id INTEGER NOT NULL,
          to_id INTEGER NOT NULL, at INTEGER NOT NULL, UNIQUE(type, from_id, to_id)) STRICT;
        """,
        "ALTER TABLE message ADD COLUMN once_id TEXT NOT NULL DEFAULT '';",
        """
        ALTER TABLE player ADD COLUMN chosen_at INTEGER NOT NULL DEFAULT 0;          -- when his name and picture were chosen, or else when he was here last
        UPDATE player SET chosen_at = seen_at WHERE simulated = 0 AND (name <> 'Chef' || id OR avatar_id <> 1 OR avatar_frame <> 1);
        """,
        "ALTER TABLE team ADD COLUMN once_id TEXT;",
    ];
}
