/*
 * Builds what the client needs to know of the season pass: the present season and the next, the
 * quiz questions and the weekly tasks. Dates come from EventCalendar and SeasonTasks at each call,
 * so the answer moves on with the clock, while the questions are read once. GetTexts supplies the
 * wording of the questions separately, under keys made from their ids.
 */
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Events;
using Halvorn.Fennic.Server.Features.Tasks;
using Halvorn.Fennic.Server.Json;

namespace Halvorn.Fennic.Server.Features.SeasonPass;

/// <summary>A season for each quarter of the year: its levels, its shop, its quiz and the tasks of the week.</summary>
internal sealed class SeasonTemplates(Tables tables, EventCalendar calendar, TaskTemplates tasks, SeasonTasks dealt, SeasonShop shop) : IFeature
{
    private readonly IReadOnlyList<Question> questions = tables.Read<Question>("quiz");

    /// <summary>
    /// 0 stands for the present quarter and 1 for the next, so the client knows the coming season
    /// before it begins.
    /// </summary>
    [Templates("SeasonPass")]
    public object GetSeasonPassConfig() => new Config(
        [.. Enumerable.Range(0, 2).Select(Season)],
        [.. questions.Select(question => new { _id = question.Id, AnimalId = question.Animal, question.AnimalVisible })],
        [.. tasks.Rows.Where(task => task.Type == TaskType.SeasonPass).Select(Task)]);

    [Texts]
    public IEnumerable<Text> GetTexts()
    {
        foreach (var question in questions)
        {
            yield return new Text($"{question.Id}_question", question.QuestionEn, question.QuestionDe);
            yield return new Text($"{question.Id}_answer_correct", question.CorrectEn, question.CorrectDe);
            // Both languages must list their answers in the same order, parted by " ; ". The
            // English count leads: a shorter German list would throw, and surplus German answers
            // are dropped. Keys count from 1, so the first answer ends in "_answer_1".
            var (english, german) = (question.AnswersEn.Split(" ; "), question.AnswersDe.Split(" ; "));
            for (var i = 0; i < english.Length; i++) yield return new Text($"{question.Id}_answer_{i + 1}", english[i], german[i]);
        }
    }

    /// <summary>
    /// A season ends at the moment when the next one starts, so there is no gap between them.
    /// Products are grouped by their section in this very season, after those that are away are
    /// left out, so the same offer may stand elsewhere in the next one. Each product must have a
    /// BalancePrice, or the cast throws; packages may have another kind of price.
    /// </summary>
    private object Season(int ahead)
    {
        var id = SeasonProgress.IdOf(calendar.Quarter(ahead));
        return new
        {
            _id = id,
            StartDate = calendar.Quarter(ahead),
            EndDate = calendar.Quarter(ahead + 1),
            Levels = tables.Read<SeasonRow>("season"),
            ShopPackages = shop.Offers.Where(offer => offer.IsPackage)
                .Select(offer => new { offer.Id, Rewards = offer.Actions, offer.Price, offer.BonusPercent }),
            ShopProducts = shop.Offers.Where(offer => !offer.IsPackage && offer.SectionIn(id) is not null)
                .GroupBy(offer => offer.SectionIn(id)!, offer => new { offer.Id, Price = ((BalancePrice)offer.Price).Amount, offer.Actions })
                .ToDictionary(section => section.Key),
        };
    }

    private JsonNode Task(TaskRow task)
    {
        // SeasonTasks.Deal uses the same span, so the end told here matches the expiry of the
        // tasks it deals.
        var (start, end) = dealt.Present;
        // Goes through JSON to get a tree to which the fields below can be added.
        var template = JsonNode.Parse(Wire.Write(tasks.Template(task)))!;
        template["start_date"] = start.ToUnixTimeSeconds();
        template["end_date"] = end.ToUnixTimeSeconds();
        template["loca_key_part"] = task.Id;
        return template;
    }

    /// <summary>
    /// The attributes fix the names in the JSON, so the properties can be renamed without changing
    /// what the client reads.
    /// </summary>
    private sealed record Config(
        [property: JsonPropertyName("seasonPass")] IReadOnlyList<object> Seasons,
        [property: JsonPropertyName("seasonPassQuestions")] IReadOnlyList<object> Questions,
        [property: JsonPropertyName("seasonPassTasks")] IReadOnlyList<JsonNode> Tasks);

    private sealed record Question(
        string Id, string Animal, bool AnimalVisible, string QuestionEn, string QuestionDe, string AnswersEn, string AnswersDe,
        string CorrectEn, string CorrectDe);
}
