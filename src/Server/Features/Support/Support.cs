using System.Net;

namespace Halvorn.Fennic.Server.Features.Support;

/// <summary>Where players ask for help, and tell of what others have written.</summary>
internal sealed class Support(Texts texts, ILogger<Support> log) : IWebFeature
{
    public void Map(IEndpointRouteBuilder routes) => routes.MapGet("/support/{language}/index.php", (string language, string? user) =>
    {
        var text = texts.In(language)["support_page"].Replace("[user]", WebUtility.HtmlEncode(user));
        return Results.Text($"<!doctype html><meta charset=utf-8><title>Fennic</title><p>{text}</p>", "text/html");
    });

    [Call("user")]
    public object ReportContent(Player player, string type, string id)
    {
        log.LogWarning("{Player} reports the {Type} {Id}.", player.Id, type, id);
        return new { Success = true };
    }
}
