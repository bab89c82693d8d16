namespace Halvorn.Fennic.Server.Storage;

/// <summary>
/// Finds documents of one kind among thousands, by their owners. What the message that asks has changed itself counts from the next one on.
/// </summary>
internal sealed class Listings(Database database, string kind, string part)
{
    /// <summary>Those whose ranks begin with <paramref name="first"/>; 1 is the best. Of equal ones the order stays the same.</summary>
    public List<string> Ranking(int first, int count) => Owners(
        "SELECT owner FROM listings WHERE kind = $1 AND part = $2 ORDER BY score DESC, owner LIMIT $3 OFFSET $4",
        kind, part, count, Math.Max(0, first - 1));

    /// <returns>None if it is not listed.</returns>
    public int? RankOf(string owner) => database.Read("""
        SELECT (SELECT COUNT(*) FROM listings WHERE kind = $1 AND part = $2 AND score > own.score)
            + (SELECT COUNT(*) FROM listings WHERE kind = $1 AND part = $2 AND score = own.score AND owner <= own.owner)
        FROM listings own WHERE kind = $1 AND part = $2 AND owner = $3
        """, row => (int?)row.GetInt32(0), kind, part, owner).FirstOrDefault();

    public int Count() =>
        database.Read("SELECT COUNT(*) FROM listings WHERE kind = $1 AND part = $2", row => row.GetInt32(0), kind, part)[0];

    /// <summary>Whether one has exactly this name.</summary>
    public bool HasName(string name) =>
        Owners("SELECT owner FROM listings WHERE kind = $1 AND part = $2 AND name = $3 LIMIT 1", kind, part, Listing.Fold(name)).Count > 0;

    /// <summary>Any of them. That costs the same however many there are.</summary>
    /// <returns>None if there are none at all.</returns>
    public string? Draw(Random luck) => Next($"{luck.NextInt64(long.MinValue, long.MaxValue):x16}") ?? Next("");

    /// <param name="name">A part of it.</param>
    /// <param name="language">None for any.</param>
    /// <param name="byScore">1 from the lowest up, -1 from the highest down, 0 for no matter.</param>
    /// <param name="byPlaces">The same for the room that it has.</param>
    /// <param name="full">Also those that have no room.</param>
    /// <param name="closed">Also those that look for nobody.</param>
    /// <param name="start">How many are left out.</param>
    /// <param name="count">How many follow at most.</param>
    public List<string> Search(string name, string language, int byScore, int byPlaces, bool full, bool closed, int start, int count) =>
        Owners("""
            SELECT owner FROM listings WHERE kind = $1 AND part = $2 AND ($3 = '' OR instr(name, $3) > 0) AND ($4 = '' OR language = $4)
                AND ($5 OR places > 0) AND ($6 OR open) ORDER BY score * $7, places * $8, name, owner LIMIT $9 OFFSET $10
            """, kind, part, Listing.Fold(name), language.ToUpperInvariant(), full, closed, byScore, byPlaces, count, start);

    private string? Next(string id) => Owners(
        "SELECT owner FROM listings WHERE kind = $1 AND part = $2 AND owner > $3 ORDER BY owner LIMIT 1", kind, part, id).FirstOrDefault();

    private List<string> Owners(string query, params ReadOnlySpan<object> values) => database.Read(query, row => row.GetString(0), values);
}
