/*
 * Records installations that games report, either one by one as a posted form or as a JSON batch
 * handed to Register by PromotedGames. Both ways check the hash with IsProven first and only then
 * call TakeDown. That stores a document under the hash, so a repeated report is recognised and
 * answered with another status instead of being stored again.
 */
using System.Globalization;
using System.Text.Json;
using Halvorn.Fennic.Rules.CrossPromotion;

namespace Halvorn.Fennic.Server.Features.CrossPromotion;

/// <summary>Takes down which of the publisher's games have come to a device through another one.</summary>
internal sealed class PromotedInstallations(Switchboard switchboard, ServerOptions options) : IWebFeature
{
    /// <summary>
    /// A batch of 100 entries is still taken; one of 101 is refused as a whole.
    /// </summary>
    private const int LargestBatch = 100;

    /// <summary>Its keys are written as the names of the members.</summary>
    private static readonly JsonSerializerOptions AsSent = new();

    /// <summary>Some versions of the game report each installation by itself.</summary>
    public void Map(IEndpointRouteBuilder routes) => routes.MapPost("/mobile/crosspromo", async (HttpRequest request) =>
    {
        // Reading the form throws when the content type is no form, so this has to come first.
        if (!request.HasFormContentType) return Results.BadRequest();
        var form = await request.ReadFormAsync();
        // The chain stops at the first part that fails, so a missing or unreadable number is
        // answered with WRONG_HASH and not as a bad request.
        var fits = form["mode"] == "registerinstall"
            && int.TryParse(form["gameId"], CultureInfo.InvariantCulture, out var game)
            && int.TryParse(form["targetId"], CultureInfo.InvariantCulture, out var target)
            && IsProven(form["userId"].ToString(), game, target, form["hash"].ToString());
        return Results.Json(new { status = fits ? TakeDown(form["hash"].ToString()) : "WRONG_HASH" });
    });

    /// <summary>Sends the installations back, each with what has become of it.</summary>
    public IResult Register(string? batch)
    {
        Batch? sent;
        try { sent = JsonSerializer.Deserialize<Batch>(batch ?? "", AsSent); }
        catch (JsonException) { return Results.BadRequest(); }
        // The pattern also fails when the JSON is null or has no Data. Null entries are refused
        // here because the projection below reads each entry without a check.
        if (sent is not { Data.Count: <= LargestBatch } || sent.Data.Contains(null)) return Results.BadRequest();
        // The projection is lazy, so entries are taken down while the answer is being written,
        // each in a change of its own. Fields other than Status and StatusCode go back as they
        // came.
        return Results.Json(
            sent.Data.Select(entry => IsProven(entry!.UserId, entry.GameId, entry.TargetGameId, entry.Hash)
                ? entry with { Status = true, StatusCode = TakeDown(entry.Hash!) } : entry with { Status = false, StatusCode = "WRONG_HASH" }),
            AsSent);
    }

    /// <summary>
    /// The hash has to equal the one calculated from the user, both games and the server's
    /// InstallKey. A missing user fails before anything is calculated.
    /// </summary>
    private bool IsProven(string? user, int game, int target, string? hash) =>
        user is not null && hash == CrossPromotionUtils.CalculateHash(user, game, target, options.InstallKey);

    /// <summary>
    /// The look-up and the addition share one change. Since the key is made of the hash, the same
    /// user, game and target lead to the same document.
    /// </summary>
    private string TakeDown(string hash) => switchboard.Change(turn =>
    {
        var key = $"install:{hash}";
        if (turn.Documents.Find<PromotedInstallation>(key) is not null) return "ALREADY_INSTALLED";
        turn.Documents.Add(key, new PromotedInstallation { Since = turn.Now });
        return "OK";
    });

    private sealed record Batch(List<Entry?> Data);

    private sealed record Entry(
        int GameId, string? Lang, string? PackageName, int TargetGameId, string? UserId, string? Hash, bool Status, int TriesToRegister,
        string? StatusCode);

    [Document("PromotedInstallation")]
    private sealed class PromotedInstallation
    {
        public DateTimeOffset Since { get; set; }
    }
}
