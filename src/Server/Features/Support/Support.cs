/*
 * Serves a help page in the language named in the path. Only the user name from the query is
 * HTML-encoded; the text around it goes out as it is.
 */
using System.Net;

namespace Halvorn.Fennic.Server.Features.Support;

/// <summary>Where players ask for help.</summary>
internal sealed class Support(Texts texts) : IWebFeature
{
    public void Map(IEndpointRouteBuilder routes) => routes.MapGet("/support/{language}/index.php", (string language, string? user) =>
    {
        var text = texts.In(language)["support_page"].Replace("[user]", WebUtility.HtmlEncode(user));
        return Results.Text($"<!doctype html><meta charset=utf-8><title>Fennic</title><p>{text}</p>", "text/html");
    });
}
