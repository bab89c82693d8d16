using System.Text.Json;

namespace Halvorn.Fennic.Server.Features.Support;

/// <summary>What a player has reported, for those who run the server.</summary>
[Document("ReportedTexts")]
internal sealed class ReportedTexts
{
    private const int Most = 100;

    public List<Report> Reports { get; set; } = [];

    /// <summary>Who reports the same again adds nothing.</summary>
    public void Add(Report report)
    {
        if (Reports.Exists(known => known.Id == report.Id)) return;
        Reports.Add(report);
        if (Reports.Count > Most) Reports.RemoveAt(0);
    }

    internal sealed record Report(string Type, string Id, DateTimeOffset Created, JsonElement Text);
}
