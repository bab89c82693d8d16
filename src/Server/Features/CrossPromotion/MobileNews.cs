/*
 * Serves one article for each row of the table "mobile_news", with the words in the language asked
 * for.
 */
namespace Halvorn.Fennic.Server.Features.CrossPromotion;

/// <summary>The publisher's news, as articles of a web site.</summary>
internal sealed class MobileNews(Tables tables, Texts texts) : IWebFeature
{
    private readonly IReadOnlyList<Row> rows = tables.Read<Row>("mobile_news");

    public void Map(IEndpointRouteBuilder routes) => routes.MapGet("/mobile/mobilenews", (HttpRequest request, string? lang) =>
    {
        var (site, words) = (PromotedGames.SiteOf(request), texts.In(lang));
        // The row's Id makes the keys of its texts, so "a1" reads "a1_title". The mark "[site]"
        // becomes the address this request came by, which keeps links on the same host.
        return PromotedGames.Answer(rows.Select(row => new
        {
            Date = words[$"{row.Id}_date"], Icon = $"{site}content/assets/images/promotion/{row.Picture}.webp",
            Title = words[$"{row.Id}_title"], Teaser = words[$"{row.Id}_teaser"], Html = words[$"{row.Id}_html"].Replace("[site]", site),
        }));
    });

    private sealed record Row(string Id, string Picture);
}
