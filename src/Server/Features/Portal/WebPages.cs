namespace Halvorn.Fennic.Server.Features.Portal;

/// <summary>The pages of the portal that the game leads to.</summary>
internal sealed class WebPages(Texts texts) : IWebFeature
{
    /// <summary>The text of each page, by its address.</summary>
    private static readonly Dictionary<string, string> Pages = new()
    {
        ["passwordresend"] = "portal_password_page",
        ["terms"] = "portal_terms_page",
        ["mprivacy"] = "portal_privacy_page",
        ["imprint"] = "portal_imprint_page",
        ["apps/fennic"] = "portal_game_page",
    };

    public void Map(IEndpointRouteBuilder routes)
    {
        foreach (var (address, text) in Pages)
            routes.MapGet($"/portal/{{language}}/{address}", (string language) => Results.Text(
                $"<!doctype html><meta charset=utf-8><title>Fennic</title><p>{texts.In(language)[text]}</p>", "text/html"));
    }
}
