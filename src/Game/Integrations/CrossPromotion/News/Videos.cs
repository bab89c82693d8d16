namespace Halvorn.Fennic.Integrations.CrossPromotion.News;

/// <summary>Knows the videos that articles embed, and the still picture of each.</summary>
internal static class Videos
{
    private static readonly string[] Hosts = ["youtube.com", "youtu.be"];

    /// <summary>The address of the picture; none for what is no video of a known site.</summary>
    public static string? PictureOf(string source)
    {
        if (source == "" || !Uri.TryCreate(WithScheme(source), UriKind.Absolute, out var address)) return null;
        if (!Hosts.Contains(string.Join('.', address.Host.Split('.').TakeLast(2)))) return null;
        var id = address.Query == "" ? address.Segments[^1].Trim('/') : IdIn(address.Query);
        return string.IsNullOrEmpty(id) ? null : $"https://img.youtube.com/vi/{id}/maxresdefault.jpg";
    }

    private static string WithScheme(string source) =>
        source.Contains("http") ? source
        : source.Contains("//www.") ? $"https:{source}"
        : source.Contains("www.") ? $"https://{source}"
        : $"https://www.{source}";

    private static string? IdIn(string query) =>
        query.TrimStart('?').Split('&').Select(static pair => pair.Split('=')).FirstOrDefault(static pair => pair is ["v", _])?[1];
}
