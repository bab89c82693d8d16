namespace Halvorn.Fennic.Server.Features.Tips;

/// <summary>Short explanations, and the small facts that fill the time of loading.</summary>
internal sealed class TipTemplates(Tables tables) : IFeature
{
    private const string Loading = "loading_tip_";

    private readonly IReadOnlyList<Row> rows = tables.Read<Row>("tips");

    [Templates("user")]
    public IEnumerable<object> GetTips() => rows.Where(tip => !tip.Id.StartsWith(Loading)).Select(tip => new
    {
        _id = tip.Id,
        tip.Category,
        tip.Type,
        Steps = new[] { new { StepId = StepOf(tip), Image = $"icon_{tip.Image}" } },
    });

    [Texts]
    public IEnumerable<Text> GetTexts() => rows.SelectMany(tip => tip.Id.StartsWith(Loading)
        ? (Text[])[new Text(tip.Id, tip.TextEn, tip.TextDe), new Text($"{Loading}title", tip.TitleEn, tip.TitleDe)]
        :
        [
            new Text($"tips_{tip.Id}_name", tip.TitleEn, tip.TitleDe),
            new Text($"{StepOf(tip)}_title", tip.TitleEn, tip.TitleDe),
            new Text($"{StepOf(tip)}_description", tip.TextEn, tip.TextDe),
        ]);

    private static string StepOf(Row tip) => $"{tip.Id}_1";

    private sealed record Row(
        string Id, string Category, string Type, string Image, string TitleEn, string TitleDe, string TextEn, string TextDe);
}
