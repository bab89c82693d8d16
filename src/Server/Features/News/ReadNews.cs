namespace Halvorn.Fennic.Server.Features.News;

/// <summary>What a player need not be told again.</summary>
[Document("ReadNews")]
internal sealed class ReadNews
{
    public List<string> Ids { get; set; } = [];

    /// <summary>When he read the last one.</summary>
    public DateTimeOffset Last { get; set; }
}
