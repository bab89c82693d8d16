/*
 * Serves the table "tips" in two halves that meet only through their ids: GetTips gives the
 * structure of each tip, GetTexts the wording in both languages. Rows whose id starts with the
 * loading prefix have texts but no structure.
 */
namespace Halvorn.Fennic.Server.Features.Tips;

/// <summary>Short explanations, and the small facts that fill the time of loading.</summary>
internal sealed class TipTemplates(Tables tables) : IFeature
{
    private const string Loading = "loading_tip_";

    /// <summary>Rows of one id are the pages of one tip. The first gives it its name.</summary>
    private readonly ILookup<string, Row> tips = tables.Read<Row>("tips").ToLookup(row => row.Id);

    [Templates("user")]
    public IEnumerable<object> GetTips() => tips.Where(tip => !tip.Key.StartsWith(Loading)).Select(tip => new
    {
        _id = tip.Key,
        tip.First().Category,
        tip.First().Type,
        Steps = tip.Select((page, index) => new { StepId = StepOf(page, index), page.Image }),
    });

    [Texts]
    public IEnumerable<Text> GetTexts() => tips.SelectMany(tip => tip.SelectMany(TextsOf));

    /// <summary>
    /// The index counts from 0 within one tip, in table order. A tip "a" with two pages yields
    /// tips_a_name once, then title and description for a_1 and a_2.
    /// </summary>
    private static IEnumerable<Text> TextsOf(Row page, int index)
    {
        if (page.Id.StartsWith(Loading))
        {
            yield return new Text(page.Id, page.TextEn, page.TextDe);
            // The key holds no row id, so loading facts share one title.
            yield return new Text($"{Loading}title", page.TitleEn, page.TitleDe);
            yield break;
        }
        if (index == 0) yield return new Text($"tips_{page.Id}_name", page.TitleEn, page.TitleDe);
        yield return new Text($"{StepOf(page, index)}_title", page.TitleEn, page.TitleDe);
        yield return new Text($"{StepOf(page, index)}_description", page.TextEn, page.TextDe);
    }

    /// <summary>
    /// Both halves must build step ids here, or the pages lose their texts.
    /// </summary>
    private static string StepOf(Row page, int index) => $"{page.Id}_{index + 1}";

    private sealed record Row(
        string Id, string Category, string Type, string Image, string TitleEn, string TitleDe, string TextEn, string TextDe);
}
