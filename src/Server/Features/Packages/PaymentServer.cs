using System.Security.Cryptography;
using System.Text.Json;
using Halvorn.Fennic.Server.Json;

namespace Halvorn.Fennic.Server.Features.Packages;

/// <summary>
/// The payment server: tells the store's packages, and books what the store was paid for. The store of this game takes no real money, so
/// there is nobody to ask whether a receipt is true; what a player may have is decided here all the same.
/// </summary>
internal sealed class PaymentServer(PaymentTemplates templates, Checkout checkout, BonusCodes.BonusCodes codes, Switchboard switchboard) : IWebFeature
{
    private const string CurrencyCode = "EUR";

    private object Usual => field ??= Describe(temporary: false);
    private object Special => field ??= Describe(temporary: true);

    public void Map(IEndpointRouteBuilder routes)
    {
        var payment = routes.MapGroup("/payment");
        payment.MapGet("/meta", () => Json(new
        {
            CacheHash = Convert.ToHexString(SHA256.HashData(Wire.Write(new { templates.Sales, Usual, Special }))),
        }));
        payment.MapGet("/events", () => Json(templates.Sales));
        payment.MapGet("/packages", () => Json(Usual));
        payment.MapGet("/special-packages", () => Json(Special));
        payment.MapPost("/direct-pay", (HttpRequest request) => Answer<Paid>(request, paid => paid.PaymentId, checkout.Book));
        payment.MapPost("/code", (HttpRequest request) => Answer<Code>(request, code => code.PaymentId, codes.Redeem));
    }

    /// <summary>Only for players who are logged in.</summary>
    private async Task<IResult> Answer<T>(HttpRequest request, Func<T, string?> who, Func<Player, T, object> deed) where T : class
    {
        if (!request.HasJsonContentType()) return Results.StatusCode(StatusCodes.Status415UnsupportedMediaType);
        T? question;
        try { question = await JsonSerializer.DeserializeAsync<T>(request.Body, Wire.Options, request.HttpContext.RequestAborted); }
        catch (JsonException) { return Results.BadRequest(); }
        if (question is null || who(question) is not { } payer) return Results.BadRequest();
        return switchboard.Change(turn => PaymentAccounts.Find(turn.Documents, turn.Now, payer) is { } player
            ? Json(deed(player, question)) : Results.StatusCode(StatusCodes.Status403Forbidden));
    }

    private object Describe(bool temporary) => templates.Packages.Where(package => package.Temporary == temporary).Select(package =>
        new { Identifier = package.PackageId, StoreId = package.PackageId, package.Price, CurrencyCode }).ToList();

    private static IResult Json(object answer) => Results.Bytes(Wire.Write(answer), "application/json; charset=utf-8");

    internal sealed record Paid(string? PaymentId, string? Package, string? TransactionId, string? Receipt);

    internal sealed record Code(string? PaymentId, [property: System.Text.Json.Serialization.JsonPropertyName("code")] string? Words);
}
