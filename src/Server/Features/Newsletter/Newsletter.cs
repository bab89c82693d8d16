/*
 * Answers a sign-up with a small JSON code and stores the wanted language under a key made from
 * the mail address. The hash is checked before the address is parsed, so BadAddress is only told
 * to somebody whose hash fits.
 */
using System.Net.Mail;
using System.Text.Json;
using Halvorn.Fennic.Rules.Newsletter;

namespace Halvorn.Fennic.Server.Features.Newsletter;

/// <summary>Takes down who wants to have the newsletter.</summary>
internal sealed class Newsletter(Switchboard switchboard, ServerOptions options) : IWebFeature
{
    private const int Accepted = 100, BadAddress = 101, Stranger = 102;

    /// <summary>Clients call their question a form, though it is none.</summary>
    public void Map(IEndpointRouteBuilder routes) => routes.MapPost("/newsletter", async (HttpRequest request) =>
    {
        Question? question;
        // A body that is no JSON ends in a 400, while a literal null gets through here and is
        // answered as Stranger below.
        try { question = await JsonSerializer.DeserializeAsync<Question>(request.Body, JsonSerializerOptions.Web); }
        catch (JsonException) { return Results.BadRequest(); }
        if (question?.Email is not { } email || question.Hash != NewsletterProof.Hash(email, options.NewsletterKey))
            return Results.Json(new { code = Stranger });
        if (!MailAddress.TryCreate(email, out var address)) return Results.Json(new { code = BadAddress });
        // Spellings that differ only in case share one key, so signing up again overwrites the
        // language and adds no second subscriber.
        var key = $"newsletter:{address.Address.ToLowerInvariant()}";
        switchboard.Change(turn => turn.Documents.Get<Subscriber>(key).Language = question.Language);
        return Results.Json(new { code = Accepted });
    });

    private sealed record Question(string? Hash, string? Email, string? Language);

    [Document("Subscriber")]
    private sealed class Subscriber
    {
        public string? Language { get; set; }
    }
}
