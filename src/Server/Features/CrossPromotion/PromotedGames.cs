using System.Net;
using Halvorn.Fennic.Server.Json;

namespace Halvorn.Fennic.Server.Features.CrossPromotion;

/// <summary>The publisher's catalogue: lists his games for those who play one of them, and has a page for each.</summary>
internal sealed class PromotedGames(Tables tables, Texts texts, PromotedInstallations installations) : IWebFeature
{
    private readonly IReadOnlyList<Row> rows = tables.Read<Row>("promoted_games");

    public void Map(IEndpointRouteBuilder routes)
    {
        routes.MapGet("/api/crosspromo/endpoint", (HttpRequest request) => Answer(new { Endpoint = $"{SiteOf(request)}api/crosspromo" }));
        routes.MapGet("/api/crosspromo", (HttpRequest request, string? mode, string? batch, string? lang) =>
            mode == "registerinstallbatch" ? installations.Register(batch) : List(request, lang));
        routes.MapGet("/mobile/crosspromo", (HttpRequest request, string? lang) => List(request, lang));
        routes.MapGet("/mobile/{language}/crosspromo", (string language) =>
        {
            var words = texts.In(language);
            return Answer(new[] { new { CrosspromoWelcome = words["promo_welcome"], CrosspromoEmpty = words["promo_empty"] } });
        });
        routes.MapGet("/", () => ShowPage("en", rows[0]));
        routes.MapGet("/portal/{language}/apps/{game}", (string language, string game) =>
            rows.FirstOrDefault(row => row.Id == game) is { } found ? ShowPage(language, found) : Results.NotFound());
    }

    /// <summary>The address that the client has reached this server by.</summary>
    internal static string SiteOf(HttpRequest request) => $"{request.Scheme}://{request.Host}/";

    internal static IResult Answer(object answer) => Results.Bytes(Wire.Write(answer), "application/json; charset=utf-8");

    private IResult List(HttpRequest request, string? language)
    {
        var (site, words) = (SiteOf(request), texts.In(language));
        var pictures = $"{site}content/assets/images/promotion/";
        return Answer(rows.Select(row => new
        {
            Id = row.Number, row.Identifier, Header = words[$"{row.Id}_name"], Text = words[$"{row.Id}_text"],
            LinkUrl = $"{site}portal/{(words == texts.In("de") ? "de" : "en")}/apps/{row.Id}",
            Images = new[] { new { LinkImg = $"{pictures}{row.Id}.webp" } },
            CrosspromotionActive = true, CrosspromotionReward = row.Reward, CrosspromotionCurrency = $"{pictures}reward.png",
        }));
    }

    private IResult ShowPage(string language, Row game)
    {
        var words = texts.In(language);
        var (name, text) = (WebUtility.HtmlEncode(words[$"{game.Id}_name"]), WebUtility.HtmlEncode(words[$"{game.Id}_text"]));
        return Results.Text($"<!doctype html><meta charset=utf-8><title>{name}</title><h1>{name}</h1><p>{text}</p>", "text/html");
    }

    /// <param name="Id">Names its texts, its picture and its page.</param>
    /// <param name="Number">By which the publisher's games know each other.</param>
    /// <param name="Identifier">The name of its package.</param>
    /// <param name="Reward">What is promised to whoever installs it.</param>
    private sealed record Row(string Id, int Number, string Identifier, int Reward = 0);
}
